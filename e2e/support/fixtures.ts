import { type BrowserContext, test as base, expect } from "@playwright/test";
import { type CloudControls, cloudControls } from "../../local-cloud/controls/client";
import { startCloud } from "../../local-cloud/server";
import { WEB_BUILD } from "../../scripts/webBuild";
import { App } from "./App";

type Fixtures = {
  /** The controls of this worker's local cloud, which holds fresh samples at the start of every journey. */
  cloud: CloudControls;
  app: App;
  /** Another device, with nothing stored, on the same cloud. */
  anotherDevice: () => Promise<App>;
};

export const test = base.extend<Fixtures, { origin: string }>({
  origin: [
    // biome-ignore lint/correctness/noEmptyPattern: Playwright reads a fixture's needs from this pattern
    async ({}, provide) => {
      const running = await startCloud({ port: 0, webRoot: WEB_BUILD, quiet: true });
      await provide(running.origin);
      await running.close();
    },
    { scope: "worker" },
  ],

  cloud: async ({ origin }, provide) => {
    const controls = cloudControls(origin);
    await controls.reset();
    await provide(controls);
    await controls.liftFaults();
  },

  app: async ({ cloud, origin, page }, provide) => {
    const app = await App.on(page, cloud, origin);
    await provide(app);
    expect(app.errors, "uncaught errors in the page").toEqual([]);
  },

  anotherDevice: async ({ cloud, origin, browser }, provide) => {
    const devices: { context: BrowserContext; app: App }[] = [];
    await provide(async () => {
      const context = await browser.newContext();
      const app = await App.on(await context.newPage(), cloud, origin);
      devices.push({ context, app });
      return app;
    });
    await Promise.all(devices.map(({ context }) => context.close()));
    expect(
      devices.flatMap(({ app }) => app.errors),
      "uncaught errors in the page",
    ).toEqual([]);
  },
});
