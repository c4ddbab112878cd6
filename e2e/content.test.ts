/*
 * Covers the content screens in a browser: videos, talks, sessions, articles, quizzes, comments
 * and downloads, as a guest, signed in and offline. The tests act through `app`, while `cloud`
 * fails, holds or changes the replies and shows what was stored. Several steps depend on their
 * order: a failure or hold is set before the screen that meets it is opened, and a download is
 * complete before the network goes. Where something has to be absent, a test often waits first for
 * a sign that the screen has settled, as the check would otherwise pass too soon.
 */
import { expect, type Locator, type WebSocketRoute } from "@playwright/test";
import { accounts } from "../local-cloud/samples/accounts";
import { CASES } from "../local-cloud/samples/catalog/cases";
import { ids } from "../local-cloud/samples/ids";
import type { App } from "./support/App";
import { optionsOf } from "./support/choices";
import { test } from "./support/fixtures";
import { signInThroughForm } from "./support/signIn";
import { videoOf } from "./support/video";

const SURGERY = "Colecistectomía laparoscópica";
const DOWNLOAD_FAILED = "No se pudo descargar el contenido en estos momentos , intentelo más tarde.";

const heading = (app: App, name: string | RegExp) => app.page.getByRole("heading", { name, exact: true });
/**
 * Resolved afresh at every use, so one handle still works after the article is left and opened
 * again. The visible filter passes over hidden frames with the same title.
 */
const articleBody = (app: App) => app.page.getByTitle("Contenido").filter({ visible: true }).contentFrame();

/**
 * Returns once the item is marked as downloaded, so a caller may cut the network right after it.
 */
async function download(app: App) {
  await app.button("Descargar").click();
  await expect(app.field("Descargado")).toBeVisible();
}

/** Drags with the mouse. The row follows at half the distance. */
async function swipeLeft(row: Locator, distance: number) {
  await row.hover({ position: { x: 330, y: 30 } });
  // Falls back to 0, 0 when the row has no box. With a row at x 20 and a distance of 140, the
  // pointer goes from 350 to 210 in 15 moves.
  const { x = 0, y = 0 } = (await row.boundingBox()) ?? {};
  const { mouse } = row.page();
  await mouse.down();
  await mouse.move(x + 330 - distance, y + 30, { steps: 15 });
  await mouse.up();
}

