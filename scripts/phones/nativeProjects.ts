/*
 * Generates the native projects twice, without any settings and with a full deployment, and checks
 * the resulting files. Expectations are tables that pair a file or pattern with texts it must
 * contain. check joins the table for every build with that of the case, then looks at the launcher
 * entries and the linked packages. SYSTEMS decides which rows and packages are examined, as not
 * every machine can generate both systems.
 */
import assert from "node:assert/strict";
import example from "../../deployment.example.json";
import { PERMISSION_TEXTS } from "../appConfig/permissions";
import { unconfiguredPackages } from "../appConfig/services";
import { type NativeProjects, SYSTEMS, withNativeProjects } from "./prebuild";

const INFO = "ios/Ozmi/Info.plist";
const UPDATES = "ios/Ozmi/Supporting/Expo.plist";
const ICON_SETS = "ios/Ozmi/Images.xcassets/*.appiconset/Contents.json";
const MANIFEST = "android/app/src/main/AndroidManifest.xml";
/** A build refuses the example's own addresses. */
const filledIn = (text: string) => text.replaceAll("example.com", "ozmi.test");
/**
 * Only the host name, since the link entries in both projects are written without a scheme.
 */
const SITE = filledIn(new URL(example.hosts.site).hostname);

/**
 * The remove marker makes Android's manifest merger drop the permission even if a library declares
 * it. This is compared as plain text, so spacing and the order of attributes matter.
 */
const blocked = (permission: string) => `"${permission}" tools:node="remove"`;
const AD_ID = "com.google.android.gms.permission.AD_ID";

type Expectations = [file: `${"ios" | "android"}/${string}`, ...texts: string[]][];

const IN_EVERY_BUILD: Expectations = [
  [INFO, "<string>ozmi</string>", "<string>audio</string>", ...Object.values(PERMISSION_TEXTS)],
  [INFO, "UIInterfaceOrientationLandscapeLeft", "UIInterfaceOrientationMaskPortrait"],
  [MANIFEST, 'android:screenOrientation="portrait"'],
  [ICON_SETS, "App-Icon", "ozmi2", "vorla"],
  ["ios/ExpoWidgetsTarget/*.swift", "DailyChallengeWidget", ".systemSmall", ".systemMedium", ".systemLarge"],
  ["ios/{Ozmi,ExpoWidgetsTarget}/*.entitlements", "com.apple.security.application-groups"],
  [MANIFEST, 'android:scheme="ozmi"', "RECORD_AUDIO", "FOREGROUND_SERVICE_MEDIA_PLAYBACK"],
  [MANIFEST, '"@mipmap/ic_launcher"', '"@mipmap/ic_launcher_ozmi2"', '"@mipmap/ic_launcher_vorla"'],
  [MANIFEST, blocked("android.permission.SYSTEM_ALERT_WINDOW")],
  ["android/gradle.properties", "AsyncStorage_db_size_in_MB=1024"],
];

/**
 * The advertising permission must close right after its name here, which rules out the remove
 * marker expected in a build without services.
 */
const WITH_EVERY_SERVICE: Expectations = [
  ["ios/Ozmi/Ozmi.entitlements", `applinks:${SITE}`, "aps-environment"],
  [MANIFEST, `android:host="${SITE}"`, 'android:pathPrefix="/es/curso"', "CODE_SIGNING_CERTIFICATE"],
  [MANIFEST, `"${AD_ID}"/>`],
  [UPDATES, "https://updates.ozmi.test", "EXUpdatesCodeSigningCertificate"],
  ["ios/Ozmi/AppDelegate.swift", "FirebaseApp.configure()"],
  ["android/app/build.gradle", "com.google.gms.google-services"],
  [INFO, "FacebookAppID"],
];

const WITHOUT_SERVICES: Expectations = [
  [MANIFEST, '"expo.modules.updates.ENABLED" android:value="false"', blocked(AD_ID)],
  ["ios/Podfile", ...unconfiguredPackages(null)],
];

/**
 * Keys are file names and values their contents, so the paths inside deployment.json must match
 * the other keys. Going through JSON text lets filledIn replace the host in every nested string at
 * once.
 */
const FULL_DEPLOYMENT = {
  "deployment.json": JSON.stringify({
    ...JSON.parse(filledIn(JSON.stringify(example))),
    analytics: { iosConfigFile: "./analytics.plist", androidConfigFile: "./services.json" },
    push: { androidConfigFile: "./services.json" },
    advertising: { appId: "1", clientToken: "token" },
    updates: { url: "https://updates.ozmi.test", signingCertificateFile: "./certificate.pem" },
  }),
  "analytics.plist": '<plist version="1.0"><dict/></plist>',
  "services.json": "{}",
  "certificate.pem": "certificate",
};

/** A change of icon disables all launcher entries but one, so nothing else may depend on them. */
function checkLauncherEntries(manifest: string) {
  const aliases = manifest.match(/<activity-alias.*?<\/activity-alias>/gs) ?? [];
  // Counted over the whole manifest and not just within the aliases: a launcher entry on the
  // activity itself would make four and fail.
  const launchers = manifest.match(/category\.LAUNCHER/g) ?? [];
  assert.deepEqual([aliases.length, launchers.length], [3, 3], "Each icon must be an alias, and only those may launch");
  // An alias without the attribute counts as enabled, which is also Android's default.
  assert.equal(aliases.filter((alias) => !alias.includes('enabled="false"')).length, 1, "One icon must start enabled");
  assert.doesNotMatch(aliases.join(), /action\.VIEW/, "Links belong to the activity, whatever the icon");
}

function check(projects: NativeProjects, expectations: Expectations, servicesLinked: boolean) {
  // Rows for a system that is not generated here are dropped. The missing texts are gathered
  // first, so one failure reports them together.
  const missing = [...IN_EVERY_BUILD, ...expectations]
    .filter(([file]) => SYSTEMS.some((system) => file.startsWith(`${system}/`)))
    .flatMap(([file, ...texts]) =>
      texts.filter((text) => !projects.read(file).includes(text)).map((text) => `${file} lacks ${text}`),
    );
  assert.ok(missing.length === 0, missing.join("\n"));
  assert.doesNotMatch(projects.read(INFO), /Allow \$\(PRODUCT_NAME\)/, "A permission text is still in English");
  checkLauncherEntries(projects.read(MANIFEST));

  for (const system of SYSTEMS) {
    // Checked in both directions: an optional package must be absent without its settings and
    // present with them.
    const linked = projects.linkedPackages(system);
    for (const name of unconfiguredPackages(null)) {
      assert.equal(linked.includes(name), servicesLinked, `${name} must be linked on ${system} only with its settings`);
    }
  }
}

export async function checkNativeProjects(): Promise<void> {
  await Promise.all([
    withNativeProjects({}, (projects) => check(projects, WITHOUT_SERVICES, false)),
    withNativeProjects(FULL_DEPLOYMENT, (projects) => check(projects, WITH_EVERY_SERVICE, true)),
  ]);
  // Reached only when both cases have passed, since a failure in either rejects the wait above.
  for (const system of SYSTEMS) console.log(`${system}: the project is sound, with and without the optional services`);
  if (SYSTEMS.length === 1) console.log("ios: the project was NOT checked, since it cannot be generated on Windows");
}
