/*
 * Makes the web build only when its sources or flags have changed. `ensureWebBuild` compares a
 * stamp kept inside the build with one computed now, and exports the app if they differ.
 */
import { createHash } from "node:crypto";
import { existsSync, globSync, readFileSync, statSync, writeFileSync } from "node:fs";
import path from "node:path";
import { ROOT, runExpo } from "./expo";

export const WEB_BUILD = path.join(ROOT, "dist", "web");
/** What the benchmark compares the app's start with. */
export const EMPTY_APP_BUILD = path.join(ROOT, "dist", "empty-app", "web");

const STAMP = path.join(WEB_BUILD, ".sources");
/**
 * A file that affects the build but matches no pattern here would not cause a new build when it
 * changes.
 */
const SOURCES = [
  "{src,assets,public,patches}/**",
  "{index,app.config}.ts",
  "scripts/{appConfig/*,unusedModules.ts}",
  "{metro,babel}.config.js",
  "package-lock.json",
];

function sourcesHash(): string {
  const hash = createHash("sha1");
  // Sorted because the hash depends on the order in which files are added.
  for (const name of globSync(SOURCES, { cwd: ROOT }).sort()) {
    const file = path.join(ROOT, name);
    if (!/\.test\.tsx?$/.test(name) && statSync(file).isFile()) hash.update(name).update(readFileSync(file));
  }
  return hash.digest("hex");
}

/** Makes the production web build, unless the one that is there was made from the same sources. */
export async function ensureWebBuild(...flags: string[]): Promise<void> {
  // The flags belong to the stamp, so the same sources with other flags are built again.
  const hash = [sourcesHash(), ...flags].join(" ");
  if (existsSync(STAMP) && readFileSync(STAMP, "utf8") === hash) return;
  console.log("Building the web app…");
  await runExpo(["export", "--platform", "web", "--output-dir", WEB_BUILD, ...flags]);
  // Written last, so an export that throws leaves no stamp for the new sources and the next call
  // tries again.
  writeFileSync(STAMP, hash);
}
