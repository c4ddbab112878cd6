// npm run test:e2e -- [NAME…] [Playwright's options]
import { spawnSync } from "node:child_process";
import { existsSync } from "node:fs";
import path from "node:path";
import { ensureChromium } from "./chromium";
import { ROOT } from "./expo";
import { npmRun } from "./npmRun";

ensureChromium();
npmRun("build:web");

const args = process.argv
  .slice(2)
  .map((arg) => (existsSync(path.join(ROOT, "e2e", `${arg}.test.ts`)) ? `e2e/${arg}.test.ts` : arg));
const playwright = spawnSync(process.execPath, [require.resolve("@playwright/test/cli"), "test", ...args], {
  cwd: ROOT,
  stdio: "inherit",
});
process.exit(playwright.status ?? 1);
