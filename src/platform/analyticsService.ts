import { isServiceConfigured } from "./optionalServices";

export type EventParams = Record<string, string | number | boolean | null | undefined>;

export async function sendEvent(name: string, params: EventParams): Promise<void> {
  if (!isServiceConfigured("analytics")) return;
  // Loading the library throws in a build that does not link it.
  const firebase: typeof import("@react-native-firebase/analytics") = require("@react-native-firebase/analytics");
  await firebase.logEvent(firebase.getAnalytics(), name, params);
}
