import { expect } from "@playwright/test";
import { accounts } from "../local-cloud/samples/accounts";
import { ids } from "../local-cloud/samples/ids";
import type { App } from "./support/App";
import { test } from "./support/fixtures";
import { talkVisits } from "./support/leaks";
import { videoOf } from "./support/video";

const viewer = accounts.empty;

test("a talk logs and saves each tenth once, and resumes where it was left", async ({ app, cloud, page }) => {
  // A player gives up after one lost request, so the first picture takes a second try.
  await page.route(/\.m3u8/, (route) => route.abort(), { times: 1 });
  await app.open(`/talk/${ids.talk.plain}`, { as: viewer });
  await expect(page.frameLocator("[title=Referencias]").getByRole("link")).toHaveText("biblioteca de Ozmi");
  const video = videoOf(app);
  const logged = (percentages: string[]) => {
    const path = `/pm/${ids.talk.plain}`;
    return percentages.map((percentage) => ({ action: `Usuario ve ${path}`, path, percentage }));
  };
  for (const [index, second] of [9, 19, 29].entries()) {
    await video.playFrom(second);
    await expect.poll(() => app.analytics("Video")).toHaveLength(index + 1);
  }
  const progress = async () => (await cloud.records("ViewedProduct", { userId: viewer.email }))[0];
  await expect.poll(progress).toMatchObject({ percentage: 30, finished: false });
  await video.playFrom(11);
  await expect.poll(video.position).toBeGreaterThan(12.5);
  expect(app.analytics("Video")).toEqual(logged(["10%", "20%", "30%"]));

  await app.reload();
  const saved = Number((await progress())?.current_minute);
  expect(saved).toBeGreaterThanOrEqual(30);
  await expect.poll(video.position).toBeCloseTo(saved, 0);
});

test("an academic session turns into audio and back without restarting", async ({ app, page }) => {
  await app.open(`/webinar/${ids.webinar.plain}`, { as: viewer });
  const video = videoOf(app);
  await video.playFrom(20);
  const picture = await video.element.elementHandle();

  await app.tab("Audio").click();
  await expect(app.text("Modo audio")).toBeVisible();
  await app.button("Pausar").click();
  await app.button("Velocidad 1x").click();
  await page.getByRole("radio", { name: "1.5x" }).click();
  const before = await video.position();
  await app.button("Adelantar 10 segundos").click();
  await expect.poll(video.position).toBeCloseTo(before + 10, 0);
  await app.button("Reproducir").click();
  await app.tab("Video").click();

  await expect.poll(video.position).toBeGreaterThan(before + 11);
  await expect(video.element).toHaveJSProperty("playbackRate", 1.5);
  expect(await picture?.evaluate((element) => element.isConnected)).toBe(true);
  expect(app.analytics("audio_mode")).toEqual([{ name: "audio_mode", screen: "Webinar", purpose: ids.webinar.plain }]);
});

test("opening and closing a talk leaves no timer, player or subscription", async ({ app }) => {
  const talk = await talkVisits(app);
  await talk.visit(2);
  await talk.expectNothingLeft();
});

