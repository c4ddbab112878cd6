require("tsx/cjs");
const { getDefaultConfig } = require("expo/metro-config");
const { DEPLOYMENT_FILE, loadDeployment } = require("./scripts/deployment.ts");
const { isUnusedModule } = require("./scripts/unusedModules.ts");

const config = getDefaultConfig(__dirname);
const settingsFile = loadDeployment() ? DEPLOYMENT_FILE : require.resolve("./src/backend/settings/noDeployment.json");

config.resolver.resolveRequest = (context, name, platform) => {
  if (name === "ozmi-deployment") return { type: "sourceFile", filePath: settingsFile };
  if (isUnusedModule(context.originModulePath, name)) return { type: "empty" };
  // On a phone the cloud's clients `require` it but for one that imports it, which would bundle a second copy.
  if (name === "rxjs" && platform !== "web") {
    return context.resolveRequest({ ...context, isESMImport: false }, name, platform);
  }
  return context.resolveRequest(context, name, platform);
};

// A module runs when it is first used, not at start-up: the first screen pays only for what it draws.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

module.exports = config;
