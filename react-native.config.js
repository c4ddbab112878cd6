// Turns off native linking on iOS and Android for the packages that the loaded deployment leaves
// unconfigured.
require("tsx/cjs");
const { unconfiguredPackages } = require("./scripts/appConfig/services.ts");
const { loadDeployment } = require("./scripts/deployment.ts");

const UNLINKED = { platforms: { ios: null, android: null } };

module.exports = {
  dependencies: Object.fromEntries(unconfiguredPackages(loadDeployment()).map((name) => [name, UNLINKED])),
};