test.describe("detail screens", () => {
  test("a guest reads the page under the gate, and gets the interactive player on signing in", async ({
    app,
    cloud,
    page,
  }) => {
    const id = ids.surgery.interactive;
    await app.open(`/qx/${id}`);
    await expect(heading(app, "Apendicectomía laparoscópica")).toBeVisible();
    await expect(app.text("Regístrate gratis o inicia sesión")).toBeVisible();
    await expect(page.locator("video")).toHaveCount(0);

    await app.button("Ir a perfil").click();
    await signInThroughForm(app, accounts.empty);
    await app.expectPath(`/qx/${id}`);
    await expect(app.button(/^(Mostrar|Ocultar) controles$/)).toBeVisible();
    expect(app.events("orientation").at(-1)).toEqual({ lock: "landscape" });
    // One view: the look at the page as a guest is not booked on the account.
    expect(await cloud.records("ViewedProduct", { userId: accounts.empty.email })).toMatchObject([
      { productID: id, productType: "Surgery", views: 1 },
    ]);
  });

  test("a recommendation takes the place of the open item", async ({ app, cloud, page }) => {
    await app.open(`/talk/${ids.talk.plain}`);
    await expect(heading(app, "Sugerencias para ti:")).toBeVisible();
    // Waits for loading to end; before that, an empty list of requests would prove nothing.
    await expect(app.field("Cargando")).toHaveCount(0);
    expect(await cloud.requests("recommendations"), "a guest gets none for a talk").toEqual([]);

    await cloud.fail("recommendations");
    await cloud.updateRecord("Surgery", ids.surgery.plain, { likes: 9999 });
    await app.open("/categories/filter?type=talks", { as: accounts.complete });
    await page.getByRole("link", { name: /Insuficiencia cardiaca/ }).click();
    await app.expectPath(`/talk/${ids.talk.plain}`);
    // Without related items, the most liked stand in.
    await app.button(SURGERY).click();
    await expect(heading(app, SURGERY)).toBeVisible();
    // Back leads to the list and not to the talk, so the recommendation replaced the talk's
    // history entry instead of adding one.
    await app.button("Volver").click();
    await app.expectPath("/categories/filter");
    await expect(page.locator("video")).toHaveCount(0);
  });

  test("an academic session is liked, shared, listed and heard as audio", async ({ app, cloud }) => {
    const id = ids.webinar.plain;
    await app.open(`/webinar/${id}`, { as: accounts.second });
    // Counts the records of all users for this session, hence the comparison with the number at
    // the start.
    const likes = async () => (await cloud.records("UserProduct", { productID: id })).length;
    const before = await likes();
    await app.button(/^Me gusta/).click();
    await expect.poll(likes).toBe(before + 1);
    await app.reload();
    await app.button(/^Quitar me gusta/).click();
    await expect.poll(likes).toBe(before);

    await app.button("Compartir").click();
    await expect.poll(() => JSON.stringify(app.events("share"))).toContain(`/sesiones-academicas/${id}`);

    await app.tab("Audio").click();
    await expect(app.text("Modo audio")).toBeVisible();
    await expect.poll(() => app.events("orientation").at(-1)).toEqual({ lock: "portrait" });
    expect(app.analytics("audio_mode")).toEqual([{ name: "audio_mode", screen: "Webinar", purpose: id }]);

    const playlistID = ids.playlist.ofSecond;
    const title = String((await cloud.record("Playlist", playlistID))?.title);
    await app.button("Menú de playlist").click();
    await app.button(title).click();
    await expect(app.toast(`Contenido agregado a ${title}`)).toBeVisible();
    await app.button(title).click();
    await expect(app.toast("El contenido ya existe en la playlist seleccionada.")).toBeVisible();
    expect(await cloud.records("PlaylistProduct", { playlistID, productID: id })).toHaveLength(1);
  });

  test("an item that fails, is gone or has no video says so", async ({ app, cloud }) => {
    // The outage comes before the screen opens. After the retry the item loads, and its missing
    // video gives a different message from the failed request.
    const outage = await cloud.fail("getSurgery");
    await app.open(`/qx/${ids.surgery.noVideo}`, { as: accounts.empty });
    await expect(app.text("No se pudo cargar el contenido.")).toBeVisible();
    await outage.lift();
    await app.button("Reintentar").click();
    await expect(app.text("Este video no está disponible.")).toBeVisible();

    await app.open("/video-fullscreen");
    await expect(app.text("Este video no está disponible.")).toBeVisible();
    await app.button("Volver").click();
    await app.expectPath("/downloads");

    await app.open("/talk/no-existe");
    await expect(app.text("Este contenido ya no está disponible.")).toBeVisible();
    await app.button("Volver").click();
    await app.expectPath("/");
  });
});

test("the surgeries feed plays its demo in place, past its first frames", async ({ app }) => {
  await app.open("/qx");
  const card = heading(app, "Aprendizaje Interactivo").locator("../..");
  await app.scrollTo(card);
  const demo = card.locator("video");
  // At rest the demo stands at 1.6 seconds; going past 2 then shows that playback moved on from
  // there, and the path stays the same.
  await expect(demo).toHaveJSProperty("currentTime", 1.6);
  await card.getByRole("button", { name: "Reproducir video" }).click();
  await expect.poll(() => demo.evaluate((video: HTMLVideoElement) => video.currentTime)).toBeGreaterThan(2);
  await app.expectPath("/qx");
});

