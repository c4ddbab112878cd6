import { npmRun } from "./npmRun";
import { runScript } from "./runScript";

/** Quickest first, so that a small slip is reported in seconds. */
const STEPS = [
  "generate",
  "check:lint",
  "check:types",
  "check:hermes",
  "check:imports",
  "check:unused",
  "check:compiler",
  "test:tools",
  "test:unit",
  "test:e2e",
  "build:phones",
];

runScript(async () => {
  for (const step of STEPS) {
    const started = Date.now();
    console.log(`\n▶ ${step}`);
    npmRun(step);
    console.log(`✔ ${step} (${Math.round((Date.now() - started) / 1000)} s)`);
  }
});
