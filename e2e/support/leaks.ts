import { expect } from "@playwright/test";
import { accounts } from "../../local-cloud/samples/accounts";
import type { App } from "./App";
import { videoOf } from "./video";

/** Counts what a player could leave behind. A video keeps its decoder for as long as it has a source. */
const CENSUS = `{
  const intervals = new Set(), listeners = new Set(), videos = [];
  const { setInterval: start, clearInterval: stop } = window;
  window.setInterval = (...args) => { const id = start(...args); intervals.add(id); return id; };
  window.clearInterval = (id) => { intervals.delete(id); stop(id); };
  for (const target of [window, document, MediaQueryList.prototype]) {
    const { addEventListener: add, removeEventListener: remove } = target;
    target.addEventListener = function (...args) { listeners.add(args[1]); add.apply(this, args); };
    target.removeEventListener = function (...args) { listeners.delete(args[1]); remove.apply(this, args); };
  }
  document.addEventListener("loadstart", ({ target }) => videos.push(new WeakRef(target)), true);
  window.census = () => ({
    intervals: intervals.size,
    listeners: listeners.size,
    players: new Set(videos.map((video) => video.deref()).filter((video) => video?.hasAttribute("src"))).size,
  });
}`;

/** Starts at the home feed and visits a talk once, so that whatever is made only once is not taken for a leak. */
export async function talkVisits(app: App) {
  await app.page.addInitScript(CENSUS);
  await app.open("/", { as: accounts.empty });
  const card = app.button(/Insuficiencia cardiaca: los cuatro pilares/).first();
  await app.scrollTo(card);
  const census = () => app.page.evaluate<Record<string, number>>("census()");

  async function visit(times: number): Promise<void> {
    for (let done = 0; done < times; done++) {
      await card.click();
      await expect(app.text("Sugerencias para ti:")).toBeVisible();
      await videoOf(app).playFrom(1);
      await app.button("Volver").click();
      await app.expectPath("/");
    }
  }

  await visit(1);
  // The one player left is the home feed's preview.
  await expect.poll(census).toMatchObject({ players: 1 });
  const afterOne = await census();

  return {
    visit,
    async expectNothingLeft(): Promise<void> {
      for (const [kind, count] of Object.entries(afterOne)) {
        await expect.poll(async () => (await census())[kind], kind).toBeLessThanOrEqual(count);
      }
    },
  };
}
