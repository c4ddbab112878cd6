// npm run bench -- [Playwright's options]
import { mkdirSync, writeFileSync } from "node:fs";
import path from "node:path";
import { ensureChromium } from "./chromium";
import { ROOT, runExpo } from "./expo";
import { npmRun } from "./npmRun";
import { runPlaywright } from "./playwright";
import { runScript } from "./runScript";
import { EMPTY_APP_BUILD, ensureWebBuild } from "./webBuild";

/**
 * The keys are paths below the empty app's folder. Nothing is installed in that folder, and Metro
 * reads only the project and its watchFolders, so the config adds the node_modules of ROOT.
 */
const EMPTY_APP = {
  "package.json": JSON.stringify({ name: "empty", main: "index.js", dependencies: { expo: "*", "expo-router": "*" } }),
  "app.json": JSON.stringify({ name: "empty", slug: "empty", platforms: ["web"], web: { output: "single" } }),
  "index.js": `import "expo-router/entry";`,
  "metro.config.js": `const config = require("expo/metro-config").getDefaultConfig(__dirname);
    module.exports = { ...config, watchFolders: [${JSON.stringify(path.join(ROOT, "node_modules"))}] };`,
  "app/_layout.js": `export { Stack as default } from "expo-router";`,
  "app/index.js": `import { Text } from "react-native"; export default () => <Text role="tab">Inicio</Text>;`,
};

/** The router and one line of text, built with the same packages as the app. */
async function buildEmptyApp(): Promise<void> {
  const folder = path.dirname(EMPTY_APP_BUILD);
  // Making the inner "app" folder also makes its parent, and both must exist before the files are
  // written.
  mkdirSync(path.join(folder, "app"), { recursive: true });
  for (const [name, content] of Object.entries(EMPTY_APP)) writeFileSync(path.join(folder, name), content);
  await runExpo(["export", "--platform", "web", "--output-dir", EMPTY_APP_BUILD], folder);
}

runScript(async () => {
  ensureChromium();
  npmRun("generate");
  // The empty app uses none of the generated files, but the real one does, so generating comes
  // first and the two builds can then run side by side.
  await Promise.all([ensureWebBuild("--source-maps"), buildEmptyApp()]);
  runPlaywright(["--config", "e2e/bench/playwright.config.ts", ...process.argv.slice(2)]);
});
