import { expect } from "@playwright/test";
import type { CloudControls } from "../local-cloud/controls/client";
import { accounts } from "../local-cloud/samples/accounts";
import { ids, lessonId } from "../local-cloud/samples/ids";
import type { App } from "./support/App";
import { test } from "./support/fixtures";
import { signInThroughForm } from "./support/signIn";

const REFUSED = { status: 400 };

const entries = (app: App) => app.button(/, (Plática Médica|Sesión Académica|Curso|Cirugía|Quiz|Lección|Artículo)$/);
const labelsOf = (app: App) => entries(app).evaluateAll((rows) => rows.map((row) => row.ariaLabel));
const notes = (app: App) => app.page.getByRole("group", { name: "Notas" }).getByRole("radio");

/** The record of the note at a place in the list, whose order is the backend's own. */
async function noteAt(cloud: CloudControls, place: number) {
  const query = `{ getUser(mail: "${accounts.complete.email}") { notes { items { id } } } }`;
  const [id] = JSON.stringify(await cloud.graphql(query))
    .matchAll(/nota-\d+/g)
    .drop(place);
  return Object(await cloud.record("UserNotes", String(id)));
}

test("a guest opens a playlist by its address, a private one too, and signs in to open an entry", async ({
  app,
  cloud,
}) => {
  await app.open(`/playlist/${ids.playlist.odd}`);
  await expect(app.button("Contenido no disponible, Plática Médica")).toBeDisabled();
  await expect(app.button("Contenido no disponible, Contenido")).toBeDisabled();

  await app.open(`/playlist/${ids.playlist.private}`);
  await expect(app.text("Pendientes por ver")).toBeVisible();
  await app
    .button(/, Cirugía$/)
    .first()
    .click();
  await signInThroughForm(app, accounts.second);
  await app.expectPath(`/playlist/${ids.playlist.private}`);
  await app
    .button(/, Cirugía$/)
    .first()
    .click();
  await expect(app.page).toHaveURL(/\/qx\/./);
  await app.button("Volver").click();
  await expect(app.text("Pendientes por ver")).toBeVisible();
  await expect(app.button(/^(Editar playlist|Eliminar playlist|Agregar a esta playlist)$/)).toHaveCount(0);

  // A lesson is found again after an earlier one of its course has gone.
  const [entry] = await cloud.records("PlaylistProduct", { playlistID: ids.playlist.allKinds, productType: "Lesson" });
  await cloud.updateRecord("PlaylistProduct", String(entry?.id), { productID: lessonId(ids.course.flat, 3) });
  await cloud.deleteRecord("Lesson", lessonId(ids.course.flat, 1));
  await app.open(`/playlist/${ids.playlist.allKinds}`);
  await expect(entries(app)).toHaveCount(7);
  await app.button(/, Lección$/).click();
  await expect(app.page.getByRole("heading", { name: "02. Isquemia e infarto" })).toBeVisible();
});

test("a guest's new playlist waits for the sign-in that it is saved with", async ({ app, cloud }) => {
  await app.open("/playlist-form");
  await app.field("Nombre de la playlist").fill("Guardia");
  await app.button("Guardar").click();
  await signInThroughForm(app, accounts.empty);
  await expect(app.field("Nombre de la playlist")).toHaveValue("Guardia");
  await app.button("Guardar").click();
  await expect
    .poll(() => cloud.records("Playlist", { userId: accounts.empty.email }))
    .toMatchObject([{ title: "Guardia" }]);
});

