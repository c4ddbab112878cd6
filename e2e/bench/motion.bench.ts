import { expect, type Page } from "@playwright/test";
import { accounts } from "../../local-cloud/samples/accounts";
import { countCommits } from "../support/commits";
import { test } from "../support/fixtures";
import { answers, ask, openNotebook } from "../support/notebooks";

// The portal's journey holds it to the same rule.

const FRAMES = 20;

/** What has been loaded settles first; after that, a run of frames must pass without a commit. */
async function expectStillTree(page: Page, commits: () => Promise<number>, what: string) {
  const pictures = new Set<string>();
  await expect.poll(async () => pictures.add((await page.screenshot()).toString("base64")).size).toBeGreaterThan(2);
  await expect(async () => {
    const before = await commits();
    await page.evaluate(async (frames) => {
      for (let frame = 0; frame < frames; frame++) await new Promise(requestAnimationFrame);
    }, FRAMES);
    expect(before).toBeGreaterThan(0);
    expect(await commits()).toBe(before);
  }).toPass({ timeout: 120_000 });
  console.log(`${what}: no commit in ${FRAMES} frames`);
}

test("the start-up overlay breathes without rendering", async ({ app, page, origin }) => {
  const commits = await countCommits(page);
  await app.prepareStorage({ as: accounts.complete });
  // Held in the browser: at the cloud they would take all six connections, and the picture would wait behind them.
  await page.route(`${origin}/cloud/**`, () => {});
  // Keeps the overlay from giving up on the session.
  await page.addInitScript(`{
    const start = setTimeout;
    setTimeout = (run, wait, ...rest) => start(run, wait === 2500 ? 1e9 : wait, ...rest);
  }`);
  await page.goto(`${origin}/downloads`);
  await expectStillTree(page, commits, "Overlay");
  await expect(page.getByLabel("Iniciando Ozmi")).toBeVisible();
});

test("the waves roll without rendering", async ({ app, page }) => {
  const commits = await countCommits(page);
  await app.open("/download-version");
  await expect(page.locator("canvas")).toBeVisible();
  await expectStillTree(page, commits, "Waves");
});

test("the thinking orb turns without rendering", async ({ app, cloud, page }) => {
  const commits = await countCommits(page);
  await openNotebook(app, "empty");
  await cloud.hold("medisearch");
  await ask(app, "¿Qué es la sepsis?");
  await expectStillTree(page, commits, "Orb");
  await expect(answers(app).last()).toHaveAttribute("aria-busy", "true");
});
