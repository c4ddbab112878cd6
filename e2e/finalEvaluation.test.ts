/*
 * Plays the final evaluation of a game in a browser and checks both what the learner sees and what
 * the local cloud has stored. The tests open a game, press "Comenzar evaluación" and tell
 * `answerEvaluation` how many of the five questions to get right, so 4 means 80%, the pass mark.
 * Faults are set on `cloud` by query name before the step that should meet them, and stay until
 * lifted unless `times` limits them. Records are read back through `game.record`, counted from 1
 * for the first chapter passed to `playGame`, or through `cloud.records`.
 */
import { expect } from "@playwright/test";
import { accounts } from "../local-cloud/samples/accounts";
import { finalEvaluation } from "../local-cloud/samples/games/chapters/finalEvaluation";
import { ids } from "../local-cloud/samples/ids";
import { answerEvaluation, certificateTexts, closeBadgesAsTheyCome, reachEvaluation } from "./support/evaluation";
import { test } from "./support/fixtures";
import { playGame } from "./support/games";
import { paintedPage } from "./support/pdf";

test.beforeEach(({ app }) => closeBadgesAsTheyCome(app));

test("attempts outlast a reload and a failed read, run out, and start over with a new run", async ({ app, cloud }) => {
  const game = await playGame(app, cloud, [finalEvaluation]);
  // Polls, because the record may be written after the screen has already moved on. `finished:
  // false` is part of the check: using up an attempt must not end the chapter.
  const attemptsSaved = (count: number) =>
    expect.poll(() => game.record(1)).toMatchObject({ finished: false, customData: { currentAttempt: count } });
  await app.button("Comenzar evaluación").click();
  await expect(app.button("Siguiente")).toBeDisabled();
  await answerEvaluation(app, 3);
  // Three of five is 60%, short of 80%, so one of three attempts is gone and two are left. The
  // points are kept all the same, 100 for a right answer.
  await expect(app.text("Necesitas 80%. Te quedan 2 intento(s).")).toBeVisible();
  await game.expectPoints(300);
  await attemptsSaved(1);

  // This fault is not lifted in this test, so the attempts have to be shown without help from the
  // certification query.
  await cloud.fail("certificationByProductAndUser");
  await app.reload();
  await expect(app.text("Intento 2/3")).toBeVisible();
  // The label "Intento 1" and the grade "60%" are read as one run of text, hence "160%". The list
  // of one also proves that no second attempt is shown.
  await expect(app.field(/^Intento \d:/)).toHaveText(["Intento 160%"]);

  const unreadable = await cloud.fail("viewedProductByUser", { match: game.chapterId(1) });
  await app.reload();
  await expect(app.text(/^No pudimos consultar tus intentos/)).toBeVisible();
  // A failed read must not pass for a fresh start, so no attempt count may appear until the retry
  // succeeds.
  await expect(app.text(/^Intento/)).toBeHidden();
  await unreadable.lift();
  await app.button("Reintentar").click();
  await expect(app.text("Intento 2/3")).toBeVisible();

  // The game opens without its run, which the attempts are counted in.
  const noRun = await cloud.fail("viewedProductByUser", { match: `"${game.id}"` });
  // The quotes in the match keep the fault to the game's exact id; a longer id that merely begins
  // with it does not match.
  await app.reload();
  await app.button("Jugar").click();
  await expect(app.text(/^No pudimos consultar tus intentos/)).toBeVisible();
  await noRun.lift();
  await app.button("Reintentar").click();
  await expect(app.text("Intento 2/3")).toBeVisible();
  await app.button("Comenzar evaluación").click();
  await answerEvaluation(app, 0);
  await attemptsSaved(2);
  await app.button("Reintentar").click();
  await answerEvaluation(app, 1);
  // The saved count goes 1, 2, 3 across the reloads. The grades are 60%, 0% and 20%, so the best
  // one below comes from the first attempt.
  await attemptsSaved(3);

  await app.button("Ver opciones").click();
  await expect(app.text("Usaste los 3 intentos sin alcanzar 80%. Tu mejor calificación fue 60%.")).toBeVisible();
  await app.button("Repetir todo el juego").click();
  await app.button("Jugar").click();
  await expect(app.text("Intento 1/3")).toBeVisible();
  await expect(app.text(/^Mejor calificación/)).toBeHidden();
});