test("a playlist is made from a talk, filled, put in order and deleted", async ({ app, cloud, page }) => {
  const own = () => cloud.records("Playlist", { userId: accounts.empty.email });
  await cloud.delayIndexes(1500);
  await app.open(`/talk/${ids.talk.quiet}`, { as: accounts.empty });
  await app.button("Menú de playlist").click();
  await app.button("Nueva playlist").click();
  await app.button("Guardar").click();
  await expect(app.text("Campo requerido")).toBeVisible();
  await app.field("Nombre de la playlist").fill("Repaso");
  const chooser = page.waitForEvent("filechooser");
  await app.button("Seleccionar imagen").click();
  await (await chooser).setFiles("assets/images/icons/vorla.png");
  await expect(app.button("Quitar imagen")).toBeVisible();

  await cloud.fail("createPlaylist", { ...REFUSED, times: 1 });
  await app.button("Guardar").click();
  await app.dialog("Error").filter({ hasText: "Error al crear la playlist" }).getByRole("button").click();
  await cloud.fail("playlistByUser", { ...REFUSED, times: 1 });
  await app.button("Guardar").dblclick();
  await app.text("No pudimos cargar tus playlists.").click();
  await expect(app.button("Repaso")).toBeVisible();
  const [{ id } = {}, ...duplicates] = await own();
  expect(duplicates).toEqual([]);

  await app.open(`/playlist/${id}`);
  const cover = page.locator('img[src*="/cloud/"]').first();
  await expect.poll(() => cover.evaluate((image: HTMLImageElement) => image.naturalWidth)).toBe(1024);
  await app.button("Agregar a esta playlist").click();
  await app.button("Add to playlist").nth(0).click();
  await app.button("Add to playlist").nth(1).click();
  await expect.poll(() => cloud.records("PlaylistProduct", { playlistID: id })).toHaveLength(3);
  await page.goBack();
  await expect(entries(app)).toHaveCount(3);
  const [first, second, last] = await labelsOf(app);

  await app.button("Editar playlist").click();
  const titleOf = (label?: string | null) => label?.replace(/, [^,]+$/, "");
  const handle = (label?: string | null) => page.getByRole("img", { name: `Mover ${titleOf(label)}` });
  // The list ignores a drag that begins before it has measured its rows, which nothing in the page tells.
  await expect(async () => {
    await page.mouse.up();
    await handle(last).hover();
    await page.mouse.down();
    const { x = 0, y = 0 } = (await handle(first).boundingBox()) ?? {};
    for (const below of [20, 0]) await page.mouse.move(x + 24, y + below, { steps: 8 });
    const top = async (label?: string | null) => (await handle(label).boundingBox())?.y ?? Number.NaN;
    await expect.poll(async () => (await top(first)) - (await top(last)), { timeout: 3000 }).toBeGreaterThan(40);
  }).toPass();
  await page.mouse.up();
  await app.button(`Quitar ${titleOf(second)}`).click();
  await app.button("Privada").click();
  await app.button("Guardar").click();
  await expect.poll(() => labelsOf(app)).toEqual([last, first]);
  expect(await own()).toMatchObject([{ status: 1, thumbnail_img: { key: `playlist/${id}/thumbnail_img.webp` } }]);

  await app.button("Eliminar playlist").click();
  await app.dialog("¿Quieres eliminar esta playlist?").getByRole("button", { name: "Eliminar" }).click();
  await app.expectPath("/");
  expect(await own()).toEqual([]);
});

test("the editor opens a playlist with a percent sign, and refuses another user's", async ({
  app,
  cloud,
  anotherDevice,
}) => {
  await cloud.updateRecord("Playlist", ids.playlist.allKinds, { title: "Repaso %22rápido%22" });
  await app.open(`/playlist/${ids.playlist.allKinds}`, { as: accounts.complete });
  await app.button("Editar playlist").click();
  await app.expectPath("/playlist-form");
  await expect(app.field("Nombre de la playlist")).toHaveValue("Repaso %22rápido%22");

  const stranger = await anotherDevice();
  await stranger.open("/downloads", { as: accounts.second });
  await stranger.openOver(`/playlist-form${new URL(app.page.url()).search}`);
  await expect(stranger.dialog("Error")).toContainText("Error al actualizar la playlist");
  await stranger.expectPath("/downloads");
});