test.describe("the interactive player", () => {
  test.use({ viewport: { width: 844, height: 390 } });

  const surgery = `/qx/${ids.surgery.interactive}`;
  const sheetOf = (app: App) => app.page.getByRole("dialog", { name: "Pregunta" });
  const summaryOf = (app: App) => app.page.getByRole("dialog", { name: "Resumen" });

  /** Opens the surgery from its start and stops its clock. */
  async function openSurgery(app: App) {
    await app.open(surgery, { as: viewer });
    const video = videoOf(app);
    await expect.poll(video.position).toBeGreaterThan(1);
    await video.standAt(2);
    return video;
  }

  test("announces and asks each question, and sums up a right, a wrong and a missed answer", async ({
    app,
    cloud,
    page,
  }) => {
    const video = await openSurgery(app);
    const sheet = sheetOf(app);

    await video.standAt(12);
    await expect(page.getByRole("progressbar", { name: "Próxima pregunta" })).toHaveText("03");
    await app.button("Ayuda").click();
    await video.standAt(15);
    await expect(sheet).toContainText("Pregunta 1 / 3");
    await expect(video.element).toHaveJSProperty("paused", true);
    await expect(app.button("Cerrar panel")).toHaveCount(0);

    // The verdict stays until the answer is stored.
    let storing = await cloud.hold("createUserQuiz");
    await app.button("Ultrasonido abdominal").click();
    await expect(page.getByRole("img", { name: "Respuesta correcta" })).toBeVisible();
    await expect(sheet).toContainText("Racha: 1 acierto");
    await storing.lift();
    await expect(sheet).toBeHidden();

    await video.standAt(45);
    storing = await cloud.hold("updateUserQuiz");
    await app.button("Cólico ureteral").click();
    await expect(app.button("Cólico ureteral, fallaste")).toBeDisabled();
    await expect(app.button("Apendicitis aguda, respuesta correcta")).toBeVisible();
    await storing.lift();
    await expect(sheet).toBeHidden();

    await video.standAt(75);
    await expect(sheet).toContainText("Pregunta 3 / 3");
    await expect(sheet).toBeHidden();
    await expect(video.element).toHaveJSProperty("paused", false);

    await video.standAt(99.5);
    const summary = summaryOf(app);
    await expect(summary.getByRole("heading")).toHaveText("¡Sigue intentado Tomás!");
    await expect(summary.getByLabel("33 de 100")).toBeVisible();
    for (const [index, dot] of ["Correcta", "Incorrecta", "Sin responder"].entries()) {
      await expect(summary.getByRole("img").nth(index)).toHaveAccessibleName(dot);
    }

    await app.button("Repetir video").click();
    await expect(summary).toBeHidden();
    await expect(video.element).toHaveJSProperty("currentTime", 0);
    await expect(video.element).toHaveJSProperty("paused", false);
    await expect.poll(() => cloud.records("UserQuiz", { userId: viewer.email })).toHaveLength(2);
  });

  test("offers a returning viewer to go on, with a review, or to start over", async ({ app, cloud }) => {
    const returning = accounts.otherArea;
    await app.open(surgery, { as: returning });
    const video = videoOf(app);
    await expect(app.dialog("Video en progreso")).toBeVisible();
    await video.standAt(45);
    await app.button("Continuar").click();
    await expect(app.button("Apendicitis aguda, acertaste")).toBeDisabled();
    await expect(sheetOf(app)).toBeHidden();
    expect(await cloud.requests("updateUserQuiz")).toEqual([]);

    await app.reload();
    await app.button("Reiniciar").click();
    await expect.poll(video.position).toBeLessThan(15);
    await video.standAt(15);
    await expect(sheetOf(app)).toContainText("Pregunta 1 / 3");
    await app.button("Ultrasonido abdominal").click();
    await expect
      .poll(() => cloud.records("UserQuiz", { userId: returning.email }))
      .toMatchObject([
        { results: [{ correct: false, attempts: 1 }, { attempts: 1 }, { attempts: 0 }] },
        { results: [{ correct: true, attempts: 1 }, { attempts: 0 }, { attempts: 0 }] },
      ]);

    await app.open(`/webinar/${ids.webinar.interactive}`);
    await app.button("Siguiente lección").click();
  });

  test("plays on by itself, and as fast, when its source has failed", async ({ app, cloud }) => {
    const video = await openSurgery(app);
    await cloud.fail("video", { times: 1 });
    await video.element.evaluate((element: HTMLVideoElement) => {
      element.load();
      Object.assign(element, { currentTime: 80, playbackRate: 1.5 });
      element.play().catch(() => undefined);
    });
    await expect.poll(video.position).toBeGreaterThan(81);
    await expect(video.element).toHaveJSProperty("playbackRate", 1.5);
  });

  test("opens its panels, keeps a like, skips questions when told to, and seeks by chapter", async ({
    app,
    cloud,
    page,
  }) => {
    const video = await openSurgery(app);
    const close = () => app.button("Cerrar panel").click();

    await app.button("Información").click();
    await expect(page.getByRole("heading", { name: "Recomendaciones:" })).toBeVisible();
    await expect(page.frameLocator("[title=Referencias]").getByRole("listitem")).toHaveCount(2);
    await close();

    await app.button("Comentarios").click();
    await app.field("Comentario").fill("Muy clara la disección.");
    await app.button("Comentar").click();
    await expect(page.getByRole("listitem").first()).toContainText("Muy clara la disección.");
    await app.button("Volver al video").click();

    await app.button("Compartir o guardar").click();
    await app.button("Compartir").click();
    await expect.poll(() => JSON.stringify(app.events("share"))).toContain(surgery);

    // A question that is switched off still closes the panel, which shows that its second has been met.
    await app.button("Ayuda").click();
    await page.getByRole("switch").click();
    await video.standAt(15);
    await app.button("Me gusta").click();
    await expect(sheetOf(app)).toBeHidden();
    const likes = () => cloud.records("UserProduct", { userId: viewer.email });
    await expect.poll(likes).toHaveLength(1);

    await app.button("Mostrar controles").click();
    await expect(app.text("Anatomía y abordaje")).toBeVisible();
    const slider = page.getByRole("slider", { name: "Posición del video" });
    const { x = 0, y = 0, width = 0 } = (await slider.boundingBox()) ?? {};
    await slider.hover({ position: { x: width * 0.2, y: 15 } });
    await page.mouse.down();
    await page.mouse.move(x + width * 0.5, y + 15, { steps: 4 });
    await expect(app.text("Disección")).toBeVisible();
    await expect(video.element).toHaveJSProperty("paused", true);
    await page.mouse.move(x + width * 0.8, y + 15, { steps: 4 });
    await expect(app.text("Revisión y cierre")).toBeVisible();
    await page.mouse.up();
    await expect(video.element).toHaveJSProperty("paused", false);
    expect(await video.position()).toBeCloseTo(80, -1);

    await app.button("Ocultar controles").click({ position: { x: 400, y: 340 } });
    await app.button("Quitar me gusta").click();
    await expect.poll(likes).toEqual([]);

    await app.button("Mostrar controles").click();
    await app.button("Salir del video").click();
    await app.expectPath("/");
    await expect.poll(() => app.events("orientation").at(-1)).toEqual({ lock: "portrait" });
  });

  test("saves a flashcard into the note", async ({ app, cloud, page }) => {
    await cloud.delayIndexes(1500);
    await openSurgery(app);
    const swipeTo = async (counter: string) => {
      // Hovering waits for the card to come to rest.
      await app.button("Haz click para ver el reverso. 👆").hover();
      await page.mouse.move(750, 250);
      await page.mouse.down();
      await page.mouse.move(440, 250, { steps: 12 });
      // Easing back before letting go, so that no flick carries the stack a card further.
      await page.mouse.move(470, 250, { steps: 24 });
      await page.mouse.up();
      await expect(app.button(`Flashcard ${counter}`)).toBeVisible();
    };

    await app.button("Flashcards").click();
    await app.button("Ampliar imagen").click();
    await app.button("Cerrar imagen").click();
    await swipeTo("2/4");
    await app.text("¿De dónde nace la arteria apendicular?").click();
    await app.button("Haz click para volver. 👆").click();
    await app.button("Guardar en tus notas").click();
    await expect(app.toast("Flashcard guardada exitosamente en tus notas.")).toBeVisible();

    await app.button("Cerrar panel").click();
    await app.button("Notas").click();
    await expect(app.field("Notas / Apuntes")).toHaveValue(/^Flashcard 2:\nDe la arteria ileocólica/);
    await expect(page.locator("video")).toHaveCount(0);
    await page.goBack();

    await videoOf(app).standAt(2);
    await app.button("Flashcards").click();
    await expect(app.button("Guardar en tus notas")).toBeVisible();
    await swipeTo("2/4");
    await app.button("Quitar de tus notas").click();
    await expect(app.toast("Flashcard eliminada exitosamente de tus notas.")).toBeVisible();

    await swipeTo("3/4");
    await swipeTo("4/4");
    await app.button("Imprimir flashcard").click();
    await expect.poll(() => app.events("print")[0]?.html).toContain("TA &lt;90 mmHg &amp; taquicardia");
  });

  test("waits for a touch where the browser refuses to play by itself", async ({ app, page }) => {
    await page.addInitScript(`{
      const { play } = HTMLMediaElement.prototype;
      HTMLMediaElement.prototype.play = () => Promise.reject(new DOMException("", "NotAllowedError"));
      addEventListener("pointerdown", () => { HTMLMediaElement.prototype.play = play; }, true);
    }`);
    await app.open(`/qx/${ids.surgery.interactiveBare}`, { as: viewer });
    await app.button("Reproducir").click();
    await expect.poll(videoOf(app).position).toBeGreaterThan(1);
  });
});

test("a talk opened with the phone already sideways fills the screen, until it is turned upright", async ({
  app,
  page,
}) => {
  await page.setViewportSize({ width: 844, height: 390 });
  await app.open(`/talk/${ids.talk.plain}`, { as: viewer });
  await expect.poll(() => videoOf(app).element.boundingBox()).toEqual({ x: 0, y: 0, width: 844, height: 390 });

  // A desk's window is wide too, but has room for the page.
  for (const size of [
    { width: 390, height: 844 },
    { width: 1280, height: 800 },
  ]) {
    await page.setViewportSize(size);
    await expect(app.button("Volver")).toBeVisible();
    await expect(page.getByRole("heading", { name: /Insuficiencia cardiaca/ })).toBeInViewport();
  }
});
