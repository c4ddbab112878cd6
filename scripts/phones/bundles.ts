/*
 * Exports the app for both phone systems and asserts that each bundle is Hermes bytecode, holds
 * the app's screens, has no source meant for elsewhere and stays within a size limit. The source
 * maps tell which files went into a bundle. The first failed check throws and ends the run.
 */
import assert from "node:assert/strict";
import { globSync, readFileSync, rmSync } from "node:fs";
import path from "node:path";
import { ROOT, runExpo } from "../expo";

const OUTPUT = path.join(ROOT, "dist", "phones");
const LIMIT_MB = 12;
const HERMES_MAGIC = "c61fbc03c103191f";
/**
 * Anchored at the project's root: /scripts/a.ts is refused, while /node_modules/x/scripts/a.js
 * passes.
 */
const FORBIDDEN_SOURCE = /^\/?(src\/.*\.(web|test)\.tsx?$|(local-cloud|scripts|testing|e2e)\/)/;

export async function checkBundles(): Promise<void> {
  // A bundle left from an earlier export could otherwise be the one that the search finds.
  rmSync(OUTPUT, { recursive: true, force: true });
  await runExpo(["export", "--platform", "ios", "--platform", "android", "--source-maps", "--output-dir", OUTPUT]);

  for (const system of ["ios", "android"]) {
    const [name] = globSync(`_expo/static/js/${system}/*.hbc`, { cwd: OUTPUT });
    assert.ok(name, `No bundle was written for ${system}`);
    const file = path.join(OUTPUT, name);
    const bytecode = readFileSync(file);
    assert.equal(bytecode.toString("hex", 0, 8), HERMES_MAGIC, `The ${system} bundle is not Hermes bytecode`);

    const map: { sources: string[] } = JSON.parse(readFileSync(`${file}.map`, "utf8"));
    // Windows may write backslashes, which the checks on paths would not match.
    const sources = map.sources.map((source) => source.replaceAll("\\", "/"));
    assert.ok(sources.includes("/src/screens/_layout.tsx"), `The ${system} bundle lacks the app's screens`);
    const strays = sources.filter((source) => FORBIDDEN_SOURCE.test(source));
    assert.deepEqual(strays, [], `The ${system} bundle holds code that is not for phones: ${strays.join(", ")}`);

    const megabytes = bytecode.length / 1e6;
    console.log(`${system}: ${megabytes.toFixed(2)} MB of Hermes bytecode (limit ${LIMIT_MB} MB)`);
    assert.ok(megabytes <= LIMIT_MB, `The ${system} bundle is over its limit`);
  }
}
