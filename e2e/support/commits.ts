import type { Page } from "@playwright/test";

/** Call it before the app starts. Gives a reader of how many times React has committed. */
export async function countCommits(page: Page): Promise<() => Promise<number>> {
  await page.addInitScript(`
    window.commits = 0;
    window.__REACT_DEVTOOLS_GLOBAL_HOOK__ = { supportsFiber: true, inject: () => 1, onCommitFiberRoot: () => commits++ };`);
  return () => page.evaluate<number>("commits");
}
