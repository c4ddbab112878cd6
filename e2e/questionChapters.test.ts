import { expect } from "@playwright/test";
import { questionnaire, quiz } from "../local-cloud/samples/games/chapters/quizzes";
import { statementDeck, statementList } from "../local-cloud/samples/games/chapters/trueFalse";
import type { App } from "./support/App";
import { test } from "./support/fixtures";
import { playGame } from "./support/games";

const option = (app: App, name: string) => app.page.getByRole("radio", { name });

/** Records every text that the page shows from now on, so that one which passes quickly cannot be missed. */
async function watchTexts(app: App): Promise<() => Promise<string>> {
  const seen = await app.page.evaluateHandle(() => {
    const texts: string[] = [];
    new MutationObserver(() => texts.push(document.body.textContent)).observe(document.body, {
      childList: true,
      subtree: true,
    });
    return texts;
  });
  return () => seen.evaluate((texts) => texts.join("\n"));
}

test("a quiz cheers and pays a right answer, explains a wrong one, and is reviewed", async ({ app, cloud }) => {
  const game = await playGame(app, cloud, [quiz, { ...quiz, title: "Otra vez" }, { type: "GameQuiz", title: "Vacía" }]);
  await app.button("Ampliar imagen").click();
  await app.button("Cerrar imagen").click();
  await expect(app.button("Continuar")).toBeHidden();

  const shown = await watchTexts(app);
  await option(app, "b) Electrocardiograma").click();
  await game.closeBadge();
  await expect(app.text("Debe leerse en los primeros 10 minutos.")).toBeVisible();
  await game.expectPoints(100);
  expect(await shown()).toMatch(/\+100¡(Excelente|Perfecto|Muy bien|Increíble|Brillante)!/);
  await expect(app.text("+100")).toBeHidden();
  await game.continue();
  const record = await game.record(1);
  expect(record).toMatchObject({
    grade: 100,
    customData: { selectedAnswer: "b", isCorrect: true, correctAnswer: "b" },
  });

  await option(app, "c) Troponina").click();
  await expect(app.text("Esperar su resultado retrasa la reperfusión.")).toBeVisible();
  await expect(option(app, "b) Electrocardiograma")).toHaveCSS("border-top-color", "rgb(20, 184, 122)");
  await expect(option(app, "b) Electrocardiograma")).toBeDisabled();
  await game.continue();
  expect(await game.record(2)).toMatchObject({ finished: true, customData: { grade: 0, isCorrect: false } });

  await game.review(quiz.title);
  await expect(app.text("Modo revisión - Solo consulta")).toBeVisible();
  await expect(option(app, "b) Electrocardiograma")).toBeChecked();
  await game.continue();

  // A question without options does not block the game.
  await game.continue();
  await game.expectEnd();
  await game.expectPoints(100);
  expect(await game.record(1)).toEqual(record);
});

test("a questionnaire moves on by itself to its score, and true-false choices can be changed", async ({
  app,
  cloud,
}) => {
  const game = await playGame(app, cloud, [questionnaire, statementList, { type: "GameQuestionaire", title: "Vacío" }]);
  await expect(app.button("Avanzar")).toBeDisabled();
  await option(app, "DII, DIII y aVF").click();
  await expect(app.text("2 de 3")).toBeVisible();
  await option(app, "Descendente anterior").click();
  await expect(app.text("Sin imagen de apoyo")).toBeVisible();
  await option(app, "Nitroglicerina").click();
  await expect(app.text("67%")).toBeVisible();
  await expect(app.text("Has respondido correctamente 2 de 3 preguntas")).toBeVisible();
  await app.button("Siguiente").click();

  await option(app, "Verdadero").nth(2).click();
  expect(await game.record(1)).toMatchObject({
    grade: 67,
    customData: { answers: { 1: { selectedValue: "da", isCorrect: false } } },
  });
  await option(app, "Verdadero").nth(0).click();
  await expect(app.text("Se mantiene de forma indefinida.")).toBeVisible();
  await expect(app.text("Haz scroll para ver más")).toBeVisible();
  await expect(app.button("Continuar")).toBeHidden();
  await option(app, "Falso").nth(1).click();
  await option(app, "Falso").nth(0).click();
  await expect(app.text("Se mantiene de forma indefinida.")).toBeHidden();
  await game.continue();
  expect(await game.record(2)).toMatchObject({
    grade: 67,
    customData: {
      selectedAnswers: [
        { questionId: "2", answer: "true", isCorrect: true },
        { questionId: "0", answer: "false", isCorrect: true },
        { questionId: "1", answer: "false", isCorrect: false },
      ],
    },
  });

  await game.review(questionnaire.title);
  await expect(app.text("100%")).toBeVisible();
  await app.button("Siguiente").click();

  await game.review(statementList.title);
  await expect(option(app, "Verdadero").nth(1)).toBeChecked();
  await expect(option(app, "Falso").nth(1)).toBeDisabled();
  await game.continue();
  expect(await game.record(2)).toMatchObject({ grade: 67 });

  // A questionnaire without questions does not block the game.
  await app.button("Avanzar").click();
  await app.button("Siguiente").click();
  await game.expectEnd();
  await game.expectPoints(0);
});

test("a deck springs back from a short drag, and is answered by swipes and by a button", async ({ app, cloud }) => {
  const game = await playGame(app, cloud, [statementDeck, { type: "GameSwipeTF", title: "Vacío" }]);
  await app.page.setViewportSize({ width: 390, height: 640 });
  const { mouse } = app.page;
  const level = app.text(/^Nivel \d$/);
  const left = async () => Math.round((await level.boundingBox())?.x ?? Number.NaN);
  const dragBy = async (distance: number) => {
    await level.hover();
    const box = await level.boundingBox();
    await mouse.down();
    await mouse.move(195 + distance, box?.y ?? 0, { steps: 10 });
  };

  const atRest = await left();
  await dragBy(50);
  await expect.poll(left).toBeGreaterThan(atRest + 25);
  await mouse.up();
  await expect.poll(left).toBe(atRest);

  await dragBy(160);
  await mouse.up();
  await expect(app.text("Correcto")).toBeVisible();
  await app.button("SIGUIENTE").click();
  await dragBy(-160);
  await mouse.up();
  await expect(app.text("Si el dolor sigue, repítelo y mide troponina.")).toBeVisible();
  // The second press of a double one lands on "FALSO", and answers nothing.
  await app.button("SIGUIENTE").dblclick({ position: { x: 30, y: 30 } });
  await app.button("VERDADERO").click();
  await expect(app.text("Revisa tu respuesta")).toBeVisible();
  await expect(app.button("Continuar")).toBeHidden();
  await app.button("SIGUIENTE").click();

  await expect(app.text("¡Listo! Has respondido todas las afirmaciones.")).toBeVisible();
  await expect(app.text("Recuerda: ante la duda, repite el trazo.")).toBeVisible();
  // On so low a screen, only because the page has moved up to it.
  await expect(app.button("Continuar")).toBeInViewport({ ratio: 1 });
  await game.continue();
  expect(await game.record(1)).toMatchObject({
    grade: 67,
    customData: { selectedAnswers: [{ answer: "true" }, { answer: "false" }, { answer: "true", isCorrect: false }] },
  });

  await game.review(statementDeck.title);
  await expect(app.text("Recuerda: ante la duda, repite el trazo.")).toBeVisible();
  await game.continue();
  expect(await game.record(1)).toMatchObject({ grade: 67 });

  // A deck without statements does not block the game.
  await game.continue();
  await game.expectEnd();
});
