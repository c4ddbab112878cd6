/*
 * Exercises the home feed, the lists, search and playlists in a browser against a controllable
 * backend. Many tests follow one pattern: `cloud` fails or holds an operation, the screen is
 * scrolled or left, and the logged requests then show which pages were asked for and how often.
 * Because that log grows through a test, the expected sequences include the requests made while
 * the screen first loaded. Scrolling is repeated inside retried blocks, since new rows and
 * requests arrive at their own pace. Other tests check the stored copy of the feed, offline use
 * and what a covered screen goes on doing.
 */
import { expect } from "@playwright/test";
import type { CloudControls } from "../local-cloud/controls/client";
import { accounts } from "../local-cloud/samples/accounts";
import { ids } from "../local-cloud/samples/ids";
import type { App } from "./support/App";
import { test } from "./support/fixtures";

const region = (app: App, name: string) => app.page.getByRole("region", { name, exact: true });
/**
 * With the pattern /./ this finds every link that has a name, which is how the tests address the
 * rows of a list. The exact flag matters only for plain strings.
 */
const link = (app: App, name: string | RegExp) => app.page.getByRole("link", { name, exact: true });
const tiles = (app: App) => app.page.getByRole("navigation", { name: "Categorías" }).getByRole("button");
/**
 * Serves both as options for a backend fault and as the answer of an intercepted request.
 */
const REFUSED = { status: 400 };
const SEARCH_FAILED = "No se pudo completar la búsqueda.";

async function searchedPages(cloud: CloudControls): Promise<number[]> {
  const requests = await cloud.requests("search");
  // A body that names no page counts as page 0, and one containing "page":3 gives 3. The result
  // keeps the order of the requests, with repeats.
  return requests.map(({ body }) => Number(/"page":(\d+)/.exec(JSON.stringify(body))?.[1] ?? 0));
}

/** Scrolls down until that many different rows have been drawn. */
async function expectRowsWhileScrolling(app: App, count: number) {
  // Rows may leave the page as others come into view, so the names are collected over all passes.
  // Rows with the same name count once.
  const seen = new Set<string | null>();
  // The wheel acts on whatever lies under the pointer, so it has to rest on the list first.
  await app.page.mouse.move(195, 420);
  await expect(async () => {
    for (const title of await link(app, /./).evaluateAll((rows) => rows.map((row) => row.ariaLabel))) seen.add(title);
    // Scrolling waits for the first rows, and the count must match exactly: one row too many keeps
    // the block failing until it times out.
    if (seen.size > 0) await app.wheel(500);
    expect(seen.size).toBe(count);
  }).toPass({ intervals: [50], timeout: 40_000 });
}

test("a guest's home shows its blocks in order, advances the banner and plays a feature's demo", async ({
  app,
  page,
}) => {
  await app.open("/");
  await app.button("Ver demo de Pacientes").click();
  await expect(app.text("CASOS CLÍNICOS")).toBeVisible();
  const demo = page.getByRole("dialog").locator("video");
  await expect(demo).toHaveJSProperty("loop", true);
  // A position above zero shows that the video really plays and is not merely in place.
  await expect.poll(() => demo.evaluate((video: HTMLVideoElement) => video.currentTime)).toBeGreaterThan(0);
  await app.button("Cerrar").click();

  // Any position is accepted, so the check does not depend on which game is showing.
  await expect(app.field(/^Juego \d de 8$/)).toBeVisible();
  await app.scrollTo(app.button("CONOCE MÁS"));
  await app.button("CONOCE MÁS").click();
  await expect(page).toHaveURL(/diploma/);
  await expect(app.text("Diplomado en Liderazgo y Dirección en Enfermería").first()).toBeVisible();
  await page.goBack();
  await app.scrollTo(region(app, "Destacados"));
  const slideTitle = region(app, "Destacados").getByRole("heading");
  // Reads the present title, then waits for another one without touching the banner, so it must
  // advance by itself.
  await expect(slideTitle).not.toHaveText(await slideTitle.innerText());

  await app.scrollTo(app.text("Nueva cirugía"));
  await expect(app.button("Reto del Día")).toHaveCount(0);
  for (const title of [
    "Cirugías en Video",
    "Cursos en Línea",
    "Pláticas Médicas",
    "Sesiones Académicas",
    "Playlists",
    "Casos Clínicos",
    "Podcast",
  ]) {
    await app.scrollTo(region(app, title));
  }
  await app.scrollTo(app.text("Producto oficial ®"));
});