test("two devices see each comment written, edited and deleted, once", async ({ app, anotherDevice, cloud }) => {
  const reader = await anotherDevice();
  const connections: WebSocketRoute[] = [];
  // Must be set before the reader opens a page, as a socket opened earlier is not routed. Messages
  // still pass through to the server; the routes are kept so that one can be closed later.
  await reader.page.routeWebSocket(/realtime/, (connection) => {
    connection.connectToServer();
    connections.push(connection);
  });
  const openThread = async (device: App, as: { email: string }) => {
    await device.open(`/talk/${ids.talk.plain}`, { as });
    await device.button("56 comentarios").click();
    await expect(device.text("Sofía").first()).toBeVisible();
  };
  await openThread(reader, accounts.second);
  // Fails once, and after the reader has loaded its thread, so the failure falls to the other
  // device.
  await cloud.fail("commentsByStatusCreatedAt", { status: 400, times: 1 });
  // Not awaited yet: the thread appears after the retry that is clicked next, so awaiting here
  // would wait until the timeout.
  const opening = openThread(app, accounts.complete);
  await app.button("Reintentar").click();
  await opening;
  // The writer could show a comment twice, from its own write and from the live update; the count
  // has to be exact on both devices. Counting div elements leaves out the same words in other
  // kinds of elements.
  const expectOnBoth = (text: string, count: number) =>
    Promise.all(
      [app, reader].map((device) => expect(device.text(text).and(device.page.locator("div"))).toHaveCount(count)),
    );

  const refusal = await cloud.fail("createComment");
  await app.field("Comentario").fill("¿Y en diálisis?");
  await app.button("Comentar").click();
  // Waits until the refused request has gone out, since the field holds the text before that
  // anyway. The draft has to survive for the second attempt.
  await expect.poll(() => cloud.requests("createComment")).toHaveLength(1);
  await expect(app.field("Comentario")).toHaveValue("¿Y en diálisis?");
  await refusal.lift();
  await app.button("Comentar").click();
  await expectOnBoth("¿Y en diálisis?", 1);
  await expect(reader.button("Editar")).toHaveCount(0);

  await app.button("Editar").click();
  await app.field("Editar comentario").fill("¿Y en hemodiálisis?");
  await app.button("Actualizar").click();
  await expectOnBoth("¿Y en hemodiálisis?", 1);
  await expectOnBoth("¿Y en diálisis?", 0);

  // What is written while a connection is lost is never delivered to it.
  await connections[0]?.close();
  // Written right after the reader's first socket was closed, so the reader has to catch up by
  // itself, with no action on its page.
  await app.field("Comentario").fill("¿Y en trasplante?");
  await app.button("Comentar").click();
  await expectOnBoth("¿Y en trasplante?", 1);

  // The writer has two comments here. The last button belongs to the older one, as the check below
  // shows, so newer comments stand first.
  await app.button("Eliminar").last().click();
  await app.dialog("Borrar comentario").getByRole("button", { name: "Borrar" }).click();
  await expectOnBoth("¿Y en hemodiálisis?", 0);

  // By key, since the button moves for as long as the list is still drawing the rows above it.
  await reader.button("Ver más").press("Enter");
  await expect(reader.button("Ver más")).toHaveCount(0);
  await reader.scrollTo(reader.text("Usuario Ozmi"), 720);
});

test.describe("articles", () => {
  test("one is translated on opening, turns light, and reads the same from the device", async ({
    app,
    cloud,
    page,
  }) => {
    await app.open(`/article/${ids.article.untranslated}`, { as: accounts.empty });
    const body = articleBody(app);
    await expect(body.getByText("Descargo de responsabilidad:")).toBeVisible();
    const text = await body.locator("#new_div").innerText();
    expect(text).toContain("Cuadro clínico");

    await app.button("Tema claro").click();
    await expect(body.locator("body")).toHaveCSS("background-color", "rgb(255, 255, 255)");
    await body.getByRole("link", { name: "biblioteca de Ozmi" }).click();
    await expect.poll(() => app.events("open-link")).toMatchObject([{ where: "in-app" }]);
    await page.bringToFront();
    await expect(body.getByText("Descargo de responsabilidad:")).toBeVisible();

    await download(app);
    await app.button("Volver").click();
    await app.setOffline(true);
    await app.tab("Guardado").click();
    await app.button(/^Neumonía/).click();
    // Compares rendered text, as innerText gave it above; textContent could differ in line breaks
    // and spacing.
    await expect(body.locator("#new_div")).toHaveText(text, { useInnerText: true });
    await expect(app.button(/comentarios?$/)).toHaveCount(0);
    await app.button("Ir a mis descargas").click();
    await app.expectPath("/downloads");
    await expect(heading(app, "Artículos")).toBeVisible();

    // A network can also be there and answer nothing.
    await cloud.hold("getArticle");
    await app.setOffline(false);
    await app.button(/^Neumonía/).click();
    // The hold on getArticle is not lifted, so this text can come from the device alone.
    await expect(body.locator("#new_div")).toHaveText(text, { useInnerText: true });
  });

  test("a guest reads each kind of stored body", async ({ app, cloud }) => {
    // A date without a time is parsed by JavaScript as midnight UTC; shown in local time west of
    // Greenwich, it would become the 4th.
    await cloud.updateRecord("Article", ids.article.inline, { date: "2021-03-05" });
    await app.open(`/article/${ids.article.inline}`);
    await expect(app.text("05 de Marzo de 2021")).toBeVisible();
    await expect(articleBody(app).getByText("punto de McBurney")).toBeVisible();
    expect(app.events("open-link"), "the embedded video is no tapped link").toEqual([]);

    // The number is how many disclaimers the body must show: none for the stored article, one for
    // the translated one.
    for (const [id, disclaimers] of [
      [ids.article.stored, 0],
      [ids.article.translated, 1],
    ] as const) {
      await app.open(`/article/${id}`);
      await expect(articleBody(app).getByRole("heading", { name: "Tratamiento" })).toBeVisible();
      await expect(articleBody(app).getByText("Descargo de responsabilidad:")).toHaveCount(disclaimers);
    }
    expect(await cloud.requests("/translateHtmlContent")).toEqual([]);
  });

  test("a failed conversion is shown but not downloaded", async ({ app }) => {
    await app.open(`/article/${ids.article.unconvertible}`, { as: accounts.empty });
    await expect(articleBody(app).getByText("No se pudo cargar el artículo correctamente")).toBeVisible();
    await app.button("Descargar").click();
    await expect(app.dialog(DOWNLOAD_FAILED)).toBeVisible();
    await app.open("/downloads");
    await expect(heading(app, "Sin descargas aún")).toBeVisible();
  });
});

