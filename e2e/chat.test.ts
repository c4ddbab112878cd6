/*
 * Walks through the notebook chat in a browser: managing notebooks, loading sources, asking,
 * dictating, copying and listening. The tests act through `app` as a user would, and use `cloud`
 * to read stored records and received requests or to delay, cut and vary replies. To see a passing
 * state, a test holds a cloud call before the action that triggers it, checks the screen, then
 * lifts the hold; in the other order the state could be gone before the check.
 */
import { writeFile } from "node:fs/promises";
import { expect } from "@playwright/test";
import { oversizedPdf, sampleFiles } from "../local-cloud/ai/sampleFiles";
import { accounts } from "../local-cloud/samples/accounts";
import { test } from "./support/fixtures";
import {
  answerDialog,
  answerEnds,
  answers,
  ask,
  longPress,
  openNotebook,
  pickSources,
  sourceRow,
  tickBox,
  withoutWaves,
} from "./support/notebooks";

const HEARD = "¿Cuáles son los síntomas de la apendicitis aguda?";

test("notebooks are created, renamed and deleted together", async ({ app, cloud }) => {
  const live = () => cloud.records("TalyxNotebook", { userID: accounts.empty.email, isArchived: false });
  await app.open("/ai", { as: accounts.empty });
  await expect(app.text("No tienes cuadernos")).toBeVisible();
  await app.button("Crear cuaderno").click();
  await expect(app.tab("Chat")).toHaveAttribute("aria-selected", "true");

  await app.button("Nuevo Cuaderno, cambiar espacio").click();
  await app.button("Opciones de Nuevo Cuaderno").click();
  await answerDialog(app, "Nuevo Cuaderno", "Renombrar");
  await app.dialog("Renombrar cuaderno").getByRole("textbox").fill("Cardio");
  await answerDialog(app, "Renombrar cuaderno", "OK");
  // Waiting for the count after each click lets one creation finish before the next begins. With
  // Cardio already renamed, the loop ends at three notebooks: Cardio and two with the default
  // name.
  for (const count of [1, 2]) {
    await app.button("Crear cuaderno").click();
    await expect(app.button("Nuevo Cuaderno")).toHaveCount(count);
  }
  await expect.poll(live).toMatchObject([{ name: "Cardio" }, {}, {}]);

  await longPress(app, app.button("Cardio"), app.text("1 seleccionado").first());
  await app.button("Todos").click();
  await app.button("Eliminar").click();
  await answerDialog(app, "Eliminar 3 cuadernos", "Eliminar");
  await expect(app.text("No tienes cuadernos")).toBeVisible();
  await expect.poll(live).toEqual([]);
  await app.reload();
  await expect(app.text("No tienes cuadernos")).toBeVisible();
});

test("sources are read, refused or removed, and only a ticked one reaches the answer", async ({ app, cloud }) => {
  await withoutWaves(app);
  await openNotebook(app, "empty");
  await app.tab("Fuentes").click();
  const atlas = test.info().outputPath("atlas.pdf");
  await writeFile(atlas, oversizedPdf());
  await pickSources(app, "ARCHIVO", atlas);
  await expect(app.text("Un archivo excede el limite de 10 MB.")).toBeVisible();

  // Held so that the row stays at Procesando long enough to be seen, and with it the disabled
  // button that blocks another pick meanwhile.
  const held = await cloud.hold("extract-pdf");
  await pickSources(app, "ARCHIVO", [sampleFiles.pdf, sampleFiles.docx]);
  await expect(sourceRow(app, "apendicitis.pdf")).toContainText("Procesando");
  await expect(app.button("ARCHIVO")).toBeDisabled();
  await held.lift();
  await expect(app.text("Listo")).toHaveCount(2);

  // Four bytes of plain text under a PDF name and type get past the picker and fail in processing,
  // so the row stays with its error until it is deleted.
  await pickSources(app, "ARCHIVO", { name: "roto.pdf", mimeType: "application/pdf", buffer: Buffer.from("nada") });
  await expect(sourceRow(app, "roto.pdf")).toContainText("No pudimos procesar el archivo.");
  await app.button("Eliminar roto.pdf").click();
  await answerDialog(app, "Eliminar documento", "Eliminar");
  await expect(sourceRow(app, "roto.pdf")).toBeHidden();

  await tickBox(app, "neumonia.docx").click();
  await app.tab("Chat").click();
  await expect(app.text("1 fuente activa")).toBeVisible();
  await ask(app, "Resume mis apuntes");
  // The negative check below means something once the whole answer is there; halfway through the
  // stream it could pass too early.
  await answerEnds(app);
  await expect(answers(app)).toContainText("neumonia.docx");
  await expect(answers(app)).not.toContainText("apendicitis.pdf");
});