test("two devices edit one profile and one playlist, and neither undoes the other's work", async ({
  app,
  cloud,
  anotherDevice,
}) => {
  const other = await anotherDevice();
  const devices = [app, other];
  const { email } = accounts.complete;
  for (const device of devices) {
    await device.open("/profile-home", { as: accounts.complete });
    await device.button("Editar Perfil").click();
  }
  await app.field("Cuéntanos un poco sobre ti...").fill("Jefa de residentes.");
  await other.field("Institución actual").fill("Hospital del Sur");
  for (const device of devices) {
    await device.button("Guardar cambios").click();
    await device.expectPath("/profile-home");
  }
  expect(await cloud.record("User", email)).toMatchObject({
    about: "Jefa de residentes.",
    institute: "Hospital del Sur",
  });
  await app.button("Editar Perfil").click();
  await expect(app.field("Institución actual")).toHaveValue("Hospital del Sur");

  await cloud.delayIndexes(1500);
  for (const device of devices) {
    await device.open(`/playlist/${ids.playlist.allKinds}`);
    await device.button("Editar playlist").click();
  }
  await app.field("Nombre de la playlist").fill("Para la guardia");
  await app.button("Guardar").click();
  await expect(app.text("Para la guardia")).toBeVisible();
  await app.whileAway(async () => {
    await other
      .button(/^Quitar (?!imagen)/)
      .first()
      .click();
    await other.button("Guardar").click();
    await expect(other.text("Para la guardia")).toBeVisible();
  });
  for (const device of devices) await expect(entries(device)).toHaveCount(6);

  await cloud.deleteRecord("Playlist", ids.playlist.allKinds);
  await app.button("Editar playlist").click();
  await app.button("Cerrar").click();
  await expect(app.text("No pudimos cargar la playlist.")).toBeVisible();
});

test("my content pages the courses, and an edited note keeps its label and cards", async ({ app, cloud }) => {
  const { id: userNotesID } = await noteAt(cloud, 10);
  for (const { id } of (await cloud.records("FlashCard")).slice(0, 3)) {
    await cloud.putRecord("FlashCardNote", { flashCardID: id, userNotesID });
  }
  const enrolled = await cloud.records("UserCourse", { userCourseUserId: accounts.complete.email });
  await cloud.putRecord("UserCourse", { ...enrolled[0], id: "second enrolment in the same course" });
  await app.open("/profile-home", { as: accounts.complete });
  await app.button("Mis Contenidos").click();
  await app.scrollTo(app.button("Más cursos"));
  await cloud.fail("getUser", { ...REFUSED, times: 1, match: "courses" });
  await app.button("Más cursos").click();
  await expect(app.text("Error al obtener tus cursos.")).toBeVisible();
  await app.button("Cargar de nuevo").click();
  await expect(app.button(/^Curso /)).toHaveCount(enrolled.length);

  await notes(app).nth(10).click();
  await app.button("Abrir la nota").click();
  await app.field("Resumen").fill("Mi resumen nuevo");
  await app.button("Guardar nota").click();
  await expect(app.toast("¡Nota guardada!")).toBeVisible();
  await app.page.goBack();
  await notes(app).nth(8).click();
  await expect(app.text("No hay Flash Cards guardadas")).toBeVisible();
  await notes(app).nth(10).click();
  await expect(app.button("Abrir la nota")).toContainText("Mi resumen nuevo");
  await expect(app.text(/^(Plática médica|Cirugía|Curso): ./)).toBeVisible();
  await expect(app.button("Flashcard 1/3")).toBeVisible();
});

test("a note whose body cannot be read does not open blank, and a slow one yields to a later choice", async ({
  app,
  cloud,
}) => {
  const { key } = (await noteAt(cloud, 3)).note;
  await cloud.deleteObject(`public/${key}`);
  await app.open("/my-content", { as: accounts.complete });
  await app.scrollTo(notes(app));
  await notes(app).nth(3).click();
  await expect(app.button("Volver a leer la nota")).toBeVisible();
  await cloud.putObject(`public/${key}`, JSON.stringify({ title: "Recuperada" }));

  const slow = await cloud.hold("s3.get", { match: key });
  await app.button("Volver a leer la nota").click();
  await notes(app).nth(1).click();
  await slow.lift();
  await expect(notes(app).nth(3)).toHaveAccessibleName("Recuperada");
  await expect(app.button("Abrir la nota")).not.toContainText("Recuperada");
  await app.expectPath("/my-content");
});