test.describe("clinical cases", () => {
  const progressOf = { userId: accounts.empty.email, productType: "Quiz" };
  const { right, wrong } = optionsOf(CASES.abdomen);

  // Five cases: the first and last are answered right, the second and fourth wrong, the third is
  // skipped, which gives 2 of 5. On the second case the right option is tapped after a wrong one
  // and changes neither score nor haptics, so four signals remain. Each double click must move on
  // by one case, or the steps to the last case would not add up.
  test("each case counts by its first answer, and the end finishes the quiz", async ({ app, cloud, page }) => {
    await app.open(`/dx/${ids.quiz.fiveCases}`, { as: accounts.empty });
    await app.button(right).click();
    await expect(app.text(/^Explicación: /)).toBeVisible();
    await app.button("Ver video del caso").click();
    await expect(page.getByTitle("Video del caso")).toBeVisible();
    await app.button("Cerrar video").click();
    await app.button("Siguiente Pregunta").dblclick();

    await app.button(wrong).first().click();
    await app.button("Pregunta anterior").click();
    await expect(app.button(/, correcta, tu respuesta$/)).toBeVisible();
    await app.button("Pregunta siguiente").click();
    await app.button(/, correcta$/).click();
    await app.button("Siguiente Pregunta").dblclick();

    await app.button("Pregunta siguiente").click();
    await app.button(wrong).first().click();
    await app.button("Siguiente Pregunta").dblclick();
    await app.button(right).click();
    await app.button("Terminar Quiz").click();

    await expect(heading(app, "¡Sigue así, Tomás!")).toBeVisible();
    await expect(app.text("2 de 5")).toBeVisible();
    expect(app.events("haptic").map(({ kind }) => kind)).toEqual(["success", "error", "error", "success"]);
    await expect.poll(() => cloud.records("ViewedProduct", progressOf)).toMatchObject([{ finished: true }]);
  });

  test("a quiz without cases is not passed", async ({ app, cloud }) => {
    await app.open(`/dx/${ids.quiz.noCases}`, { as: accounts.empty });
    await expect(heading(app, "¡Sigue estudiando, Tomás!")).toBeVisible();
    await app.button("Regresar a Inicio").click();
    await app.expectPath("/");
    expect(await cloud.records("ViewedProduct", progressOf)).toMatchObject([{ finished: false }]);
  });

  test("a quiz that was opened offline is finished once the network is back", async ({ app, cloud }) => {
    await app.open(`/dx/${ids.quiz.fiveCases}`, { as: accounts.empty });
    await download(app);
    await app.open("/downloads");
    await app.setOffline(true);
    await app.button("Abdomen agudo").click();
    await app.button(right).click();
    await app.setOffline(false);
    // The first case is answered, so four steps lead to the fifth; the ones between stay
    // unanswered and the quiz can still be finished.
    for (let left = 4; left > 0; left--) await app.button("Pregunta siguiente").click();
    await app.button(right).click();
    await app.button("Terminar Quiz").click();
    await expect.poll(() => cloud.records("ViewedProduct", progressOf)).toMatchObject([{ finished: true }]);
  });

  test("a downloaded quiz needs a sign-in, unless nothing can tell of one", async ({ app, cloud }) => {
    await app.open(`/dx/${ids.quiz.fiveCases}`, { as: accounts.empty });
    await download(app);
    // With all requests failing, the app cannot learn whether there is a sign-in, and the
    // downloaded quiz opens without the gate.
    const outage = await cloud.fail("*");
    await app.open("/downloads");
    await app.button("Abdomen agudo").click();
    await app.button(right).click();

    // The sign-in that is then read, and its records, do not take the case away from who is at it.
    const held = await cloud.hold("viewedProductByUser");
    // Cleared while the outage still lasts, so the poll below sees requests made from here on.
    await cloud.clearRequests();
    await outage.lift();
    await expect.poll(() => cloud.requests("viewedProductByUser")).not.toHaveLength(0);
    await expect(app.text(/^Explicación: /)).toBeVisible();
    await app.open("/downloads");
    await app.button("Abdomen agudo").click();
    // Sooner than the request is given up.
    await expect(app.button(right)).toBeVisible({ timeout: 20_000 });
    await held.lift();

    await cloud.fail("getQuiz");
    await app.open("/downloads", {});
    await app.button("Abdomen agudo").click();
    await expect(app.text("Regístrate gratis o inicia sesión")).toBeVisible();
    // Going offline takes the gate away from the page that is already open; the video button stays
    // absent without a network.
    await app.setOffline(true);
    await app.button(right).click();
    await expect(app.button("Siguiente Pregunta")).toBeVisible();
    await expect(app.button("Ver video del caso")).toHaveCount(0);
  });
});

