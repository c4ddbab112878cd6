/*
 * Opens each listed route over one running app and checks that it draws something, throws nothing
 * and asks a single host. start() hooks the page's request events, opens the app once and returns
 * visit(), which goes back to the first history entry, opens the route and waits until its cloud
 * calls have ended. The tests repeat that walk signed in, as a guest, offline, with failing calls,
 * with junk parameters and with junk in storage. Where stored content matters, notebookContent()
 * notes the ids on the device beforehand, and the test reads them again at the end.
 */
import { globSync } from "node:fs";
import { expect, type Request } from "@playwright/test";
import { accounts } from "../local-cloud/samples/accounts";
import { ids } from "../local-cloud/samples/ids";
import { addressOf, ROUTES, type SampleRoute, unlockRoutes } from "../testing/routes";
import type { App, OpenOptions } from "./support/App";
import { test } from "./support/fixtures";
import { withoutWaves } from "./support/notebooks";

const SIGNED_IN: OpenOptions = { as: accounts.complete, stored: { ozmi_active_notebook_id: ids.notebook.full } };
const PANES = ["Chat", "Fuentes", "Studio", "Paciente"];
/**
 * Matches the lines of an accessibility snapshot that stand for controls, with the quoted name in
 * group 1. A line such as - button "Cerrar" gives Cerrar, while - button alone leaves the group
 * undefined. matchAll needs the g flag, and m lets ^ and $ work on each line.
 */
const CONTROLS = /^\s*- '?(?:button|link|tab|textbox|checkbox|radio|switch|slider|combobox)\b(?: "([^"]*)")?.*$/gm;
const WORDS = /\p{L}/u;

// Each test goes through dozens of screens.
test.describe.configure({ timeout: 600_000 });
test.beforeEach(({ cloud }) => unlockRoutes(cloud));

/** Starts the app, and gives a way to open any route over it, in place of the one before, without starting it anew. */
async function start(app: App, options: OpenOptions) {
  const { page } = app;
  // Cloud calls still under way. visit() may judge a screen only when this is empty, so both
  // endings of a request, finished and failed, have to take it out.
  const pending = new Set<Request>();
  const hosts = new Set<string>();
  page.on("request", (request) => {
    // Addresses with a scheme such as data: or blob: ask no host, so they stay out of the set.
    if (request.url().startsWith("http")) hosts.add(new URL(request.url()).host);
    if (request.url().includes("/cloud/") && request.resourceType() === "fetch") pending.add(request);
  });
  page.on("requestfinished", (request) => pending.delete(request));
  page.on("requestfailed", (request) => pending.delete(request));
  // Calls left over at a full page load no longer count, or one that never reports its end would
  // keep the wait in visit() from reaching 0.
  page.on("load", () => pending.clear());
  await withoutWaves(app);
  await app.open("/ai", options);

  // A frame callback runs before the browser paints, so the timeout set inside it lets that frame
  // go out and gives its follow-up work 50 ms.
  const isDrawn = () => page.evaluate(() => new Promise((done) => requestAnimationFrame(() => setTimeout(done, 50))));

  /** The browser's history holds the app's own states, so going back in it closes screens as Back would. */
  async function goBackToStart() {
    // The first entry of the same document is the oldest one reachable without a reload. The
    // closing then() drops the result, since a history entry can't be handed back from the page.
    await page.evaluate(
      "navigation.traverseTo(navigation.entries().find((entry) => entry.sameDocument).key).finished.then(() => {})",
    );
    await isDrawn();
  }

  return async function visit(route: SampleRoute): Promise<void> {
    const address = addressOf(route);
    await test.step(address, async () => {
      // Taken before any move, so that the check of isConnected below can tell the same root from
      // one put in by a restart.
      const root = await page.locator("#app").elementHandle();
      await goBackToStart();
      await app.openOver(address);
      // The wait lies in isDrawn(), not in the intervals: each look lets a frame pass first, so
      // calls which the new screen starts while drawing are counted before the size is read.
      await expect.poll(() => isDrawn().then(() => pending.size), { intervals: [0] }).toBe(0);
      // Where shows is null a visible button is enough; elsewhere some visible text with a letter
      // in it is asked for.
      const shown = route.shows === null ? page.getByRole("button") : page.getByText(WORDS);
      // Soft, so one blank screen is noted and the walk goes on to the other routes. The three
      // checks after it end the test at once.
      await expect.soft(shown.filter({ visible: true }).first(), `${address} is blank`).toBeVisible();
      expect(await root?.evaluate((node) => node.isConnected), `the app kept running at ${address}`).toBe(true);
      expect(app.errors, `uncaught errors at ${address}`).toEqual([]);
      // The set grows from the start of the app and is not emptied between visits, so it must hold
      // the page's own host and no other.
      expect([...hosts], `hosts asked by ${address}`).toEqual([new URL(page.url()).host]);
    });
  };
}

const storage = (app: App) => app.page.evaluate((): Record<string, string> => ({ ...localStorage }));

async function visitPanes(app: App) {
  for (const pane of PANES) await app.tab(pane).click();
  await expect(app.text("Casos guardados")).toBeVisible();
}

