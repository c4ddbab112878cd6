/** Metro resolves this name to `deployment.json`, or to `noDeployment.json` when the build has none. */
declare module "ozmi-deployment" {
  const deployment: import("./schema").Settings | null;
  export default deployment;
}
