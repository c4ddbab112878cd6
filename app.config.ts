import "tsx/cjs";
import type { ExpoConfig } from "expo/config";
import { withLargeKeyValueStore, withLauncherAliases } from "./scripts/appConfig/android";
import { PERMISSION_TEXTS } from "./scripts/appConfig/permissions";
import { withPortraitAtLaunch } from "./scripts/appConfig/portraitAtLaunch";
import {
  advertisingPlugins,
  analyticsPlugins,
  unconfiguredPackages,
  updateSettings,
  withoutPods,
} from "./scripts/appConfig/services";
import { webLinks } from "./scripts/appConfig/webLinks";
import { loadDeployment } from "./scripts/deployment";

const deployment = loadDeployment();
const { analytics, advertising, push, updates, applicationId = "com.ozmi.app" } = deployment ?? {};
const links = webLinks(deployment?.hosts.site);

const BLACK = "#000000";
const image = (name: string) => `./assets/images/${name}.png`;
const adaptiveIcon = (name: string) => ({ foregroundImage: image(name), backgroundColor: BLACK });
const alternateIcon = (name: string) => ({
  name,
  ios: image(`icons/${name.toLowerCase()}`),
  android: adaptiveIcon(`icons/${name.toLowerCase()}-adaptive`),
});

const config: ExpoConfig = {
  name: "Ozmi",
  slug: "ozmi",
  scheme: "ozmi",
  version: "1.0.0",
  runtimeVersion: { policy: "appVersion" },
  updates: updateSettings(updates),
  // The players turn to landscape; the screens themselves lock what they need.
  orientation: "default",
  userInterfaceStyle: "dark",
  backgroundColor: BLACK,
  icon: image("icon"),
  ios: {
    bundleIdentifier: applicationId,
    supportsTablet: true,
    // An iPad ignores orientation locks in an app that can share the screen.
    requireFullScreen: true,
    googleServicesFile: analytics?.iosConfigFile,
    config: { usesNonExemptEncryption: false },
    infoPlist: { CFBundleDevelopmentRegion: "es" },
    ...links.ios,
  },
  android: {
    package: applicationId,
    adaptiveIcon: adaptiveIcon("adaptive-icon"),
    googleServicesFile: (push ?? analytics)?.androidConfigFile,
    // The project template and a library ask for these.
    blockedPermissions: [
      "android.permission.SYSTEM_ALERT_WINDOW",
      ...(advertising ? [] : ["com.google.android.gms.permission.AD_ID"]),
    ],
    ...links.android,
  },
  web: { output: "single", lang: "es", favicon: image("favicon") },
  plugins: [
    ["expo-router", { root: "./src/screens" }],
    [
      "expo-splash-screen",
      // The start-up overlay takes over with the same picture at 600 points. Android has room only for its middle.
      {
        image: image("splash"),
        imageWidth: 600,
        backgroundColor: BLACK,
        android: { image: image("splash-android"), imageWidth: 288 },
      },
    ],
    // Never remove or rename an icon that has been released: on Android its users would lose their launcher entry.
    ["expo-alternate-app-icons", ["Ozmi2", "Vorla"].map(alternateIcon)],
    ["expo-screen-orientation", { initialOrientation: "PORTRAIT_UP" }],
    ["expo-notifications", { icon: image("logos/LogoOzmi4"), color: "#00FFD1", defaultChannel: "default" }],
    ["expo-audio", { microphonePermission: PERMISSION_TEXTS.microphone, enableBackgroundPlayback: true }],
    ["expo-video", { supportsBackgroundPlayback: true, supportsPictureInPicture: true }],
    [
      "expo-image-picker",
      {
        photosPermission: PERMISSION_TEXTS.photos,
        cameraPermission: PERMISSION_TEXTS.camera,
        microphonePermission: PERMISSION_TEXTS.microphone,
      },
    ],
    [
      "expo-media-library",
      // The app only adds to the library, for which Android needs no permission to read it.
      {
        photosPermission: PERMISSION_TEXTS.photos,
        savePhotosPermission: PERMISSION_TEXTS.savePhotos,
        granularPermissions: [],
      },
    ],
    [
      "expo-calendar",
      // The app only adds events. Before iOS 17 there is no permission for just that.
      {
        writeOnlyAccess: true,
        writeOnlyCalendarPermission: PERMISSION_TEXTS.calendar,
        calendarPermission: PERMISSION_TEXTS.calendar,
        remindersPermission: false,
      },
    ],
    ["expo-tracking-transparency", { userTrackingPermission: PERMISSION_TEXTS.tracking }],
    ["expo-secure-store", { faceIDPermission: false }],
    ["expo-localization", { supportedLocales: ["es"] }],
    [
      "expo-widgets",
      {
        bundleIdentifier: `${applicationId}.widgets`,
        groupIdentifier: `group.${applicationId}`,
        widgets: [
          {
            name: "DailyChallengeWidget",
            displayName: "Caso Clínico del Día",
            description: "Tu reto diario de Ozmi.",
            supportedFamilies: ["systemSmall", "systemMedium", "systemLarge"],
          },
        ],
      },
    ],
    ...analyticsPlugins(analytics),
    ...advertisingPlugins(advertising),
  ],
  experiments: { reactCompiler: true },
  extra: {
    services: { analytics: Boolean(analytics), advertising: Boolean(advertising), push: Boolean(push) },
    localCloudPort: process.env.PORT ? Number(process.env.PORT) : undefined,
  },
};

// These run after the plugins above, and so see what those have written.
const forAndroid = withLauncherAliases(withLargeKeyValueStore(withPortraitAtLaunch(config)));
export default withoutPods(forAndroid, unconfiguredPackages(deployment));