test("an answer grows, and leads to its references, its videos and the next question", async ({ app, cloud, page }) => {
  await withoutWaves(app);
  await openNotebook(app, "empty");
  const thinking = await cloud.hold("medisearch");
  await page.getByRole("group", { name: "Preguntas sugeridas" }).getByRole("button").first().click();
  await expect(app.text("Buscando en fuentes médicas...")).toBeVisible();
  await thinking.lift();

  const citation = (number: number) => page.getByRole("link", { name: `Referencia ${number}` }).first();
  await expect(citation(2)).toHaveText("②");
  await citation(2).click();
  await expect(app.text("2 de 4")).toBeVisible();
  await app.button("Ver fuente original").click();
  await expect.poll(() => app.events("open-link")).toMatchObject([{ where: "in-app" }]);
  // From 2 of 4, two steps reach the fourth and last reference, where the button has to be
  // disabled.
  await app.button("Referencia siguiente").click();
  await app.button("Referencia siguiente").click();
  await expect(app.button("Referencia siguiente")).toBeDisabled();
  // The sheet has shrunk to its bare title, and the chat above it still takes touches.
  await page.getByText("②").first().click();
  // A count of one shows that the sheet went back to reference 2 and that no second sheet opened
  // over it.
  await expect(app.text("2 de 4")).toHaveCount(1);
  await app.button("Cerrar").click();
  await app.expectPath("/ai");

  await app
    .button(/^Video: /)
    .first()
    .click();
  await expect(page).toHaveURL(/\/qx\/.+/);
  await page.goBack();
  await app.button(/^Dame un caso clínico/).click();
  await expect(app.text(/^Un caso de /)).toBeVisible();
  // Two requests in all, and the follow-up carries the first question and its answer in that
  // order, even after the visit to the video page.
  expect(await cloud.requests("medisearch")).toMatchObject([
    {},
    { body: { history: [{ role: "user" }, { role: "assistant" }] } },
  ]);
});

test("an answer that breaks off keeps its text and says so, and suggestions that lead nowhere are left out", async ({
  app,
  cloud,
}) => {
  await withoutWaves(app);
  await openNotebook(app, "empty");
  // The reply stops after five pieces, and just once, so the next question gets a full answer.
  await cloud.cut("medisearch", { afterPieces: 5, times: 1 });
  await ask(app, "Háblame del asma");
  await expect(app.toast("No pudimos conectarnos con OzmiIA.")).toBeVisible();
  await expect(answers(app)).toContainText(/asmática.*No pude completar la respuesta/s);
  await app.button("Cerrar error").click();

  await ask(app, "videos de apendicitis");
  await expect(app.button(/^Video: .+/)).toHaveCount(5);
  // The broken exchange is not passed on as context: toMatchObject accepts an empty array here and
  // no other.
  expect(await cloud.requests("medisearch")).toMatchObject([{}, { body: { history: [] } }]);
});

test("a refused microphone is explained", async ({ app, page }) => {
  // Init scripts run before the page's own, so this must be registered before the notebook opens.
  // The rejection is the one browsers give when the user denies access.
  await page.addInitScript(() => {
    navigator.mediaDevices.getUserMedia = () =>
      Promise.reject(new DOMException("Permission denied", "NotAllowedError"));
  });
  await openNotebook(app, "empty");
  await app.button("Dictar").click();
  await expect(app.toast("Necesitamos acceso al micrófono para grabar y transcribir tu audio.")).toBeVisible();
});