test("the surgeries list pages to its end although a page fails, and a refresh cuts it back", async ({
  app,
  cloud,
  page,
}) => {
  const published = await cloud.records("Surgery", { status: 1 });
  await app.open("/");
  await app.tab("Explorar").click();
  await app.button("Cirugías").click();
  await expect(link(app, /./).first()).toBeVisible();
  // Set once the first rows are visible, so the request for the second page is the one meant to
  // fail.
  await cloud.fail("surgeriesByStatus", { ...REFUSED, times: 1 });

  const seen = new Set<string | null>();
  await page.mouse.move(195, 420);
  await expect(async () => {
    const mounted = await link(app, /./).evaluateAll((cards) => cards.map((card) => card.ariaLabel));
    for (const title of mounted) seen.add(title);
    // After a failed page, the end has to be reached anew.
    const requests = await cloud.requests("surgeriesByStatus");
    // Two requests with only 20 titles seen means the second page has failed. The list is then
    // moved up 900 and down again, so its end is reached a second time; otherwise it just goes on
    // by 500.
    await app.wheel(requests.length === 2 && seen.size === 20 ? -900 : 500);
    if (requests.length === 2 && seen.size === 20) await app.wheel(900);
    expect(seen.size).toBe(published.length);
  }).toPass({ intervals: [50], timeout: 90_000 });
  const pages = await cloud.requests("surgeriesByStatus");
  // The first page asks for 20, then come the refused 50, its repeat and one more, so the full
  // list takes exactly four requests.
  expect(pages.map(({ body }) => body)).toMatchObject([20, 50, 50, 50].map((limit) => ({ variables: { limit } })));

  await app.tab("Inicio").click();
  await page.mouse.move(195, 120);
  await page.mouse.down();
  // The drag is split into steps because a pull to refresh needs movement between press and
  // release, not one jump.
  await page.mouse.move(195, 400, { steps: 10 });
  await page.mouse.up();
  // The list is the feed's own collection, so it now ends after 20 again and asks for the next 50.
  await app.tab("Explorar").click();
  await page.mouse.move(195, 420);
  await expect(async () => {
    await app.wheel(-900);
    await app.wheel(1800);
    // The first four requests were made before the refresh, so the fifth and sixth are the ones it
    // caused.
    const later = (await cloud.requests("surgeriesByStatus")).slice(4, 6);
    expect(later.map(({ body }) => body)).toMatchObject([20, 50].map((limit) => ({ variables: { limit } })));
  }).toPass({ intervals: [50], timeout: 60_000 });
});

test("without a backend the feed comes from its stored copy, and offline only the calculators are offered", async ({
  app,
  cloud,
}) => {
  await app.open("/");
  // The stored copy must exist before the outage, or the reload would have nothing to show.
  await expect.poll(() => app.stored("@ozmi/home-feed-cache:v1")).not.toBeNull();
  const outage = await cloud.fail("*", REFUSED);
  await app.reload();
  await app.scrollTo(region(app, "Cursos en Línea").getByRole("button", { name: "ECG en la guardia" }));

  await app.tab("Explorar").click();
  await app.setOffline(true);
  // An array of one pattern allows only one tile, so no other category may remain.
  await expect(tiles(app)).toHaveText([/Calculadoras/]);
  await outage.lift();
  // Cleared while still offline, so the request counted below can only come from the reconnection.
  await cloud.clearRequests();
  await app.setOffline(false);
  await expect(tiles(app)).toHaveCount(12);
  await expect.poll(() => cloud.requests("talksByStatus")).toHaveLength(1);
});

