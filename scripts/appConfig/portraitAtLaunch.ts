import type { ExpoConfig } from "expo/config";
import { AndroidConfig, withAndroidManifest } from "expo/config-plugins";

/** Android's counterpart of `initialOrientation`. The app's own `orientation` would rule out landscape on iOS too. */
export function withPortraitAtLaunch(config: ExpoConfig): ExpoConfig {
  return withAndroidManifest(config, (manifest) => {
    AndroidConfig.Manifest.getMainActivityOrThrow(manifest.modResults).$["android:screenOrientation"] = "portrait";
    return manifest;
  });
}
