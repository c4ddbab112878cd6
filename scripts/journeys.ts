// npm run test:e2e -- [NAME…] [Playwright's options]
import { existsSync } from "node:fs";
import path from "node:path";
import { ensureChromium } from "./chromium";
import { ROOT } from "./expo";
import { npmRun } from "./npmRun";
import { runPlaywright } from "./playwright";

ensureChromium();
npmRun("build:web");

// A bare name such as login becomes e2e/login.test.ts if that file exists; anything else, such as
// --headed, reaches Playwright unchanged.
runPlaywright(
  process.argv
    .slice(2)
    .map((arg) => (existsSync(path.join(ROOT, "e2e", `${arg}.test.ts`)) ? `e2e/${arg}.test.ts` : arg)),
);