test.describe("downloads", () => {
  test("a surgery outlasts a restart, plays offline and is swiped away", async ({ app, page }) => {
    await app.open(`/qx/${ids.surgery.plain}`, { as: accounts.empty });
    await download(app);
    // The listener is set before the page opens so the event is not missed. The canvas code must
    // arrive before the network goes, or the canvas checked at the end could not be drawn.
    const wavesFetched = page.waitForEvent("requestfinished", (request) => request.url().includes("WavesCanvas"));
    await app.open("/downloads");
    await wavesFetched;
    await app.setOffline(true);

    await app.button(SURGERY).click();
    await videoOf(app).playFrom(0);
    await expect.poll(videoOf(app).position).toBeGreaterThan(0.2);
    expect(app.events("orientation").at(-1)).toEqual({ lock: "landscape" });
    await app.button("Volver").click();
    await app.expectPath("/downloads");
    expect(app.events("orientation").at(-1)).toEqual({ lock: "portrait" });

    // The system's back button restores portrait too.
    await app.button(SURGERY).click();
    await expect.poll(() => app.events("orientation").at(-1)).toEqual({ lock: "landscape" });
    await page.goBack();
    await expect.poll(() => app.events("orientation").at(-1)).toEqual({ lock: "portrait" });

    // The first drag moves the row by 70 pixels and has to leave it there, as the second needs it;
    // at 100 pixels the row is removed.
    await swipeLeft(app.button(SURGERY), 140);
    await swipeLeft(app.button(SURGERY), 200);
    await expect(heading(app, "Sin descargas aún")).toBeVisible();
    expect(app.events("haptic").at(-1)).toEqual({ kind: "warning" });
    // Letting go of the mouse must not count as a tap, which would open the surgery.
    await app.expectPath("/downloads");
    await expect(page.locator("canvas")).toBeVisible();
    await app.setOffline(false);
    // Reloaded to show that the removal was also stored, not just drawn.
    await app.reload();
    await expect(heading(app, "Sin descargas aún")).toBeVisible();
  });

  test("an unfinished video takes no tap, and is not listed after a restart", async ({ app, cloud }) => {
    // Stops the transfer after two pieces and is not lifted, so the download stays unfinished to
    // the end of the test.
    await cloud.hold("download", { afterPieces: 2 });
    await app.open(`/qx/${ids.surgery.plain}`, { as: accounts.empty });
    await app.button("Descargar").click();
    await expect.poll(() => cloud.requests("download")).toHaveLength(1);
    await app.button("Volver").click();
    await app.tab("Guardado").click();
    await expect(app.button(SURGERY)).toBeDisabled();
    await expect(app.field("Descargando")).toBeVisible();

    await app.reload();
    await expect(heading(app, "Sin descargas aún")).toBeVisible();
  });
});
