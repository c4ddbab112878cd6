import { globSync, readFileSync } from "node:fs";
import path from "node:path";
import { transformSync } from "@babel/core";
import type { LoggerEvent } from "babel-plugin-react-compiler";
import { ROOT } from "./expo";
import { runScript } from "./runScript";

const APP_SOURCE = /^src[\\/].*(?<!\.test|\.d)\.tsx?$/;

function reasonToSkip(event: LoggerEvent): string | undefined {
  if (event.kind === "CompileError") return event.detail.reason;
  if (event.kind === "CompileSkip") return "A directive opts it out";
  if (event.kind === "PipelineError") return event.data;
}

function skippedIn(file: string): string[] {
  const skipped = new Set<string>();
  const logEvent = (_file: string, event: LoggerEvent) => {
    const reason = reasonToSkip(event);
    if (reason && "fnLoc" in event) skipped.add(`${file}:${event.fnLoc?.start.line}  ${reason}`);
  };
  transformSync(readFileSync(path.join(ROOT, file), "utf8"), {
    filename: file,
    configFile: false,
    code: false,
    parserOpts: { plugins: file.endsWith(".tsx") ? ["typescript", "jsx"] : ["typescript"] },
    plugins: [["babel-plugin-react-compiler", { logger: { logEvent } }]],
  });
  return [...skipped];
}

// Little is memoised by hand, so a component or hook that the React Compiler passes over (it does so silently) makes
// new callbacks at every render, and the effects that depend on them run again each time.
runScript(async () => {
  const named = process.argv.slice(2);
  const files = named.length > 0 ? named : globSync("src/**/*.{ts,tsx}", { cwd: ROOT });
  const skipped = files.filter((file) => APP_SOURCE.test(file)).flatMap(skippedIn);
  if (skipped.length > 0) throw new Error(`The React Compiler skips these:\n${skipped.join("\n")}`);
});
