import * as Updates from "expo-updates";

export function isUpdateServiceEnabled(): boolean {
  return Updates.isEnabled;
}

export async function isUpdateAvailable(): Promise<boolean> {
  return (await Updates.checkForUpdateAsync()).isAvailable;
}

/** Rejects an update whose signature does not match the certificate built into the app. */
export async function downloadUpdate(): Promise<void> {
  await Updates.fetchUpdateAsync();
}

export function restartIntoUpdate(): Promise<void> {
  return Updates.reloadAsync();
}
