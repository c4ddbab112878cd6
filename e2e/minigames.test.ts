import { expect } from "@playwright/test";
import sharp from "sharp";
import { severalRightOptions } from "../local-cloud/samples/games/chapters/chooseOptions";
import { illustratedFile, pictureResource } from "../local-cloud/samples/games/chapters/resourceFile";
import { titleCard } from "../local-cloud/samples/games/chapters/titleCard";
import { test } from "./support/fixtures";
import { playGame } from "./support/games";
import { paintedPage } from "./support/pdf";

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

test("a cover opens its resources, the title card types itself, and a file has to be opened", async ({
  app,
  cloud,
}) => {
  const white =
    '<svg xmlns="http://www.w3.org/2000/svg" width="90" height="160"><path d="M0 0H90V70H0" fill="#fff"/></svg>';
  await cloud.putObject(
    "public/juegos/clara.png",
    await sharp(Buffer.from(white)).flatten().png().toBuffer(),
    "image/png",
  );
  const game = await playGame(app, cloud, [titleCard, illustratedFile, pictureResource], {
    at: 0,
    moduleSettings: { backgroundColor: "#000000", personImage: { key: "juegos/clara.png" } },
  });
  // The picture's bright top decides, not its dark remainder or the dark background.
  await expect(app.text("Módulo de prueba")).toHaveCSS("color", "rgb(0, 0, 0)");
  await app.button("Recursos").click();
  await expect(app.button("Anatomía del corazón")).toContainText("IMG");
  await app.button("Manual de guardia").click();
  await expect(paintedPage(app, 1)).toBeVisible();
  await app.button("Cerrar").click();
  await app.button("Jugar").click();

  await expect(app.button("Continuar")).toBeVisible();
  const ticks = app.events("haptic").filter(({ kind }) => kind === "selection").length;
  const characters = [titleCard.title, titleCard.settings.subtitle].map(({ length }) => Math.floor(length / 4));
  // Three presses of the cover, and every fourth character of the two lines.
  expect(ticks).toBe(characters.reduce((sum, count) => sum + count, 3));
  await game.continue();

  await expect(app.text(illustratedFile.title)).toBeVisible();
  await expect(app.button("Continuar")).toBeHidden();
  await app.button("Abrir recurso").click();
  await expect(paintedPage(app, 1)).toBeVisible();
  await app.button("Cerrar").click();
  await expect(app.text("Recurso abierto en la app.")).toBeVisible();
  await game.continue();

  // A chapter without a file does not block the game.
  await expect(app.text(pictureResource.title)).toBeVisible();
  await game.continue();
  await game.expectEnd();
});
