// What can be proved of the phone apps without Xcode or the Android SDK.
import { npmRun } from "./npmRun";
import { checkBundles } from "./phones/bundles";
import { checkNativeProjects } from "./phones/nativeProjects";
import { runScript } from "./runScript";

runScript(async () => {
  npmRun("generate");
  await Promise.all([checkNativeProjects(), checkBundles()]);
});
