require("tsx/cjs");
const { getDefaultConfig } = require("expo/metro-config");
const { DEPLOYMENT_FILE, loadDeployment } = require("./scripts/deployment.ts");

const config = getDefaultConfig(__dirname);
const settingsFile = loadDeployment() ? DEPLOYMENT_FILE : require.resolve("./src/backend/settings/noDeployment.json");

config.resolver.resolveRequest = (context, name, platform) =>
  name === "ozmi-deployment"
    ? { type: "sourceFile", filePath: settingsFile }
    : context.resolveRequest(context, name, platform);

// A module runs when it is first used, not at start-up: the first screen pays only for what it draws.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

module.exports = config;