test("what failed at the start is there once the user comes back to its screen", async ({ app, cloud }) => {
  const outages = await Promise.all(
    ["talksByStatus", "productByTypeAndStatusOrderByLikes", "viewedProductsByUserAndUpdatedAt"].map((operation) =>
      cloud.fail(operation, REFUSED),
    ),
  );
  await app.open("/", { as: accounts.complete });
  await expect(app.text(/^Experiencia interactiva/)).toBeVisible();
  await app.tab("Perfil").click();
  await app.scrollTo(app.text(/^Hubo un error al obtener los datos/));
  // The backend recovers without a reload or a retry press; changing tabs is all that can bring
  // the missing parts back.
  for (const outage of outages) await outage.lift();

  await app.tab("Inicio").click();
  await expect(app.field("Juego 1 de 8")).toBeVisible();
  await app.scrollTo(region(app, "Pláticas Médicas"));
  await app.tab("Perfil").click();
  await expect(region(app, "Continuar aprendiendo:").getByRole("button").first()).toBeVisible();
});

test("search lists the catalog at once, narrows on submit and opens a hit", async ({ app, cloud, page }) => {
  await app.open("/");
  await app.button("Buscar").click();
  // Counting starts at 0, so this waits for a sixth row before anything has been typed.
  await expect(link(app, /./).nth(5)).toBeVisible();
  await app.field("Buscar en el catálogo").fill("apendicectomía");
  // The field is already filled, yet only the opening search has been sent; typing alone must not
  // ask. The trailing space belongs to the expected filter.
  expect(await cloud.requests("search")).toMatchObject([
    { body: { requests: [{ hitsPerPage: 50, filters: "status:1 " }] } },
  ]);
  await page.keyboard.press("Enter");
  await link(app, "Apendicectomía laparoscópica, Cirugías en video").click();
  await app.expectPath(`/qx/${ids.surgery.interactive}`);
});

test("search asks for one page at a time, for a failed one again, and for none while it is covered", async ({
  app,
  cloud,
  page,
}) => {
  await app.open("/search");
  await link(app, /./).first().click();
  await app.button("Volver").click();
  await app.expectPath("/search");
  // Opening a hit and returning has not asked for the next page.
  expect(await searchedPages(cloud)).toEqual([0]);

  const outage = await cloud.fail("search", REFUSED);
  await app.scrollTo(app.button("Reintentar"));
  await outage.lift();
  await app.button("Reintentar").click();
  await page.mouse.move(195, 420);
  await expect(async () => {
    await app.wheel(1500);
    // Page 1 appears twice, once refused and once retried, and each later page once. A page
    // skipped or asked for twice would break the sequence.
    expect(await searchedPages(cloud)).toEqual([0, 1, 1, 2, 3, 4]);
  }).toPass({ intervals: [50], timeout: 60_000 });
});

test("a search that fails is offered again, and can be left while its request is out", async ({ app, cloud, page }) => {
  await app.open("/");
  await app.button("Buscar").click();
  await expect(link(app, /./).nth(5)).toBeVisible();
  await cloud.fail("search", { ...REFUSED, times: 1 });
  await app.field("Buscar en el catálogo").fill("asma");
  await page.keyboard.press("Enter");
  // A soft check records a missing toast but lets the test go on to the retry.
  await expect.soft(app.toast(SEARCH_FAILED).first()).toBeInViewport();
  await app.scrollTo(app.button("Reintentar"));
  await app.button("Reintentar").click();
  await expect(link(app, /asma/i).first()).toBeInViewport();
  // The opening list, the refused search and its retry each ask for page 0.
  expect(await searchedPages(cloud)).toEqual([0, 0, 0]);

  const held = Promise.withResolvers<void>();
  // The request stays unanswered until the promise resolves, so the user can leave while it is
  // out. It is then refused, and the app must cope with an answer to a screen that is gone.
  await page.route("**/1/indexes/**", (route) => held.promise.then(() => route.fulfill(REFUSED)));
  const asked = page.waitForRequest("**/1/indexes/**");
  await app.field("Buscar en el catálogo").fill("sepsis");
  await page.keyboard.press("Enter");
  const request = await asked;
  await app.button("Volver").click();
  await app.expectPath("/");
  held.resolve();
  // Waits for the late answer to arrive in full, so the tab press below comes after it.
  await (await request.response())?.finished();
  await app.tab("Explorar").click();
  await app.expectPath("/categories");
});

