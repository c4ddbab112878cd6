import { type ChildProcess, type SpawnOptions, spawn } from "node:child_process";
import path from "node:path";

export const ROOT = path.join(__dirname, "..");

/** Starts Expo's command line, which neither needs the network nor reports to it. */
export function spawnExpo(args: string[], { env, ...options }: SpawnOptions = {}): ChildProcess {
  return spawn(process.execPath, [require.resolve("expo/bin/cli"), ...args], {
    cwd: ROOT,
    stdio: "inherit",
    env: { ...process.env, EXPO_OFFLINE: "1", EXPO_NO_TELEMETRY: "1", ...env },
    ...options,
  });
}

/** Runs an Expo command for a build against the local cloud or `cwd`'s deployment. Its output is shown only if it fails. */
export function runExpo(args: string[], cwd = ROOT, backend: "local" | "deployed" = "local"): Promise<void> {
  const child = spawnExpo(args, { cwd, stdio: "pipe", env: { ...process.env, OZMI_BACKEND: backend, CI: "1" } });
  let output = "";
  for (const stream of [child.stdout, child.stderr]) {
    stream?.on("data", (chunk) => {
      output += chunk;
    });
  }
  return new Promise((resolve, reject) => {
    child.on("error", reject);
    child.on("close", (code) => (code === 0 ? resolve() : reject(new Error(`expo ${args[0]} failed:\n${output}`))));
  });
}
