import { spawnSync } from "node:child_process";
import { ROOT } from "./expo";

/** Runs a shell command in the project's folder, and fails if it does. */
export function shell(command: string): void {
  const { status } = spawnSync(command, { cwd: ROOT, stdio: "inherit", shell: true });
  if (status !== 0) throw new Error(`"${command}" failed.`);
}

export const npmRun = (script: string) => shell(`npm run --silent ${script}`);
