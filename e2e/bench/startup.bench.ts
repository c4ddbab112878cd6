/*
 * Measures what a start costs and checks what it does first. Cold starts are timed in a bare
 * browser, in turn with an empty app, from the navigation until the first tab is in the document.
 * The other tests use Playwright's page: one pauses at that same moment and maps the functions run
 * so far back to their source files, one reloads with the requests held, and one delays the
 * answers to see which requests wait for others.
 */
import { readFileSync } from "node:fs";
import { SourceMap } from "node:module";
import path from "node:path";
import { expect } from "@playwright/test";
import { accounts } from "../../local-cloud/samples/accounts";
import { startCloud } from "../../local-cloud/server";
import { EMPTY_APP_BUILD, WEB_BUILD } from "../../scripts/webBuild";
import { recordOf } from "../../src/lib/looseValues";
import { test } from "../support/fixtures";
import { type BareBrowser, launchBareBrowser } from "./bareBrowser";
import { expectRatio, median, SLOWDOWN } from "./measure";

/** A script that runs `statement` as soon as the page holds its first tab. */
const onceTabsAreDrawn = (statement: string) => `
  new MutationObserver((_, observer) => {
    if (!document.querySelector("[role=tab]")) return;
    observer.disconnect();
    ${statement};
  }).observe(document, { childList: true, subtree: true })`;

async function coldStart(browser: BareBrowser, origin: string): Promise<number> {
  const page = await browser.newPage();
  // Both statements must run before the page's own scripts, so they go in as a start-up script.
  // The time is counted from the navigation, since performance.now starts there.
  const source = `localStorage["secure:isFirst"] = "true";
    window.drawnAt = new Promise((resolve) => { ${onceTabsAreDrawn("resolve(performance.now())")} })`;
  await page.send("Page.enable");
  await page.send("Page.addScriptToEvaluateOnNewDocument", { source });
  await page.send("Emulation.setDeviceMetricsOverride", {
    width: 390,
    height: 844,
    deviceScaleFactor: 1,
    mobile: false,
  });
  await page.send("Emulation.setCPUThrottlingRate", { rate: SLOWDOWN });
  await page.send("Page.navigate", { url: origin });
  // The reply comes only once the promise resolves, so this line waits for the tabs.
  const { result } = await page.send("Runtime.evaluate", { expression: "drawnAt", awaitPromise: true });
  await page.close();
  return Number(recordOf(result).value);
}

test("a cold start takes little longer than that of an empty app", async ({ origin }) => {
  const browser = await launchBareBrowser();
  const empty = await startCloud({ port: 0, webRoot: EMPTY_APP_BUILD, quiet: true });
  const times: Record<"app" | "empty", number[]> = { app: [], empty: [] };
  // The median of seven starts varies by a tenth from run to run.
  for (let round = 0; round < 21; round++) {
    // Taking turns spreads a drift in the machine's speed over both lists. With 21 values the
    // median is the eleventh smallest.
    times.empty.push(await coldStart(browser, empty.origin));
    times.app.push(await coldStart(browser, origin));
  }
  await Promise.all([empty.close(), browser.close()]);
  expectRatio("Milliseconds until the tabs are drawn", median(times.app), median(times.empty), 2);
});

/** The source files that hold the code at these offsets of a script of the web build. */
function sourcesAt(url: string, offsets: number[]): string[] {
  const file = path.join(WEB_BUILD, new URL(url).pathname);
  const map = new SourceMap(JSON.parse(readFileSync(`${file}.map`, "utf8")));
  const lineStarts = [0, ...Array.from(readFileSync(file, "utf8").matchAll(/\n/g), ({ index }) => index + 1)];
  return offsets.flatMap((offset) => {
    const line = lineStarts.findLastIndex((start) => start <= offset);
    const entry = map.findEntry(line, offset - (lineStarts[line] ?? 0));
    // An offset without a mapping gives an empty entry and is skipped.
    return "originalSource" in entry && entry.originalSource ? [entry.originalSource.replaceAll("\\", "/")] : [];
  });
}