test("items added together from search take consecutive places in the playlist", async ({ app, cloud }) => {
  const playlist = { id: ids.playlist.empty, title: "Repaso", products: { items: [] } };
  await app.open("/", { as: accounts.complete });
  await app.openOver(`/search?playlist=${encodeURIComponent(JSON.stringify(playlist))}`);
  // Both items are added before either write is answered. If places were taken from finished
  // writes alone, both would get position 0.
  const held = await cloud.hold("createPlaylistProduct");
  await app.button("Add to playlist").nth(0).click();
  await app.button("Add to playlist").nth(1).click();
  await held.lift();

  await expect(app.toast("Contenido agregado a Repaso")).toBeVisible();
  await expect
    .poll(() => cloud.records("PlaylistProduct", { playlistID: playlist.id }))
    .toMatchObject([{ position: 0 }, { position: 1 }]);
  // While a playlist is being filled, other playlists are kept out of the hits.
  expect(JSON.stringify(await cloud.requests("search"))).toContain("status:1 AND NOT type:Playlist");
  await app.button("Volver").click();
  await app.expectPath("/");
});

test("a demo opened by a link closes onto a feed whose featured surgery has no video", async ({ app, cloud }) => {
  // Every free surgery loses its video before the app opens, so whichever one is featured has
  // none.
  for (const { id } of await cloud.records("Surgery", { isFree: 1 })) {
    await cloud.updateRecord("Surgery", String(id), { videoID: null });
  }
  await app.open("/feature-video");
  await expect(app.text("CUADERNO IA")).toBeVisible();
  await app.button("Cerrar").click();
  await app.scrollTo(app.text("Nueva cirugía"));
  await expect(app.button("Ver cirugía")).toBeEnabled();
  await app.button("Ver cirugía").click();
  await expect(app.page).toHaveURL(/\/qx\/./);
});

test("the article feed lists what is published, on both of its pages", async ({ app, cloud }) => {
  const published = await cloud.records("Article", { status: 1 });
  await app.open("/categories/filter?type=all_articles");
  await expectRowsWhileScrolling(app, published.length);
  // The list is complete after pages 0 and 1, with neither asked for twice.
  expect(await searchedPages(cloud)).toEqual([0, 1]);
  await link(app, /./).first().click();
  await expect(app.page).toHaveURL(/\/article\/./);
  expect(JSON.stringify(await cloud.requests("search"))).toContain("status:1 AND type:Article");
});

test("a user without a house is told of the houses once, when that is known", async ({ app, cloud }) => {
  const outage = await cloud.fail("getUser", REFUSED);
  await app.open("/", { as: accounts.second, stored: { houseModalShown: null } });
  // Hovering succeeds only if nothing covers the button, so no notice can be lying over it.
  await app.button("Abrir mis cuadernos").hover();
  // While the user is unknown the notice must not be marked as shown, or it would never appear
  // after the reload.
  expect(await app.stored("houseModalShown")).toBeNull();
  await outage.lift();
  await app.reload();
  await expect(app.text("🎉¡Novedad en Ozmi!🎉")).toBeVisible();
  await app.button("Omitir").click();
  await app.reload();
  // The feed is seen first, because a page still blank would also pass the check for a hidden
  // notice.
  await expect(app.button("Abrir mis cuadernos")).toBeVisible();
  await expect(app.text("🎉¡Novedad en Ozmi!🎉")).toBeHidden();
});

