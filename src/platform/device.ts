import { nativeApplicationVersion } from "expo-application";
import Constants from "expo-constants";
import { deviceYearClass, isDevice, modelName, osVersion } from "expo-device";
import { Platform } from "react-native";

/** False on an emulator and in a browser. */
export const isPhysicalDevice = Platform.OS !== "web" && isDevice;

export const describeDevice = () => ({
  modelName,
  osVersion,
  /** The year in which this device would have been high-end, when known. */
  yearClass: deviceYearClass,
  appVersion: Constants.expoConfig?.version ?? nativeApplicationVersion,
});
