/*
 * Follows podcasts, flashcards, infographics and read-aloud answers from the button that orders
 * them to the viewer that plays or shows them. Most tests begin with openStudio(), which opens the
 * full notebook on one tab of Studio and waits for a ready source. cloud.hold() stops a job midway
 * so that its progress can be seen, and cloud.vary() gives it another outcome. What is made or
 * deleted is then looked for in the list, in the cloud's files, after a reload or on a second
 * device.
 */
import { expect } from "@playwright/test";
import { accounts } from "../local-cloud/samples/accounts";
import { ids } from "../local-cloud/samples/ids";
import type { App } from "./support/App";
import { test } from "./support/fixtures";
import { answerDialog, longPress, openNotebook, tickBox, withoutWaves } from "./support/notebooks";
import { videoOf } from "./support/video";

/**
 * The cloud keeps the lists of this account's full notebook under this prefix, as flashcards.json
 * and infographics.json.
 */
const FOLDER = `public/talyx/${accounts.complete.email}/${ids.notebook.full}`;
const NEW_PODCAST = /^Podcast \d+\/\d+\/\d+$/;
const NEW_INFOGRAPHIC = /^Lo esencial: /;

/**
 * Exact, because a name such as 5 would otherwise also match a longer one that contains it, such
 * as 15.
 */
const choice = (app: App, name: string) => app.page.getByRole("radio", { name, exact: true });
const sheet = (app: App) => app.page.getByRole("dialog");
const pills = (app: App) => sheet(app).getByRole("tab");
/**
 * The line of the transcript being spoken is the one marked as current, so this locator moves
 * along with the playback.
 */
const spoken = (app: App) => sheet(app).locator("[role=listitem][aria-current=true]");
/**
 * In seconds, as the jump of 15 below shows.
 */
const position = async (app: App) =>
  Number(await app.page.getByRole("slider", { name: "Posición" }).getAttribute("aria-valuenow"));

async function openStudio(app: App, tab = "Podcasts") {
  await withoutWaves(app);
  await openNotebook(app, "full");
  await app.tab("Studio").click();
  await app.tab(tab).click();
  // Generating needs a ready source, so callers may press the button only once this is shown.
  await expect(app.text("1 fuente lista para generar")).toBeVisible();
}

async function switchNotebook(app: App, from: string, to: string) {
  // The button carries the name of the notebook now open, so a wrong from finds nothing. It ends
  // in Studio, where the callers go on.
  await app.button(`${from}, cambiar espacio`).click();
  await app.button(to).click();
  await app.tab("Studio").click();
}

test("a podcast is recorded while the user is elsewhere, and plays as one programme", async ({ app, cloud, page }) => {
  await openStudio(app);
  // Flips the tick and comes back to Studio: the first call leaves no source and disables the
  // button, the second restores it.
  const tickSource = async () => {
    await app.tab("Fuentes").click();
    await tickBox(app, "apendicitis-aguda.pdf").click();
    await app.tab("Studio").click();
  };
  await tickSource();
  await expect(app.text("Selecciona al menos una fuente lista en Fuentes para activar Studio")).toBeVisible();
  await expect(app.button("Generar podcast")).toBeDisabled();
  await tickSource();

  // Set before the button is pressed, so the job is sure to stop midway. That leaves time to
  // change panes and find the same 3 of 6 segments on return.
  const recording = await cloud.hold("podcast", { afterPieces: 5 });
  await app.button("Generar podcast").click();
  await expect(app.text("Escribiendo el guion de tu podcast...")).toBeVisible();
  await expect(app.text("3 de 6 segmentos")).toBeVisible();
  await app.tab("Chat").click();
  await app.tab("Studio").click();
  await expect(app.text("3 de 6 segmentos")).toBeVisible();
  await expect(app.button("Generando podcast...")).toBeDisabled();
  await recording.lift();

  await app.button(NEW_PODCAST).click();
  // Nothing has pressed play: opening the podcast starts it.
  await expect.poll(() => position(app)).toBeGreaterThan(0);
  expect(await page.evaluate(() => navigator.mediaSession.metadata?.artist)).toBe("OzmiIA");
  await app.button("Pausar").click();
  // Playback is paused, so only the choice of the fourth part can have moved the current line and
  // scrolled the list to it.
  await pills(app).nth(3).click();
  await expect(pills(app).nth(3)).toHaveAttribute("aria-selected", "true");
  await expect(spoken(app)).toContainText("La escala de Alvarado");
  await expect
    .poll(() =>
      sheet(app)
        .getByRole("list")
        .evaluate((list) => list.scrollTop),
    )
    .toBeGreaterThan(0);
  // Read while paused, so that the difference is exactly 15: from 40 the button leads to 25. It
  // holds only if the part begins at 15 seconds or later.
  const paused = await position(app);
  await app.button("Retroceder 15 segundos").click();
  await expect.poll(() => position(app)).toBe(paused - 15);
  await app.button("Velocidad 1x").click();
  await expect(app.button("Velocidad 1.25x")).toBeVisible();
  // A change of speed must not set a paused podcast going.
  await expect(app.button("Reproducir")).toBeVisible();

  await app.button("Cerrar").click();
  // Closing the player also clears what the system shows about the playing media.
  await expect.poll(() => page.evaluate(() => navigator.mediaSession.metadata)).toBeNull();
});