test("the playlists browser pages both lists, shows rows and opens the form", async ({ app, cloud, page }) => {
  // The first page of the user's own playlists is answered and the second refused, which brings up
  // the retry button used below.
  await cloud.fail("playlistByUser", { ...REFUSED, skip: 1, times: 1 });
  // Holding the profile keeps the user's own tab loading long enough to be observed.
  const profile = await cloud.hold("getUser");
  await app.open("/categories", { as: accounts.complete });
  await app.button("Playlists").click();
  await app.tab("Mis playlists").click();
  await expect(app.field("Cargando")).toBeVisible();
  await profile.lift();
  await app.tab("Playlists públicas").click();
  // Scrolls until a request carries a token in quotes. A first request with a null token does not
  // match, so this proves that a further page was asked for.
  const pagedOn = (operation: string) =>
    expect(async () => {
      await page.mouse.move(195, 420);
      await app.wheel(900);
      expect(JSON.stringify(await cloud.requests(operation))).toContain('"nextToken":"');
    }).toPass({ intervals: [50], timeout: 60_000 });

  await pagedOn("playlistByStatus");
  await app.tab("Mis playlists").click();
  await app.scrollTo(app.button("Reintentar"));
  await app.button("Reintentar").click();
  await expect(app.button("Reintentar")).toBeHidden();
  await app.tab("Ver en lista").click();
  await expect(link(app, /./).first()).toContainText("Mariana Robles Vega");
  await pagedOn("playlistByUser");
  await app.button("Nueva playlist").click();
  await app.expectPath("/playlist-form");
});

test("a narrow window gets the still, lighter feed", async ({ app, page }) => {
  await page.setViewportSize({ width: 360, height: 640 });
  // The clock is replaced before the app opens, so its timers run only as far as the test advances
  // them.
  await page.clock.install();
  await app.open("/");
  await page.clock.runFor(4000);
  await expect(app.text("Chat que cita guías")).toBeVisible();

  await app.scrollTo(region(app, "Destacados"));
  const title = await region(app, "Destacados").getByRole("heading").innerText();
  // The banner is given 6.5 seconds of timer time and must keep its title, unlike the one in the
  // guest's home test.
  await page.clock.runFor(6500);
  await expect(region(app, "Destacados").getByRole("heading")).toHaveText(title);
  expect((await region(app, "Destacados").locator("> *").first().boundingBox())?.height).toBe(420);

  const talks = region(app, "Pláticas Médicas");
  await app.scrollTo(talks);
  const widest = () => talks.locator("div").evaluateAll((boxes) => Math.max(...boxes.map((box) => box.scrollWidth)));
  // The widest content divided by 212 and rounded down must be 8, which holds from 1696 up to just
  // under 1908.
  await expect.poll(async () => Math.floor((await widest()) / 212)).toBe(8);
});

test("the surgeries feed shows its blocks and pages the whole list", async ({ app, cloud }) => {
  await app.open("/qx");
  // Climbs from the label to its parent, then takes the heading inside, so the other headings on
  // the page do not match.
  const featured = app.page.getByText("Programación del mes").locator("..").getByRole("heading");
  const title = await featured.innerText();
  await expect(app.text("Nueva cirugía")).toHaveCount(4);
  await expect(async () => {
    await app.page.mouse.move(195, 420);
    await app.wheel(1500);
    expect(await cloud.requests("surgeriesByStatus")).toHaveLength(3);
  }).toPass({ intervals: [50], timeout: 60_000 });
  // Loading further pages must not swap the featured surgery for another.
  await expect(featured).toHaveText(title);
  await link(app, "Diplomados").click();
  await app.expectPath("/diploma/123");
});