const HEAVY_CODE = {
  Skia: /react-native-skia|canvaskit/,
  PDF: /pdf-lib|src\/ui\/pdf\//,
  games: /src\/features\/(minigames|interactive\/(player|run|chapters))\//,
  "AI panes": /src\/features\/ai\/.*(Pane|Screen|Modal)\.tsx/,
};

test("nothing heavy is evaluated before the first screen", async ({ app, page, origin }) => {
  await app.prepareStorage({ as: accounts.complete });
  await page.addInitScript(onceTabsAreDrawn("debugger"));
  const tools = await page.context().newCDPSession(page);
  await tools.send("Debugger.enable");
  await tools.send("Profiler.enable");
  await tools.send("Profiler.startPreciseCoverage", { callCount: true });
  // Listens before the navigation, so that the pause cannot be missed.
  const paused = new Promise((resolve) => tools.once("Debugger.paused", resolve));
  // A page paused this early may not reach its load event, so only the commit is awaited.
  await page.goto(origin, { waitUntil: "commit" });
  await paused;
  const { result } = await tools.send("Profiler.takePreciseCoverage");
  await tools.send("Debugger.disable");

  const evaluated = new Set(
    result
      .filter(({ url }) => url.includes("/_expo/"))
      .flatMap(({ url, functions }) => {
        // The first range spans the whole function, and a count of zero means it did not run. One
        // that starts at 0 is the script itself, not a function within it. A function from 100 to
        // 300 is looked up at 200.
        const ran = functions.flatMap(({ ranges: [whole] }) => (whole?.count && whole.startOffset ? [whole] : []));
        // The middle of each, since the wrapper around a module has no mapping.
        return sourcesAt(
          url,
          ran.map(({ startOffset, endOffset }) => Math.floor((startOffset + endOffset) / 2)),
        );
      }),
  );
  console.log(`Source files evaluated before the first screen: ${evaluated.size}`);
  // Guards the checks below, which an empty set would pass.
  expect([...evaluated]).toContainEqual(expect.stringContaining("src/shell/tabs/TabLayout"));
  for (const [name, pattern] of Object.entries(HEAVY_CODE)) {
    expect
      .soft(
        [...evaluated].filter((source) => pattern.test(source)),
        name,
      )
      .toEqual([]);
  }
});

test("a second start shows the stored feed while every request is still unanswered", async ({ app, cloud, page }) => {
  await app.open("/", { as: accounts.complete });
  // The reload can show only what is already stored, so the cache must be written first.
  await expect.poll(() => app.stored("@ozmi/home-feed-cache:v1")).not.toBeNull();
  await cloud.hold("*");
  await page.reload({ waitUntil: "commit" });
  await app.scrollTo(page.getByRole("button", { name: "ECG en la guardia" }));
});

test("a signed-in user's start asks for the profile and the home lists at once", async ({
  app,
  cloud,
  page,
  origin,
}) => {
  const delay = 3000;
  await app.prepareStorage({ as: accounts.complete });
  await cloud.delay("*", delay);
  // When they are answered tells less: a browser sends only six requests to a host at a time.
  const timeOf = (query: string) =>
    page.waitForRequest((request) => (request.postData() ?? "").includes(query)).then(() => Date.now());
  const [first, ...times] = [timeOf("{"), timeOf("query GetUser("), timeOf("query CoursesByStatus(")];
  await page.goto(origin, { waitUntil: "commit" });
  for (const time of times) {
    // A request sent 200 ms after the first gives 1 + 0 = 1. One that waits for an earlier answer
    // leaves 3,000 ms later or more, and gives at least 2.
    const inARow = 1 + Math.floor(((await time) - (await first)) / delay);
    console.log(`Requests in a row: ${inARow} (limit 1)`);
    expect.soft(inARow).toBe(1);
  }
});
