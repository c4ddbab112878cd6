/*
 * Checks where the app leads when screens are opened by presses, links and notifications, and what
 * must not happen on the way. The tests open a path directly or lay one over the open screens,
 * then compare the path, the sheets or tabs that exist, the orientation lock or the stored
 * records. Where something must not happen, a later event that can be observed is awaited first,
 * so the check does not come too early.
 */
import { expect } from "@playwright/test";
import { accounts } from "../local-cloud/samples/accounts";
import { ids } from "../local-cloud/samples/ids";
import { test } from "./support/fixtures";

// Applies to all tests of the file: the browser reports that the user prefers reduced motion.
test.use({ contextOptions: { reducedMotion: "reduce" } });

test("an enrolment that ends after the user has left is stored, and moves nobody", async ({ app, cloud }) => {
  await app.open(`/course/${ids.course.flat}`, { as: accounts.empty });
  // Set up before the press, so that the answer to the enrolment is held back while the user
  // leaves.
  const held = await cloud.hold("createUserCourse");
  await app.button("Iniciar curso gratis").click();
  // Leaving before the request is out would test something else, so its arrival is awaited first.
  await expect.poll(() => cloud.requests("createUserCourse")).toHaveLength(1);
  await app.button("Volver").click();
  await app.expectPath("/");

  // The wait has to start before the hold is lifted, or the answer could arrive unnoticed. A
  // request without a body has null as its data, which !! turns into false.
  const answered = app.page.waitForResponse((reply) => !!reply.request().postData()?.includes("createUserCourse"));
  await held.lift();
  await (await answered).finished();
  // One more trip there and back gives a late redirect the chance to show itself before the path
  // is checked.
  await app.button("Buscar").click();
  await app.button("Volver").click();
  await app.expectPath("/");
  expect(await cloud.records("UserCourse", { userCourseUserId: accounts.empty.email })).toHaveLength(1);
});

test("a repeated press, and a notification of what is open already, leave one sheet", async ({ app, page }) => {
  await app.open("/ai", { as: accounts.complete, stored: { ozmi_active_notebook_id: ids.notebook.full } });
  await app.tab("Studio").click();
  const podcast = page.getByRole("button", { name: /Apendicitis aguda/ }).first();
  // Both clicks are sent from within the page, 80 ms apart. Playwright's own click would first
  // wait for the button to be uncovered, and the sheet of the first press may lie over it by then.
  await podcast.evaluate(async (button: HTMLElement) => {
    button.click();
    await new Promise((done) => setTimeout(done, 80));
    button.click();
  });
  await app.expectPath("/talyx-podcast");
  await app.tapNotification({ screen: "TalyxPodcast", screenParams: { id: "podcast_sample" } });
  // Closing once must lead back to the notebook. A second sheet underneath would keep the
  // podcast's path.
  await app.button("Cerrar").click();
  await app.expectPath("/ai");
});

test("a notification to a tab returns to the tabs that are open, and closes what lies over them", async ({
  app,
  page,
}) => {
  await app.open("/ai", { as: accounts.complete });
  for (const [screen, path] of [
    ["Inicio", "/"],
    ["PerfilHome", "/profile-home"],
  ] as const) {
    await app.openOver(`/talk/${ids.talk.plain}`);
    await app.expectPath(`/talk/${ids.talk.plain}`);
    await app.tapNotification({ screen });
    await app.expectPath(path);
    // Role queries skip hidden elements by default. With includeHidden, a second set of tabs
    // stacked over the first would be counted too.
    await expect(page.getByRole("tab", { name: "Inicio", includeHidden: true })).toHaveCount(1);
  }
});

test("a list leads back to the tab that opened it, and Explorar still leads to the grid", async ({ app }) => {
  const grid = app.text("Crea tu siguiente categoría");
  await app.open("/profile-home", { as: accounts.complete });
  // The two texts are only labels. In the first round the list opens before the grid has been
  // shown, in the second after it, and the last step of the loop returns to the starting tab.
  for (const _round of ["before the grid was ever open", "after"]) {
    await app.button("Mis Playlists").click();
    await app.expectPath("/categories/filter");
    await app.button("Volver").click();
    await app.expectPath("/profile-home");
    await app.tab("Explorar").click();
    await expect(grid).toBeVisible();
    await app.tab("Perfil").click();
  }
});

test("what a notification opens over the full-screen player stands upright", async ({ app, page }) => {
  // Takes the latest lock. Before the first event it is undefined, and poll goes on waiting.
  const lock = () => app.events("orientation").at(-1)?.lock;
  await app.open("/video-fullscreen");
  await expect.poll(lock).toBe("landscape");
  await app.tapNotification({ screen: "Leaderboard" });
  await expect.poll(lock).toBe("portrait");
  await page.goBack();
  await expect.poll(lock).toBe("landscape");
});

test("a link with the id of another kind of item makes no progress record for it", async ({ app, cloud }) => {
  await app.open(`/talk/${ids.diploma.open}`, { as: accounts.empty });
  await expect(app.text("Este contenido ya no está disponible.")).toBeVisible();
  await app.openOver(`/dx/${ids.diploma.open}`);
  await expect(app.text("No se pudo cargar el caso clínico.")).toBeVisible();
  // A valid talk serves as the counterpart: its record shows that progress does get stored. The
  // match asks for exactly one record, so the two wrong links must have left none.
  await app.openOver(`/talk/${ids.talk.plain}`);
  const records = () => cloud.records("ViewedProduct", { userId: accounts.empty.email });
  await expect.poll(records).toMatchObject([{ productID: ids.talk.plain }]);
});

test("a link that names an address fetches nothing from it", async ({ app, page }) => {
  const asked: string[] = [];
  // Listens before the page opens, so that even the first request is noticed.
  page.on("request", (request) => new URL(request.url()).host === "elsewhere.example" && asked.push(request.url()));
  await app.open("/lesson-pdf?title=Aviso&url=https://elsewhere.example/a.pdf", { as: accounts.complete });
  // The offer to retry shows that loading has ended, so an empty list is not just a matter of
  // looking too soon.
  await expect(app.button("Reintentar")).toBeVisible();
  expect(asked).toEqual([]);
});
