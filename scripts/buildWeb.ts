/*
 * Writes the generated sources first, then ensures a web build of them.
 */
import { npmRun } from "./npmRun";
import { runScript } from "./runScript";
import { ensureWebBuild } from "./webBuild";

runScript(async () => {
  npmRun("generate");
  await ensureWebBuild();
});
