/*
 * Plays interactive games from end to end: finding them in the home deck or the list, running
 * through chapters, leaving and resuming, and collecting the certificate. The helpers at the top
 * drive the deck, take a short game as far as its certificate step, and read the painted QR code
 * back from the canvas. The tests compare the screen with the `ViewedProduct` and `Certification`
 * records and, for a partner's game, with the events sent out. Several depend on order: badges
 * must be handled before play begins, and a fault must be set before the request it should hit.
 */
import { expect } from "@playwright/test";
import { create as createQrCode } from "qrcode";
import { accounts } from "../local-cloud/samples/accounts";
import { oneRightOption } from "../local-cloud/samples/games/chapters/chooseOptions";
import { plainFlipCard } from "../local-cloud/samples/games/chapters/flipCard";
import { titleCard } from "../local-cloud/samples/games/chapters/titleCard";
import { ids } from "../local-cloud/samples/ids";
import { localSettings } from "../src/backend/settings/localSettings";
import { recordOf } from "../src/lib/looseValues";
import type { App } from "./support/App";
import { answerEvaluation, certificateTexts, closeBadgesAsTheyCome, reachEvaluation } from "./support/evaluation";
import { test } from "./support/fixtures";
import { playGame } from "./support/games";
import { paintedPage } from "./support/pdf";
import { signInThroughForm } from "./support/signIn";

const gamePath = (id: string) => `/aprendizaje-interactivo/${id}`;
/**
 * The dot asks for a title after "Jugar ", so the plain "Jugar" button of an opened game does not
 * match.
 */
const topCard = (app: App) => app.button(/^Jugar ./);

async function dragDeck(app: App, distance: number) {
  const { mouse } = app.page;
  // Hovering waits until the card has stopped moving and leaves the pointer at its centre, where
  // the drag begins.
  await topCard(app).hover();
  const { x = 0, y = 0, width = 0, height = 0 } = (await topCard(app).boundingBox()) ?? {};
  await mouse.down();
  // Moves in eight steps, so that the deck sees a drag and not a single jump. With a card at x 20
  // and 350 wide, a distance of -150 takes the pointer from 195 to 45.
  await mouse.move(x + width / 2 + distance, y + height / 2, { steps: 8 });
  await mouse.up();
}

async function passShortGame(app: App, rightAnswers: number) {
  // Comes first, since badges can appear during any of the steps below.
  await closeBadgesAsTheyCome(app);
  await reachEvaluation(app);
  await app.button("Comenzar evaluación").click();
  await answerEvaluation(app, rightAnswers);
  // Stops with "Generar certificado" not yet pressed, so that callers can make the creation fail
  // or succeed.
  await app.button("Obtener certificado").click();
}

/** The dark and light modules of the sample template's QR code, as the viewer has painted them. */
function paintedQrCode(app: App, modules: number): Promise<number[]> {
  // The callback runs inside the page and cannot see the variables of this function, so the size
  // is handed over as an argument.
  return paintedPage(app, 1).evaluate((canvas: HTMLCanvasElement, size) => {
    // Positions are given for a page 1123 wide; this factor turns them into canvas pixels at
    // whatever zoom the viewer has painted.
    const scale = canvas.width / 1123;
    // The code fills a square of 120 with one module of margin on either side. For 29 modules, one
    // takes 120 / 31, about 3.87, and the centre of the first lies 1.5 modules in, at about 5.81.
    const centre = (index: number) => ((index + 1.5) * 120) / (size + 2);
    return Array.from({ length: size * size }, (_, at) => {
      // Goes row by row: with 29 modules, index 30 is column 1 of row 1. The square's top left
      // corner is at 930, 604.
      const [x, y] = [930 + centre(at % size), 794 - 190 + centre(Math.floor(at / size))];
      // Red alone is enough to tell dark from light. Without a drawing context the module counts
      // as light, so the comparison with the real code fails.
      const red = canvas.getContext("2d")?.getImageData(x * scale, y * scale, 1, 1).data[0] ?? 255;
      return red < 128 ? 1 : 0;
    });
  }, modules);
}