/** Looks into each pane of the open notebook, so that all of its content is on the device, and returns that. */
async function notebookContent(app: App) {
  await visitPanes(app);
  const lists = ["chat_messages", "documents", "flashcards", "podcasts", "infographics", "patient_history"];
  const keys = lists.map((list) => `talyx_${list}_nb_${ids.notebook.full}`);
  const read = async () => {
    const stored = await storage(app);
    // A key not yet written reads as an empty list. Keeping the ids alone makes the later
    // comparison notice lost, added or reordered items, but not other changes inside them.
    return keys.map((key) => JSON.parse(stored[key] ?? "[]").map(({ id }: { id: string }) => id));
  };
  // Waits until all six lists hold something; otherwise an empty list could be noted as held and
  // its loss would go unseen.
  await expect.poll(async () => (await read()).every((list) => list.length > 0)).toBe(true);
  return { held: await read(), read };
}

test("the table lists every route file", () => {
  const files = globSync("**/*.tsx", { cwd: "src/screens" }).map((file) => file.replaceAll("\\", "/").slice(0, -4));
  // Both sides are sorted, so order is free, but a missing, surplus or doubled route fails.
  // Layouts wrap routes and are left out.
  expect(ROUTES.map(({ file }) => file).sort()).toEqual(files.filter((file) => !file.endsWith("_layout")).sort());
});

test("signed in, every route shows its content and names its controls", async ({ app, page }) => {
  const visit = await start(app, SIGNED_IN);
  for (const route of ROUTES) {
    await visit(route);
    if (route.shows) await expect.soft(page.getByText(route.shows).filter({ visible: true }).first()).toBeVisible();
    const controls = [...(await page.locator("body").ariaSnapshot()).matchAll(CONTROLS)];
    // Without a quoted name, the text after the colon stands in: - textbox: hola gives hola and
    // passes, while a bare - button gives an empty name and is reported.
    const unnamed = controls.filter(([line, name = line.split(":")[1] ?? ""]) => !/[\p{L}\d]/u.test(name));
    expect
      .soft(
        unnamed.map(([line]) => line),
        `controls without a name in ${route.file}`,
      )
      .toEqual([]);
  }
});

test("a guest can open every route", async ({ app }) => {
  const visit = await start(app, {});
  for (const route of ROUTES) await visit(route);
});

test("offline, every route opens and nothing stored is lost", async ({ app }) => {
  const visit = await start(app, SIGNED_IN);
  const notebook = await notebookContent(app);
  // Only after notebookContent() has seen the lists filled, since nothing more can be fetched from
  // here on.
  await app.setOffline(true);
  for (const route of ROUTES) await visit(route);
  expect(await notebook.read()).toEqual(notebook.held);
});

test("while every call fails, the app starts, every route opens and nothing stored is lost", async ({ app, cloud }) => {
  const visit = await start(app, SIGNED_IN);
  const notebook = await notebookContent(app);
  await cloud.fail("*", { status: 400 });
  for (const route of ROUTES) await visit(route);
  // Starts the app anew with the failure still in force; the walk before it ran over an app that
  // had started well.
  await app.open("/ai");
  for (const route of ROUTES.filter(({ file }) => file.startsWith("(tabs)"))) await visit(route);
  expect(await notebook.read()).toEqual(notebook.held);
});

for (const junk of ["", "no-existe", '{"a":[', "../x", "<script>throw 1</script>"]) {
  test(`every route bears the parameter value '${junk}'`, async ({ app }) => {
    const visit = await start(app, SIGNED_IN);
    const notebook = await notebookContent(app);
    for (const route of ROUTES.filter(({ params }) => Object.keys(params).length > 0)) {
      // Keeps the parameter names and gives each the same junk: two parameters with the value ../x
      // both become ../x, and the rest of the route stays as it is.
      await visit({ ...route, params: Object.fromEntries(Object.keys(route.params).map((name) => [name, junk])) });
    }
    expect(await notebook.read()).toEqual(notebook.held);
  });
}

test("the app starts and works with junk under every stored key", async ({ app }) => {
  const visit = await start(app, SIGNED_IN);
  await notebookContent(app);
  const screens = ROUTES.filter(({ file }) =>
    /^\(tabs\).*(index|home)$|daily|notebook-|talyx-(pod|flash|info)/.test(file),
  );
  // The first round, with sound data, lets these screens write their keys, so that the snapshot of
  // the storage taken next can include them.
  for (const route of screens) await visit(route);
  const stored = await storage(app);
  const keys = [...Object.keys(stored), "@ozmi_streak_data", "@ozmi_daily_challenge", "app-icon"];
  const isSignIn = (key: string) => key.startsWith("Cognito") || key === "ozmi_active_notebook_id";

  // Broken JSON, a bare null, a list with members of the wrong kind and an object with fields of
  // the wrong type each get a signed-in round. The last round damages the sign-in keys too.
  const rounds = [
    ...["{", "null", '[null,7,{"id":7}]', '{"savedAt":"x","feedState":7,"history":7}'].map((junk) => ({
      junk,
      signedIn: true,
    })),
    { junk: "{", signedIn: false },
  ];
  for (const { junk, signedIn } of rounds) {
    // In a signed-in round the session and the active notebook keep their real values, or the
    // screens behind the sign-in would not be reached.
    const damaged = keys.map((key) => [key, signedIn && isSignIn(key) ? stored[key] : junk]);
    // Junk in place of today's date would let the daily case open over the screens.
    await app.open("/ai", { stored: Object.fromEntries(damaged.filter(([key]) => !key?.endsWith("auto_shown"))) });
    if (signedIn) await visitPanes(app);
    for (const route of screens) await visit(route);
  }
});
