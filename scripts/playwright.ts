import { spawnSync } from "node:child_process";
import { ROOT } from "./expo";

/** Runs Playwright's tests and ends this process with their result. */
export function runPlaywright(args: string[]): never {
  const { status } = spawnSync(process.execPath, [require.resolve("@playwright/test/cli"), "test", ...args], {
    cwd: ROOT,
    stdio: "inherit",
  });
  process.exit(status ?? 1);
}
