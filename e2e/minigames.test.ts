import { expect } from "@playwright/test";
import { severalRightOptions } from "../local-cloud/samples/games/chapters/chooseOptions";
import { test } from "./support/fixtures";
import { playGame } from "./support/games";

test("a multiple choice is answered wrongly, corrected, stored and reviewed", async ({ app, cloud }) => {
  const option = (name: string) => app.page.getByRole("checkbox", { name });
  const game = await playGame(app, cloud, [severalRightOptions, { type: "GameChooseOptions", title: "Vacía" }]);
  await expect(app.button("Verificar")).toBeDisabled();
  await app.button("Ayuda").click();
  await expect(app.text("Selecciona las opciones correctas")).toBeVisible();

  await option("Hipertensión arterial").click();
  await option("Edad").click();
  await expect(app.button("Continuar")).toBeHidden();
  await app.button("Verificar").click();
  await expect(app.text("Opciones incorrectas:• Edad")).toBeVisible();
  await expect(app.text("Te faltan:• Tabaquismo")).toBeVisible();

  await app.button("Volver a intentar").click();
  await option("Edad").click();
  await option("Tabaquismo").click();
  await app.button("Verificar").click();
  await expect(app.text("¡Excelente trabajo!")).toBeVisible();
  await game.continue();
  const record = await game.record(1);
  expect(record).toMatchObject({ grade: 100, finished: true, customData: { selectedOptions: [2, 0] } });

  await game.review(severalRightOptions.title);
  await expect(option("Tabaquismo")).toBeChecked();
  await expect(option("Edad")).toBeDisabled();
  await game.continue();

  // A question without options does not block the game.
  await game.continue();
  await game.expectEnd();
  await game.expectPoints(0);
  expect(await game.record(1)).toEqual(record);
});
