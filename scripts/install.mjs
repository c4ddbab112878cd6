// Runs before anything is installed, so it uses only what Node 20 brings.
import { spawnSync } from "node:child_process";
import { createHash } from "node:crypto";
import { existsSync, readdirSync, readFileSync, writeFileSync } from "node:fs";
import path from "node:path";
import { fileURLToPath } from "node:url";

const root = fileURLToPath(new URL("..", import.meta.url));
const stampFile = path.join(root, "node_modules", ".ozmi-installed");

const patches = readdirSync(path.join(root, "patches")).map((name) => path.join("patches", name));
const hash = createHash("sha256");
for (const file of ["package-lock.json", ...patches]) hash.update(readFileSync(path.join(root, file)));
const stamp = hash.digest("hex");

if (!existsSync(stampFile) || readFileSync(stampFile, "utf8") !== stamp) {
  // Under npm this is the project's own Node once that is installed, and Windows cannot delete a running program.
  if (process.platform === "win32" && process.execPath.startsWith(path.join(root, "node_modules"))) {
    console.error('The packages have changed. Run "node scripts/install.mjs", then try again.');
    process.exit(1);
  }
  console.log("Installing packages…");
  const { status } = spawnSync("npm ci --include=dev --loglevel=error", { cwd: root, stdio: "inherit", shell: true });
  if (status !== 0) process.exit(status ?? 1);
  writeFileSync(stampFile, stamp);
}