test("a podcast falls silent for the video that a notification opens over it", async ({ app, page }) => {
  await openStudio(app);
  await app.button("Apendicitis aguda").click();
  await expect.poll(() => position(app)).toBeGreaterThan(0);
  await app.tapNotification({ screen: "Talk", screenParams: { itemId: ids.talk.plain } });
  await videoOf(app).playFrom(0);
  await expect.poll(videoOf(app).position).toBeGreaterThan(0.2);
  await page.goBack();
  // Back in the podcast the button offers to play, so it was stopped and did not go on under the
  // video.
  await expect(app.button("Reproducir")).toBeVisible();
});

test("a failed podcast is reported, and a silent segment takes no time", async ({ app, cloud }) => {
  await openStudio(app);
  // Fails one request only, so the next order is not met by this error.
  await cloud.vary("podcast", "error-at-start", { times: 1 });
  await app.button("Generar podcast").click();
  await expect(app.toast("No fue posible grabar las voces del podcast.")).toBeVisible();

  await cloud.vary("podcast", "one-silent");
  await app.button("Generar podcast").click();
  await app.button("Notificación: Podcast listo 🎙️").click();
  await app.button("Pausar").click();
  // The second part must not begin at 0:00, and choosing it must mark its own line, which shows
  // that the times still match the words although one segment is silent.
  await expect(pills(app).nth(1)).not.toContainText("0:00");
  await pills(app).nth(1).click();
  await expect(spoken(app)).toContainText("Y si la historia no es tan clara");
});

test("flashcards are made to order, studied from their notification and deleted for good", async ({ app, cloud }) => {
  // The list says Exigente for the level that the form and the viewer call Avanzado.
  const newSet = app.button("Set de 5 flashcards, Exigente, Hoy");
  await openStudio(app, "Flashcards");
  await app.button("Generar flashcards").click();
  await choice(app, "5").click();
  await choice(app, "Avanzado").click();
  // Held before the order goes out, or the set might be ready before the progress texts are seen.
  const writing = await cloud.hold("flashcards");
  await app.button("Generar 5 flashcards").click();
  await expect(app.text("COMPOSING · FLASHCARDS")).toBeVisible();
  await expect(app.text("Identificando conceptos clave")).toBeVisible();
  await writing.lift();

  await app.button("Notificación: Flashcards listas 🃏").click();
  await expect(app.text("1 / 5 · Avanzado")).toBeVisible();
  await expect(app.button("Tarjeta anterior")).toBeDisabled();
  await app.button(/^Pregunta: /).click();
  await expect(app.button(/^Respuesta: /)).toBeVisible();
  await app.button("Tarjeta siguiente").click();
  await expect(app.text("2 / 5 · Avanzado")).toBeVisible();
  // The card before was left on its answer, yet the next one must come up with its question.
  await expect(app.button(/^Pregunta: .*alarmarte/)).toBeVisible();
  await app.button("Cerrar").click();

  const inCloud = async () => JSON.parse(String((await cloud.object(`${FOLDER}/flashcards.json`))?.bytes));
  // The new set joins three others, which makes 4 in the cloud's file; after the deletion it is
  // back to 3.
  await expect.poll(inCloud).toHaveLength(4);
  await expect(newSet).toContainText("05");
  await longPress(app, newSet, app.dialog("Eliminar set de flashcards"));
  await answerDialog(app, "Eliminar set de flashcards", "Eliminar");
  await expect.poll(inCloud).toHaveLength(3);

  // A fresh start reads the stored sets again, so a set deleted only on the screen would reappear
  // here.
  await app.reload();
  await app.tab("Studio").click();
  await app.tab("Flashcards").click();
  await expect(app.button(/^Set de /)).toHaveCount(3);
  await expect(newSet).toBeHidden();
});