test("a pass earns one certification, drawn on the game's template", async ({ app, cloud }) => {
  const productID = ids.game.fixedCertificate;
  await cloud.delayIndexes(1500);
  await app.open(`/aprendizaje-interactivo/${productID}`, { as: accounts.empty });
  await reachEvaluation(app);
  await app.button("Comenzar evaluación").click();
  await answerEvaluation(app, 4);
  await app.button("Obtener certificado").click();

  // The first try ends in an error on the screen, and the learner presses again. However the first
  // request ended, one certification must remain, which the last check of this test proves.
  await cloud.loseAnswer("createCertification", { times: 1 });
  await app.button("Generar certificado").click();
  await expect(app.text(/^No pudimos generar tu certificado/)).toBeVisible();
  await expect(app.button("Continuar")).toBeHidden();
  await app.button("Generar certificado").click();
  await app.button("Ver certificado").click();
  expect(await certificateTexts(app)).toEqual(expect.arrayContaining(["Diez minutos", "Tomás Arriaga Peña", "80%"]));

  await app.open(`/aprendizaje-interactivo/${productID}`);
  await expect(app.text("Certificado generado")).toBeVisible();
  // An array given to `toMatchObject` must match in length too, so a duplicate certification would
  // fail here.
  expect(await cloud.records("Certification", { productID })).toMatchObject([{ grade: "80", attempts: 1 }]);
});

test("a template that cannot be had gives the plain certificate, and a review changes nothing", async ({
  app,
  cloud,
}) => {
  // The key names a template that does not exist, and the title holds markup that has to be
  // printed as text.
  const settings = { certificate_template: { key: "no-existe.pdf" }, certificateTitle: "<b>Infarto</b> & más" };
  const game = await playGame(app, cloud, [finalEvaluation, { type: "GameFinalEvaluation", title: "Vacía" }], {
    settings,
  });
  await app.button("Comenzar evaluación").click();
  await answerEvaluation(app, 4);
  await app.button("Obtener certificado").click();
  await app.button("Generar certificado").click();
  await app.button("Ver certificado").click();
  await expect(paintedPage(app, 1)).toBeVisible();
  // The `s` flag lets `.*` run across line breaks; the pattern also fixes the order of title, name
  // and grade.
  expect(app.events("print")[0]?.html).toMatch(/&lt;b&gt;Infarto&lt;\/b&gt; &amp; más.*Tomás Arriaga Peña.*80%/s);
  await app.button("Cerrar").click();
  await game.continue();

  // An evaluation without questions is no obstacle, and no pass either.
  await expect(app.text("0 preguntas")).toBeVisible();
  await game.continue();
  await game.expectEnd();
  // `toHaveProperty` fails on an undefined value even when negated, so this also demands that the
  // record exists.
  expect((await game.record(2))?.customData).not.toHaveProperty("passed");

  // Taken before the review and compared after it. The review itself shows 100% and five checked
  // options, although this learner earned 80%.
  const record = await game.record(1);
  await game.review(finalEvaluation.title);
  await expect(app.text("100%")).toBeVisible();
  await expect(app.page.getByRole("radio", { checked: true })).toHaveCount(5);
  await game.continue();
  await game.expectEnd();
  expect(await game.record(1)).toEqual(record);
});

test("a learner without a name is told why there is no certificate", async ({ app, cloud }) => {
  await playGame(app, cloud, [finalEvaluation], { as: accounts.nameless });
  await app.button("Comenzar evaluación").click();
  // All five are right, so the missing name is the sole reason left for the disabled button.
  await answerEvaluation(app, 5);
  await app.button("Obtener certificado").click();
  await expect(app.text(/^No encontramos tu nombre y apellido/)).toBeVisible();
  await expect(app.button("Generar certificado")).toBeDisabled();
});