// Each pair gives the words for the test's title and the action that covers the feed, so the same
// body runs for both ways of covering it.
for (const [cover, open] of [
  ["a screen", (app: App) => app.button("Buscar").click()],
  ["another tab", (app: App) => app.tab("Guardado").click()],
] as const) {
  test(`a feed that ${cover} covers as it loads draws no more than it would in view`, async ({ app, cloud, page }) => {
    const held = await cloud.hold("surgeriesByStatus");
    await app.open("/");
    await expect(app.button("Ver demo de Pacientes")).toBeVisible();
    await open(app);
    await held.lift();
    // Nothing on screen tells when a covered feed has loaded, so the appearance of its stored copy
    // serves as the signal.
    await expect.poll(() => app.stored("@ozmi/home-feed-cache:v1")).not.toBeNull();
    await expect(page.getByText("Producto oficial ®")).toHaveCount(0);
    await page.goBack();
    await app.scrollTo(region(app, "Cursos en Línea").getByRole("button", { name: "ECG en la guardia" }));
  });
}

test("nothing goes on moving in a feed that is covered", async ({ app, page }) => {
  const motion = () =>
    page.evaluate(async () => {
      // The covered screen is found by its inline styles. If none matches, `endless` is undefined
      // rather than false, so the poll below cannot pass before the feed is really covered.
      const markup = () => document.querySelector('[style*="z-index: -1"][style*="display: none"]')?.innerHTML;
      const before = markup();
      // Ten animation frames leave time for a redraw to show up as changed markup.
      for (let frame = 0; frame < 10; frame++) await new Promise(requestAnimationFrame);
      return { redrawn: markup() !== before, endless: before?.includes("infinite") };
    });
  await app.open("/");
  await app.scrollTo(app.button("CONOCE MÁS"));
  await app.tab("Guardado").click();
  await expect.poll(motion).toEqual({ redrawn: false, endless: false });
});

test("a list that has nothing to show says why", async ({ app, cloud, page }) => {
  const outage = await cloud.fail("talksByStatus", REFUSED);
  // An empty but successful answer, in contrast to the refusal above: the first must read as no
  // content yet, the second as a failed load.
  await cloud.answer("quizzesByStatus", { data: { quizzesByStatus: { items: [], nextToken: null } } });
  await app.open("/categories/filter?type=quizzes");
  await expect(app.text("Aún no hay contenido en esta lista.")).toBeVisible();

  await app.open("/categories/filter?type=talks");
  await expect(app.text("No pudimos cargar esta lista.")).toBeVisible();
  await outage.lift();
  await app.button("Reintentar").click();
  await expect(link(app, /./).first()).toBeVisible();

  await app.open("/search");
  await app.field("Buscar en el catálogo").fill("zzzz");
  await page.keyboard.press("Enter");
  await expect(app.text("No encontramos resultados.")).toBeVisible();
});

test("what a reload brings to the top of an open list is in view", async ({ app, cloud }) => {
  await app.open("/categories/filter?type=talks");
  await expect(link(app, /./).nth(3)).toBeVisible();
  const [talk] = await cloud.records("Talk", { status: 1 });
  // The present time makes both copies newer than the sample talks, so they belong at the top.
  const now = new Date().toISOString();
  for (const id of ["a", "b"]) {
    await cloud.putRecord("Talk", { ...talk, id, title: `Nueva ${id}`, createdAt: now, publishedAt: now });
  }
  await app.setOffline(true);
  // Waits until the app has noticed the lost connection; going online sooner might pass without a
  // reload.
  await expect(app.tab("Inicio")).toBeHidden();
  await app.setOffline(false);
  // A ratio of 1 demands the whole row, since rows added above the current position could
  // otherwise remain out of sight.
  await expect(link(app, "Nueva a")).toBeInViewport({ ratio: 1 });
});