test("an infographic is zoomed and saved, and another device fetches the media", async ({
  app,
  cloud,
  page,
  anotherDevice,
}) => {
  await openStudio(app, "Infografías");
  await app.button("Generar infografía").click();
  await choice(app, "9:16 Vertical").click();
  await choice(app, "Azul").click();
  // Looked for inside the sheet, because the button that opened it has the same name.
  await sheet(app).getByRole("button", { name: "Generar infografía" }).click();
  await app.button("Descartar aviso").click();
  await app.button(NEW_INFOGRAPHIC).click();
  await app.expectPath("/talyx-infographic-viewer");
  // The choices Azul and 9:16 Vertical must reach the service as blue and 9:16. The pattern also
  // fixes their order in the request.
  expect(JSON.stringify(await cloud.requests("infographic"))).toMatch(/"colorScheme":"blue".*"aspectRatio":"9:16"/);

  const picture = (device: App) => device.page.getByRole("img", { name: NEW_INFOGRAPHIC });
  const width = async () => (await picture(app).boundingBox())?.width;
  // 390 is the width at rest. More than 900 after the double click means an enlargement of over
  // 2.3 times.
  await expect.poll(width).toBe(390);
  await page.mouse.dblclick(195, 420);
  await expect.poll(width).toBeGreaterThan(900);
  // A single click hides the buttons and the next brings them back, so Guardar can be pressed
  // afterwards.
  await page.mouse.click(195, 420);
  await expect(app.button("Guardar")).toBeHidden();
  await page.mouse.click(195, 420);
  // The wait begins before the click and is awaited after it; begun later, it could miss the
  // download.
  const download = page.waitForEvent("download");
  await app.button("Guardar").click();
  expect((await download).suggestedFilename()).toMatch(/^infographic_.+\.png$/);
  await answerDialog(app, "Guardada", "OK");

  const keys = async () => String((await cloud.object(`${FOLDER}/infographics.json`))?.bytes).match(/"imageS3Key":"/g);
  // Counts the entries that name a stored picture. The second device starts only when all three
  // are in the cloud's file, as it can learn of them from nowhere else.
  await expect.poll(keys).toHaveLength(3);
  const other = await anotherDevice();
  await openStudio(other, "Infografías");
  // The height in pixels of the picture itself, so it has been fetched and decoded on the device
  // that did not make it.
  await expect(other.button(NEW_INFOGRAPHIC).locator("img")).toHaveJSProperty("naturalHeight", 2048);
  await other.button(NEW_INFOGRAPHIC).click();
  await expect(picture(other)).toBeVisible();
  // Pulling the picture 300 px down closes the viewer, and the tab behind it can then be clicked.
  await other.page.mouse.move(195, 200);
  await other.page.mouse.down();
  await other.page.mouse.move(195, 500, { steps: 6 });
  await other.page.mouse.up();
  await other.tab("Podcasts").click();
  await other.button("Apendicitis aguda").click();
  await expect.poll(() => position(other)).toBeGreaterThan(0);
});

test("a job ends in its own notebook and opens from another, and an item without a picture can be deleted", async ({
  app,
  cloud,
}) => {
  await openStudio(app);
  const recording = await cloud.hold("podcast");
  await app.button("Generar podcast").click();
  await switchNotebook(app, "Urgencias", "Farmacología");
  // The running job belongs to Urgencias, so Farmacología offers the button as if nothing were
  // under way.
  await expect(app.button("Generar podcast")).toBeVisible();
  await recording.lift();
  // The notification opens the podcast from the other notebook, but the list here stays empty and
  // the new item appears only in its own.
  await app.button("Notificación: Podcast listo 🎙️").click();
  await expect.poll(() => position(app)).toBeGreaterThan(0);
  await app.button("Cerrar").click();
  await expect(app.text("Sin podcasts")).toBeVisible();
  await switchNotebook(app, "Farmacología", "Urgencias");
  await expect(app.button(NEW_PODCAST)).toBeVisible();

  await cloud.vary("infographic", "no-image");
  await app.tab("Infografías").click();
  await app.button("Generar infografía").click();
  await sheet(app).getByRole("button", { name: "Generar infografía" }).click();
  await expect(app.toast("No pudimos generar la infografía.")).toBeVisible();
  // The failed job still leaves an entry, marked as having no picture, and that entry must be
  // possible to delete like the others.
  await expect(app.button(NEW_INFOGRAPHIC)).toContainText("Sin imagen");
  await longPress(app, app.button(NEW_INFOGRAPHIC), app.dialog("Eliminar infografía"));
  await answerDialog(app, "Eliminar infografía", "Eliminar");
  await expect(app.button(NEW_INFOGRAPHIC)).toBeHidden();
});

test("an answer is read aloud to its end, and can be heard again", async ({ app }) => {
  await withoutWaves(app);
  await openNotebook(app, "full");
  await app.button("Escuchar").click();
  await expect(app.text("Respuesta de OzmiIA")).toBeVisible();
  await expect(app.text("1/1")).toBeVisible();
  await expect(app.button("Pista siguiente")).toBeDisabled();
  await expect.poll(() => position(app)).toBeGreaterThan(2);
  // The click waits for this button, which replaces Pausar once the playback has stopped, so it
  // also waits for the end of the answer.
  await app.button("Reproducir").click();
  await expect(app.button("Pausar")).toBeVisible();
});

test("a viewer opened by a link that leads nowhere says so and can be left", async ({ app }) => {
  // Each address lacks usable content: an audio file from outside gives an empty list, 0/0, and
  // the others have no id or one that matches nothing.
  const links = {
    "/talyx-audio?uri=https://example.com/a.mp3": "0/0",
    "/talyx-podcast": "Sin audio disponible",
    "/talyx-flashcards?id=nada": "No hay flashcards en este set.",
    "/talyx-infographic?id=..": "Imagen no disponible",
  };
  for (const [address, notice] of Object.entries(links)) {
    await app.open(address);
    await expect(app.text(notice)).toBeVisible();
    // Each viewer is opened directly, with no screen of the app beneath it, so closing has to lead
    // to the tabs.
    await app.button("Cerrar").click();
    await expect(app.tab("Inicio")).toBeVisible();
  }
});
