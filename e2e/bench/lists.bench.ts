/*
 * Fills the catalog with 1,000 talks, scrolls through them and compares how many cards are mounted
 * late in the list with how many were early on. Both readings share one page and one set of titles
 * seen, so the second scroll carries on where the first stopped.
 */
import { expect } from "@playwright/test";
import { ids } from "../../local-cloud/samples/ids";
import { test } from "../support/fixtures";
import { expectRatio, slowDown } from "./measure";

test("a catalog list keeps few rows mounted, however far it is scrolled", async ({ app, cloud, page }) => {
  const talk = await cloud.record("Talk", ids.talk.quiet);
  for (let number = 1; number <= 1000; number++) {
    await cloud.putRecord("Talk", { ...talk, id: `platica-${number}`, title: `Plática ${number}` });
  }
  await app.open("/categories/filter?type=talks");
  await slowDown(page);
  await page.mouse.move(195, 420);

  const seen = new Set<string | null>();
  async function mountedAfter(items: number): Promise<number> {
    let mounted: (string | null)[] = [];
    await expect(async () => {
      await app.wheel(700);
      mounted = await page.getByRole("link").evaluateAll((cards) => cards.map((card) => card.ariaLabel));
      // Cards scrolled past may be unmounted, so titles are gathered over all the steps.
      for (const title of mounted) seen.add(title);
      expect(seen.size).toBeGreaterThanOrEqual(items);
    }).toPass({ intervals: [20], timeout: 600_000 });
    return mounted.length;
  }

  const early = await mountedAfter(100);
  // With 12 cards early, 18 pass and 19 fail.
  expectRatio("Cards mounted after 1,000 items and after 100", await mountedAfter(1000), early, 1.5);
});
