/*
 * Visits a talk repeatedly on one page and compares the heap after the later visits with the heap
 * after the first few.
 */
import { test } from "../support/fixtures";
import { talkVisits } from "../support/leaks";
import { expectRatio } from "./measure";

test("thirty visits to a talk leave the heap level, and no timer, player or subscription", async ({ app, page }) => {
  const talk = await talkVisits(app);
  const tools = await page.context().newCDPSession(page);
  async function megabytesAfter(moreVisits: number): Promise<number> {
    await talk.visit(moreVisits);
    await talk.expectNothingLeft();
    // Without a collection, garbage not yet freed would count as used heap.
    await tools.send("HeapProfiler.collectGarbage");
    return (await tools.send("Runtime.getHeapUsage")).usedSize / 2 ** 20;
  }

  const afterFive = await megabytesAfter(4);
  expectRatio("Megabytes of heap after 30 visits and after 5", await megabytesAfter(25), afterFive, 1.2);
});