test.describe("where the deck waits for a finger", () => {
  // With reduced motion the deck does not move on by itself, so the card counted as first stays
  // there until it is dragged.
  test.use({ contextOptions: { reducedMotion: "reduce" } });

  test("a guest swipes the deck, is sent to sign in, and then opens the game on top", async ({ app }) => {
    await app.open("/");
    await expect(app.field("Juego 1 de 8")).toBeVisible();
    await dragDeck(app, -150);
    await expect(app.field("Juego 2 de 8")).toBeVisible();

    await app.button("Jugar Dolor torácico").click();
    await signInThroughForm(app, accounts.empty);
    // Signing in leads back to the home page, not into the game, so the card is pressed a second
    // time.
    await app.expectPath("/");
    await app.button("Jugar Dolor torácico").click();
    await expect(app.text("En la sala de choque")).toBeVisible();
  });
});

test("a game's evaluation goes on where it was once an expired sign-in is renewed", async ({ app, cloud, page }) => {
  await closeBadgesAsTheyCome(app);
  await app.open(`/aprendizaje-interactivo/${ids.game.fixedCertificate}`, { as: accounts.complete });
  await reachEvaluation(app);
  await app.button("Comenzar evaluación").click();
  await page.getByRole("radio").first().click();
  // The first question is answered before the sessions are revoked; being on question 2 afterwards
  // is what proves that the progress survived.
  await app.button("Siguiente").click();
  await cloud.revokeSessions(accounts.complete.email);
  // Losing and regaining the connection makes the app notice that its sign-in is no longer valid.
  await app.setOffline(true);
  await app.setOffline(false);
  await app.button("Ir a perfil").click();
  await signInThroughForm(app, accounts.complete);
  await expect(app.text("Pregunta 2 de 5")).toBeVisible();
});

test("the deck moves on by itself, and gives way to one card when there are fewer than two games", async ({
  app,
  cloud,
}) => {
  await app.open("/", { as: accounts.empty });
  // Leaves out 1 on purpose: the check passes once the deck has moved without being touched.
  await expect(app.field(/^Juego [2-8] de 8$/)).toBeVisible();

  // Status 0 takes a game out of the offer. All but one are withdrawn here, and the last one
  // further down, for the single card and then the empty state.
  for (const { id } of await cloud.records("Product", { type: "InteractiveGame" })) {
    if (id !== ids.game.bare) await cloud.updateRecord("Product", String(id), { status: 0 });
  }
  await app.reload();
  await expect(app.text("Jugar ahora")).toBeVisible();
  await expect(app.button("Jugar Repaso exprés")).toContainText("Aprendizaje clínico");

  await cloud.updateRecord("Product", ids.game.bare, { status: 0 });
  await app.reload();
  await app.button("Abrir aprendizaje interactivo").click();
  await expect(app.text("Contenido en preparación")).toBeVisible();
});

test("the list recovers from a failure, numbers the games by their likes and leads home", async ({ app, cloud }) => {
  const failure = await cloud.fail("productByTypeAndStatusOrderByLikes", { message: "Catálogo en mantenimiento" });
  await app.open("/aprendizaje-interactivo");
  await expect(app.text("No se pudo cargar")).toBeVisible();
  await expect(app.text("Catálogo en mantenimiento")).toBeVisible();

  await failure.lift();
  await app.button("Reintentar").click();
  await expect(app.button("Jugar Código infarto")).toContainText("#01");
  await app.scrollTo(app.button("Jugar Arritmias"));
  // Numbers are padded to two digits, and the list runs past the eight games that the deck holds.
  await expect(app.button("Jugar Arritmias")).toContainText("#09");

  await app.button("Salir").click();
  await expect(app.tab("Inicio")).toBeVisible();
  await app.expectPath("/");
});

