import type { ExpoConfig } from "expo/config";
import { AndroidConfig, withAndroidManifest, withGradleProperties } from "expo/config-plugins";

type IntentFilter = AndroidConfig.Manifest.ManifestIntentFilter;

const DEFAULT_ALIAS = ".MainActivityDefault";

const LAUNCHER: IntentFilter = {
  action: [{ $: { "android:name": "android.intent.action.MAIN" } }],
  category: [{ $: { "android:name": "android.intent.category.LAUNCHER" } }],
};

const isLauncher = ({ category }: IntentFilter) =>
  category?.some(({ $ }) => $["android:name"] === "android.intent.category.LAUNCHER");

/**
 * Android changes an icon by disabling one launcher entry and enabling another. So every icon, the main one too, is an
 * alias that only launches, and the activity, which takes the links, is never disabled. The switch itself is in
 * patches/expo-alternate-app-icons.
 */
export function withLauncherAliases(config: ExpoConfig): ExpoConfig {
  return withAndroidManifest(config, (manifest) => {
    const activity = AndroidConfig.Manifest.getMainActivityOrThrow(manifest.modResults);
    activity["intent-filter"] = activity["intent-filter"]?.filter((filter) => !isLauncher(filter));

    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(manifest.modResults);
    const main = {
      $: { "android:name": DEFAULT_ALIAS, "android:exported": "true", "android:targetActivity": ".MainActivity" },
    } as const;
    const alternates = (application["activity-alias"] ?? []).filter(({ $ }) => $?.["android:name"] !== DEFAULT_ALIAS);
    application["activity-alias"] = [main, ...alternates].map((alias) => ({ ...alias, "intent-filter": [LAUNCHER] }));
    return manifest;
  });
}

/** The key-value store holds the notebooks and the sign-in, and would refuse every write once it had reached 6 MB. */
export function withLargeKeyValueStore(config: ExpoConfig): ExpoConfig {
  return withGradleProperties(config, (properties) => {
    AndroidConfig.BuildProperties.updateAndroidBuildProperty(
      properties.modResults,
      "AsyncStorage_db_size_in_MB",
      "1024",
    );
    return properties;
  });
}
