import * as Application from "expo-application";
import Constants from "expo-constants";
import * as Device from "expo-device";
import { Platform } from "react-native";

/** False on an emulator and in a browser. */
export const isPhysicalDevice = Platform.OS !== "web" && Device.isDevice;

export const device = {
  modelName: Device.modelName,
  osVersion: Device.osVersion,
  /** The year in which this device would have been high-end, when known. */
  yearClass: Device.deviceYearClass,
  appVersion: Constants.expoConfig?.version ?? Application.nativeApplicationVersion,
};