test("a run resumes where it was left, and a review leaves no trace in it", async ({ app, cloud }) => {
  const oneQuestion = {
    type: "GameFinalEvaluation",
    title: "Una pregunta",
    settings: { quiz_array: [{ question: "¿Listo?", options: ["Sí", "No"], answer: "Sí" }] },
  };
  // With `at: 0` the game is left on its opening step, which is why "Jugar" has to be pressed
  // here.
  const game = await playGame(app, cloud, [oneQuestion, oneRightOption, titleCard, plainFlipCard], { at: 0 });
  await app.button("Jugar").click();
  await app.button("Comenzar evaluación").click();
  await app.page.getByRole("radio", { name: "A) Sí" }).click();
  await game.closeBadge("Primeros Pasos");
  for (const step of ["Terminar", "Obtener certificado", "Generar certificado"]) await app.button(step).click();
  await game.continue();
  await app.page.getByRole("checkbox").first().click();
  await app.button("Verificar").click();
  await game.continue();
  await expect(app.text("Capítulo completado")).toBeVisible();
  await game.continue();

  await app.button("Salir del juego").click();
  // Four chapters make six steps with the opening and the end. The dialog counts the step now
  // open, the fourth.
  await expect(app.text("4/6")).toBeVisible();
  await app.button("Sí, salir").click();
  await app.expectPath("/");
  await app.open(game.path);
  await expect(app.page.getByRole("heading", { name: titleCard.title })).toBeVisible();
  await game.expectPoints(100);
  // Collecting the rest shows that coming back resumed the same run: there must be no other. Three
  // steps done out of six give the 50%.
  const [run, ...otherRuns] = await cloud.records("ViewedProduct", { productID: game.id });
  expect([run, otherRuns]).toMatchObject([{ percentage: 50, finished: false }, []]);
  const chapters = await cloud.records("ViewedProduct", { parentViewedProductID: run?.id });
  expect(chapters.map(({ productType }) => productType)).toEqual(["Lesson", "Lesson", "Lesson"]);

  await game.continue();
  await expect(app.text("Sin imagen frontal")).toBeVisible();
  // The review starts while the flip card is still open. Continuing from it has to lead back to
  // that card, with points and progress as they were.
  await game.review(oneRightOption.title);
  await game.continue();
  await expect(app.text("Modo revisión")).toBeHidden();
  await app.button("Voltear tarjeta").click();
  await game.continue();
  await game.expectEnd();
  await game.expectPoints(100);
  const flipCardRecord = await game.record(4);
  // A flip card is finished without being graded. `?? null` treats a missing grade and a null one
  // alike.
  expect([flipCardRecord?.finished, flipCardRecord?.grade ?? null]).toEqual([true, null]);
});

test("a double tap on Continuar leaves one chapter, not two", async ({ app, cloud }) => {
  await playGame(
    app,
    cloud,
    [titleCard, titleCard, titleCard].map(({ title }) => ({ type: "Otro", title })),
  );
  const progress = app.field("Progreso del juego");
  // A trial click waits until the button can be pressed but does not press it, so the double tap
  // does not begin too early.
  await app.button("Continuar").click({ trial: true });
  // In the page, so that the second half comes as soon as the next chapter, however slow the machine is.
  await app.button("Continuar").evaluate(async (button: HTMLElement) => {
    // Measured before the click, because the button is gone from the page by the time its position
    // is needed.
    const { x, y, width, height } = button.getBoundingClientRect();
    button.click();
    // Waits frame by frame until the old button is removed, then taps whatever has taken its
    // place, as the second half of a double tap would.
    while (button.isConnected) await new Promise(requestAnimationFrame);
    const next = document.elementFromPoint(x + width / 2, y + height / 2);
    if (next instanceof HTMLElement) next.click();
  });
  // A second chapter's end would first have to be saved.
  await app.button("Continuar").click({ trial: true });
  // Three chapters make five steps. With one chapter done the third is open, 3 / 5 = 60%; had the
  // second tap counted, this would be 80.
  expect(await progress.getAttribute("aria-valuenow")).toBe("60");
});

