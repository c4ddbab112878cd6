import type { ExpoConfig } from "expo/config";
import { withPodfile } from "expo/config-plugins";
import type { Settings } from "../../src/backend/settings/schema";

type Plugins = NonNullable<ExpoConfig["plugins"]>;

/** Native packages that fail at launch, or at build time, without their service's settings. */
export function unconfiguredPackages(deployment: Settings | null): string[] {
  return [
    ...(deployment?.analytics ? [] : ["@react-native-firebase/app", "@react-native-firebase/analytics"]),
    ...(deployment?.advertising ? [] : ["react-native-fbsdk-next"]),
  ];
}

/** react-native.config.js keeps those packages from React Native's linker; this keeps them from Expo's on iOS. */
export function withoutPods(config: ExpoConfig, packages: string[]): ExpoConfig {
  return withPodfile(config, (podfile) => {
    const call = `use_expo_modules!(exclude: ${JSON.stringify(packages)})`;
    podfile.modResults.contents = podfile.modResults.contents.replace(/use_expo_modules!.*/, call);
    return podfile;
  });
}

export function analyticsPlugins(analytics: Settings["analytics"]): Plugins {
  if (!analytics) return [];
  return [
    ["@react-native-firebase/app", { ios: { disableSPM: true } }],
    ["expo-build-properties", { ios: { useFrameworks: "static", forceStaticLinking: ["RNFBApp", "RNFBAnalytics"] } }],
  ];
}

export function advertisingPlugins(advertising: Settings["advertising"]): Plugins {
  if (!advertising) return [];
  const options = {
    appID: advertising.appId,
    clientToken: advertising.clientToken,
    displayName: "Ozmi",
    scheme: `fb${advertising.appId}`,
    autoLogAppEventsEnabled: true,
    // The app starts the SDK itself, and lets it read the advertising id only after consent.
    isAutoInitEnabled: false,
    advertiserIDCollectionEnabled: false,
  };
  return [["react-native-fbsdk-next", options]];
}

export function updateSettings(updates: Settings["updates"]): ExpoConfig["updates"] {
  if (!updates) return { enabled: false };
  return {
    url: updates.url,
    // The app asks by itself once its first frame is drawn.
    checkAutomatically: "NEVER",
    codeSigningCertificate: updates.signingCertificateFile,
    codeSigningMetadata: { keyid: "main", alg: "rsa-v1_5-sha256" },
  };
}
