import { requestTrackingPermissionsAsync } from "expo-tracking-transparency";
import { isServiceConfigured } from "./optionalServices";
import { promptInTurn } from "./systemPrompts";

function sdkSettings() {
  if (!isServiceConfigured("advertising")) return null;
  // Loading the library throws in a build that does not link it.
  const sdk: typeof import("react-native-fbsdk-next") = require("react-native-fbsdk-next");
  return sdk.Settings;
}

export async function initializeAdvertising(): Promise<void> {
  sdkSettings()?.initializeSDK();
}

/** True when the user allows tracking. A build without advertising tracks nobody, so it does not ask. */
export async function requestTrackingConsent(): Promise<boolean> {
  if (!isServiceConfigured("advertising")) return false;
  return (await promptInTurn(requestTrackingPermissionsAsync)).granted;
}

export async function enableAdvertiserTracking(): Promise<void> {
  const settings = sdkSettings();
  settings?.setAdvertiserIDCollectionEnabled(true);
  await settings?.setAdvertiserTrackingEnabled(true);
}