test("a finished game shows its figures and its certificate, and can be played again", async ({
  app,
  cloud,
  origin,
}) => {
  const productID = ids.game.placedCertificate;
  await app.open(gamePath(productID), { as: accounts.empty });
  await passShortGame(app, 4);
  await app.button("Generar certificado").click();
  await app.button("Continuar").click();
  // Four of five right answers give 400 points and 80%.
  for (const figure of ["2 de 3 estrellas", "Lecciones: 3/3", /^Tiempo: \d/, "Puntos: 400", "Precisión: 80%"]) {
    await expect(app.field(figure)).toBeVisible();
  }
  await expect(app.text("Estudiante Dedicado")).toBeVisible();

  // Wide enough for every module of the code to get pixels of its own.
  await app.page.setViewportSize({ width: 1600, height: 1200 });
  await app.button("Descargar certificado").click();
  expect(await certificateTexts(app)).toContain("Tomás Arriaga Peña");
  const [certification] = await cloud.records("Certification", { productID, userID: accounts.empty.email });
  // The expected code is built from the stored certification's id, so a code that leads to another
  // certificate would differ in its modules.
  const { modules } = createQrCode(`${localSettings(origin).hosts.site}/verificacion/${certification?.id}`);
  expect(await paintedQrCode(app, modules.size)).toEqual([...modules.data]);
  await app.button("Cerrar").click();

  await app.button("Volver a Jugar").click();
  await app.button("Jugar").click();
  await expect(app.button("Verificar")).toBeVisible();
  await app.reload();
  await expect(app.button("Verificar")).toBeVisible();
  // The reload must bring back the new run, with no points yet, and not the finished one with its
  // 400.
  await expect(app.field("0 puntos")).toBeVisible();
});

test("a partner's game reports the partner's users, and nobody else", async ({ app, cloud, anotherDevice }) => {
  const other = await anotherDevice();
  await other.open(gamePath(ids.game.partner), { as: accounts.empty });
  // This user plays the same game without belonging to the partner. Any event of hers would upset
  // the counts and the set of users checked below.
  await reachEvaluation(other);

  // The first creation fails and the second succeeds, yet the list below has room for a single
  // certificate event.
  await cloud.fail("createCertification", { times: 1 });
  await app.open(gamePath(ids.game.partner), { as: accounts.partner });
  await passShortGame(app, 5);
  await app.button("Generar certificado").click();
  await expect(app.text(/^No pudimos generar/)).toBeVisible();
  await app.button("Generar certificado").click();
  await app.button("Continuar").click();

  const events = async () => (await cloud.requests("/event")).map(({ body }) => recordOf(body));
  // Sorted because the order of arrival is not part of the check. The comparer is needed: by
  // default numbers sort as text, with 14 before 2.
  const actions = async () => (await events()).map(({ idAccion }) => Number(idAccion)).sort((a, b) => a - b);
  // The start and three chapters, the visit, the end, and the evaluation's start, result and certificate.
  await expect.poll(actions).toEqual([1, 1, 1, 1, 2, 14, 17, 17, 17]);
  expect(new Set((await events()).map(({ idUsuario }) => idUsuario))).toEqual(new Set([42]));
  // `toContainEqual` compares the whole event, so an extra or missing field would fail as well.
  expect(await events()).toContainEqual({
    idAccion: 17,
    descripcionEvento: "Click en enviar respuestas de evaluación",
    detalleEvento: `Correo aliado@ozmi.example \\ Curso ${ids.game.partner} \\ Primer contacto \\ Leccion ${ids.game.partner}-m1-l2 \\ GameFinalEvaluation \\ Intento 1 \\ Calificación 100`,
    idUsuario: 42,
  });
  expect(await cloud.records("Certification", { productID: ids.game.partner })).toMatchObject([{ extSource: "ZPR" }]);
});

test("a game that cannot be opened says why, and always offers a way out", async ({ app }) => {
  // Opened as a guest, so the first obstacle is the sign-in; that the game does not exist is told
  // afterwards.
  await app.open(gamePath("no-existe"));
  await app.button("Iniciar sesión").click();
  await signInThroughForm(app, accounts.empty);
  await expect(app.text("Juego no encontrado o sin permisos de lectura.")).toBeVisible();
  await app.button("Salir").click();
  await app.expectPath("/");

  await app.open("/minigame-dev");
  await expect(app.text("Esta vista solo esta disponible en desarrollo.")).toBeVisible();
});