test.describe("with permissions", () => {
  test.use({ permissions: ["microphone", "clipboard-read", "clipboard-write"] });

  test("the wave moves while the timer runs, and a cancelled recording is not sent", async ({ app, cloud, page }) => {
    test.slow();
    const patiently = { timeout: 90_000 };
    await openNotebook(app, "empty");
    await app.button("Dictar").click();
    // Matches 0:02 or 0:47 but neither 0:00 nor 0:01, so the recording has run for at least two
    // seconds.
    await expect(page.getByRole("timer")).toHaveText(/^\d:(0[2-9]|[1-5]\d)$/, patiently);
    const box = await page.locator("canvas").boundingBox(patiently);
    // Holds the distinct pictures of one strip of the canvas. Set.add returns the set, so its size
    // is the count, and the poll passes at the fourth different frame; a still wave would stay at
    // one.
    const frames = new Set<string>();
    const middle = { x: 100, y: (box?.y ?? 0) + 60, width: 190, height: 70 };
    await expect
      .poll(
        async () => frames.add((await page.screenshot({ clip: middle, ...patiently })).toString("base64")).size,
        patiently,
      )
      .toBeGreaterThan(3);

    await app.button("Cancelar grabación").click(patiently);
    await expect(app.field("Pregunta")).toBeVisible(patiently);
    expect(await cloud.requests("transcribe")).toEqual([]);
  });

  test("the microphone is let go at a change of tab", async ({ app, cloud, page }) => {
    await page.addInitScript(() => {
      const { mediaDevices } = navigator;
      // bind keeps mediaDevices as the receiver; browsers throw when getUserMedia is called
      // detached from it.
      const open = mediaDevices.getUserMedia.bind(mediaDevices);
      const tracks: MediaStreamTrack[] = [];
      Object.assign(window, { isListening: () => tracks.some(({ readyState }) => readyState === "live") });
      mediaDevices.getUserMedia = async (wanted) => {
        const stream = await open(wanted);
        tracks.push(...stream.getTracks());
        return stream;
      };
    });
    const isListening = () => page.evaluate("isListening()");
    await withoutWaves(app);
    await openNotebook(app, "empty");
    await app.button("Dictar").click();
    await expect(page.getByRole("timer")).not.toHaveText("0:00");
    // Without this check, the later false could also come from a microphone that was never opened.
    expect(await isListening()).toBe(true);

    await app.tab("Explorar").click();
    await expect.poll(isListening).toBe(false);
    await app.tab("AI").click();
    await expect(app.field("Pregunta")).toBeVisible();
    expect(await cloud.requests("transcribe")).toEqual([]);
  });

  test("a transcript is asked, or kept in the composer while an answer streams", async ({ app, cloud, page }) => {
    // Records past 0:00, then holds the transcription before stopping, so that its progress text
    // can be seen. The hold is returned still in force and the caller has to lift it.
    async function dictate() {
      await app.button("Dictar").click();
      await expect(page.getByRole("timer")).not.toHaveText("0:00");
      const held = await cloud.hold("transcribe");
      await app.button("Detener grabación").click();
      await expect(app.text("Transcribiendo...")).toBeVisible();
      return held;
    }
    await withoutWaves(app);
    await openNotebook(app, "empty");
    await (await dictate()).lift();
    await expect(app.text(HEARD)).toBeVisible();
    expect(await cloud.requests("transcribe")).toMatchObject([{ body: { fileName: "talyx-recording.amr" } }]);
    await answerEnds(app);

    const transcript = await dictate();
    // Stays held to the end, so the answer is still pending when the transcript arrives; the text
    // then waits in the composer instead of being sent.
    await cloud.hold("medisearch");
    await app.button(/^Dame un caso clínico/).click();
    await transcript.lift();
    await expect(app.field("Pregunta")).toHaveValue(HEARD);
  });

  test("an answer is copied as it came, and read aloud", async ({ app, cloud, page }) => {
    await openNotebook(app, "full");
    await app.button("Copiar").click();
    // The clipboard has to hold the Markdown source, with its ## and [2, 3], not the rendered
    // heading and circled numbers.
    await expect
      .poll(() => page.evaluate(() => navigator.clipboard.readText()))
      .toMatch(/^## Apendicitis aguda.*\[2, 3\]/s);

    await cloud.vary("tts", "no-audio", { times: 1 });
    await app.button("Escuchar").click();
    await expect(app.toast("No pudimos preparar el audio de esta respuesta.")).toBeVisible();
    await app.button("Cerrar error").click();
    await app.button("Escuchar").click();
    await expect(page).toHaveURL(/talyx-audio\?uri=.+\.mp3&title=Respuesta/);
  });
});
