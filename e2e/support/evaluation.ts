import { expect } from "@playwright/test";
import { oneRightOption } from "../../local-cloud/samples/games/chapters/chooseOptions";
import { RIGHT_ANSWERS } from "../../local-cloud/samples/games/chapters/finalEvaluation";
import type { App } from "./App";
import { firstPageTexts, paintedPage } from "./pdf";

/** Whether an answer earns a badge can depend on how fast the machine is, so whichever shows is closed. */
export async function closeBadgesAsTheyCome(app: App): Promise<void> {
  const badge = app.page.getByRole("dialog").filter({ hasText: "Insignia desbloqueada" });
  await app.page.addLocatorHandler(badge, () => badge.getByRole("button", { name: "Continuar" }).click());
}

/** Plays the sample evaluation from its first question to its results, with the first `right` answers right. */
export async function answerEvaluation(app: App, right: number): Promise<void> {
  const options = app.page.getByRole("radio");
  for (const [position, answer] of RIGHT_ANSWERS.entries()) {
    await expect(app.text(`Pregunta ${position + 1} de 5`)).toBeVisible();
    await (position < right ? options.filter({ hasText: answer }) : options.last()).click();
    await app.button(position < 4 ? "Siguiente" : "Terminar").click();
  }
}

/** From the cover of a short sample game to the intro of its evaluation. */
export async function reachEvaluation(app: App): Promise<void> {
  await app.button("Jugar").click();
  await expect(app.text(oneRightOption.settings.title)).toBeVisible();
  await app.page.getByRole("checkbox").first().click();
  await app.button("Verificar").click();
  await app.button("Continuar").click();
  await expect(app.button("Comenzar evaluación")).toBeVisible();
}

/** The texts of the certificate that the viewer is showing. */
export async function certificateTexts(app: App): Promise<string[]> {
  await expect(paintedPage(app, 1)).toBeVisible();
  const download = app.page.waitForEvent("download");
  await app.button("Descargar").click();
  return firstPageTexts(await (await download).path());
}
