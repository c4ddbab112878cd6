/*
 * Plays game chapters end to end in the browser against a local cloud and checks both what the
 * player sees and what gets stored. playGame starts a module from a list of chapters and returns a
 * handle that moves on, opens reviews and reads records, which are numbered from 1 in the order of
 * that list. Several tests keep the record of a finished chapter, open that chapter again for
 * review and then require the record to be equal to the kept one. The record therefore has to be
 * read before the review starts. Badges can cover the next button, so they are closed once by hand
 * or by a helper that is set up in advance.
 */
import { expect, type Locator } from "@playwright/test";
import sharp from "sharp";
import { accounts } from "../local-cloud/samples/accounts";
import { severalRightOptions } from "../local-cloud/samples/games/chapters/chooseOptions";
import { comic } from "../local-cloud/samples/games/chapters/comic";
import { dragToMatch, oneInEachCategory, severalInEachCategory } from "../local-cloud/samples/games/chapters/dragging";
import { gridOfFour, hiddenObjects } from "../local-cloud/samples/games/chapters/exploring";
import { blanksInSentences, questionsWithOneBlank } from "../local-cloud/samples/games/chapters/fill";
import { longFlipCard } from "../local-cloud/samples/games/chapters/flipCard";
import { illustratedFile, pictureResource } from "../local-cloud/samples/games/chapters/resourceFile";
import { titleCard } from "../local-cloud/samples/games/chapters/titleCard";
import { art } from "../local-cloud/samples/games/gameRecords";
import { closeBadgesAsTheyCome } from "./support/evaluation";
import { test } from "./support/fixtures";
import { playGame } from "./support/games";
import { paintedPage } from "./support/pdf";
import { colourAt, dragOnto, isGrey } from "./support/pointerAndPixels";

// The second chapter has a type and a title but no settings at all, so it stands for a question
// without options.
test("a multiple choice is answered wrongly, corrected, stored and reviewed", async ({ app, cloud }) => {
  const option = (name: string) => app.page.getByRole("checkbox", { name });
  const game = await playGame(app, cloud, [severalRightOptions, { type: "GameChooseOptions", title: "Vacía" }]);
  await expect(app.button("Verificar")).toBeDisabled();
  await app.button("Ayuda").click();
  await expect(app.text("Selecciona las opciones correctas")).toBeVisible();

  await option("Hipertensión arterial").click();
  await option("Edad").click();
  // Ticking options is not an answer yet: the way on stays hidden until a check has succeeded.
  await expect(app.button("Continuar")).toBeHidden();
  await app.button("Verificar").click();
  await expect(app.text("Opciones incorrectas:• Edad")).toBeVisible();
  await expect(app.text("Te faltan:• Tabaquismo")).toBeVisible();

  await app.button("Volver a intentar").click();
  // A retry keeps the earlier ticks, so this click clears Edad, and Hipertensión arterial needs no
  // second click.
  await option("Edad").click();
  await option("Tabaquismo").click();
  await app.button("Verificar").click();
  await expect(app.text("¡Excelente trabajo!")).toBeVisible();
  await game.continue();
  const record = await game.record(1);
  // The two options are stored as 2 and then 0, not in ascending order. toMatchObject compares
  // arrays by position and length, so sorting them before storing would fail here.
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

/**
 * toHaveCSS compares with the computed style, which browsers give in the rgb() form, so hex values
 * would not match.
 */
const GREEN = "rgb(20, 184, 122)";
const RED = "rgb(229, 72, 77)";
const BLUE = "rgb(19, 108, 255)";

test("a comic explains itself once, takes each picture's colour and ends on the last tap", async ({ app, cloud }) => {
  // So slow that only a tap lights a caption.
  const slowComic = { ...comic, settings: { ...comic.settings, textRevealSpeed: 600_000 } };
  // With no closing chapter after it, the comic is the last chapter, so its last tap ends the
  // whole game.
  const game = await playGame(app, cloud, [slowComic], { closingChapter: false });
  // Takes the darkest of the channels at one point near the left edge. A result above 200 means
  // that no channel is dark, so the page is close to white there.
  const brightness = async () => Math.min(...(await colourAt(app, 4, 150)));
  // The caption is made of single letters with their own opacity: 0.15 before it is lit and 1
  // after. One letter is enough to tell the two states apart.
  const firstLetter = app.text("S").first();
  await app.button("¡Empezar!").click();
  await expect(app.text("Modo cómic: Toca para revelar el texto")).toBeVisible();
  await expect(firstLetter).toHaveCSS("opacity", "0.15");

  await firstLetter.click();
  await expect(firstLetter).toHaveCSS("opacity", "1");
  await expect(app.text(/^Modo cómic/)).toBeHidden();
  await app.button("Siguiente viñeta").click();
  // The caption colour follows the background: black on this bright page, white on the next panel.
  await expect(app.text("• con náusea")).toHaveCSS("color", "rgb(0, 0, 0)");
  await expect.poll(brightness).toBeGreaterThan(200);

  // Lights the whole caption with one press and then moves on. At the slow speed set above,
  // waiting for the text to appear by itself would run into the timeout.
  const turnPage = async () => {
    await app.button("Revelar el texto").click();
    await app.button("Siguiente viñeta").click();
  };
  await turnPage();
  await expect(app.text("☐ Aspirina masticada")).toHaveCSS("color", "rgb(255, 255, 255)");
  await expect(app.page.locator("img")).toHaveCount(1);
  // Kept for the comparison after the next turn, where the same image must still be there.
  const picture = await app.page.locator("img").getAttribute("src");
  await turnPage();
  // Without a picture of its own, a panel has its configured colour and keeps the last picture.
  await expect(app.page.getByRole("columnheader")).toHaveText(["Signo", "Valor"]);
  // colourAt reads the page once, so polling repeats the reading until the background has reached
  // the configured colour.
  await expect.poll(() => colourAt(app, 4, 150)).toEqual([30, 41, 59]);
  await expect(app.page.locator("img")).toHaveAttribute("src", picture ?? "");
  await turnPage();
  // Panel 1 was left by the first press of the next button and panels 2 to 4 by three turns, so
  // panel 5 is open now. Reaching the last panel stores nothing; only the tap that leaves it does.
  expect(await game.record(1)).toBeNull();
  // Has to be in place before the last turn, because a badge that comes with the end of the comic
  // would lie over the button pressed next.
  await closeBadgesAsTheyCome(app);
  await turnPage();

  await app.button("Volver a Jugar").click();
  await app.button("Jugar").click();
  // The second run starts on the panel itself, without the introduction, so the first turn already
  // leads to panel 2.
  await turnPage();
  await expect(app.field("Viñeta 2 de 5")).toBeVisible();
  await expect(app.button("¡Empezar!")).toBeHidden();
});

// The query for the stored run fails from before the game opens until just before the last tap.
// The run is thus found only when the comic is about to end.
test("a comic is read anew when its run could only be found at its end", async ({ app, cloud }) => {
  const [panel] = comic.settings.imageText_array;
  const outage = await cloud.fail("viewedProductByUser");
  const game = await playGame(app, cloud, [{ ...comic, settings: { imageText_array: [panel] } }]);
  // Here the cover is still showing after playGame, unlike in the test above, so the game has to
  // be started by hand.
  await app.button("Jugar").click();
  await app.button("¡Empezar!").click();
  await app.button("Revelar el texto").click();
  // Must come after the caption is lit and before the last tap. The comic has a single panel, so
  // the first of the three presses below ends the first reading, and the other two are a full
  // second reading.
  await outage.lift();
  // The stored run resumes at this comic.
  for (const step of ["Siguiente viñeta", "Revelar el texto", "Siguiente viñeta"]) await app.button(step).click();
  await game.expectEnd();
});

test("a wrong chip shakes the zone, a right one scores, and a review shows the last answer", async ({ app, cloud }) => {
  const zone = app.field("Zona de respuesta");
  const game = await playGame(app, cloud, [dragToMatch]);
  await app.button("Ayuda").click();
  await expect(app.text("...hacia la zona...")).toBeVisible();
  await app.button("Cerrar ayuda").click();

  // Neither a touch nor a release beside the zone is an answer, or leaves the zone tinted.
  await app.button("Circunfleja").click();
  await dragOnto(app.button("Circunfleja"), app.text(dragToMatch.settings.title));
  // Waiting for four haptic events makes sure that the touch and the stray drag have both been
  // handled. Without it, the checks of the zone could pass before anything had happened to it.
  await expect.poll(() => app.events("haptic").length).toBe(4);
  await expect(zone).toHaveText("Suelta aquí");
  await expect(zone).not.toHaveCSS("border-color", BLUE);

  // The shake is over quickly, so looking at the zone after the drop could miss it. The observer
  // is attached before the drop and notes any sideways shift in an object that stays in the page,
  // while the test holds a handle to it.
  const shaken = await zone.evaluateHandle((view) => {
    const seen = { moved: false };
    new MutationObserver(() => {
      // The field e of the matrix is the horizontal translation. Because of ||= the flag stays
      // true once set, even after the zone is back at 0.
      seen.moved ||= new DOMMatrix(view.style.transform).e !== 0;
    }).observe(view, { attributes: true });
    return seen;
  });
  await dragOnto(app.button("Circunfleja"), zone);
  await expect(zone).toHaveCSS("border-color", RED);
  await expect(app.text(/^Piensa en la cara del corazón/)).toBeVisible();
  await expect(app.button("Circunfleja")).toBeDisabled();
  // jsonValue reads the object in the page afresh on each poll, so a shift noted after the first
  // reading still counts.
  await expect.poll(() => shaken.jsonValue()).toEqual({ moved: true });

  await dragOnto(app.button("Coronaria derecha"), zone);
  await game.closeBadge();
  await expect(app.text("Correcto")).toBeVisible();
  await game.expectPoints(100);

  // The first badge was awaited explicitly above; from here on, badges are closed whenever they
  // turn up, so the loop needs no step for them.
  await closeBadgesAsTheyCome(app);
  for (const chip of ["Descendente anterior", "Circunfleja"]) {
    await app.button("Siguiente pregunta").click();
    await dragOnto(app.button(chip), zone);
    await expect(zone).toHaveCSS("border-color", GREEN);
  }
  // After the last question the result has to be opened first; only then does the way on appear.
  await expect(app.button("Continuar")).toBeHidden();
  await app.button("Finalizar").click();
  await expect(app.text("3 de 3 correctas")).toBeVisible();
  await game.continue();
  const record = await game.record(1);
  // The keys are question positions from 0. The first question took a wrong chip and then the
  // right one, so it has 2 tries and still holds the wrong chip as its first answer, while the
  // third took 1 try.
  expect(record).toMatchObject({ customData: { answerStats: { 0: { firstAnswer: 3, tries: 2 }, 2: { tries: 1 } } } });

  await game.review(dragToMatch.title);
  // Circunfleja was the right answer to the third question, so the review opens on the last
  // question and not on the first.
  await expect(zone).toHaveText("Circunfleja");
  await game.continue();
  expect(await game.record(1)).toEqual(record);
});

test("on a small screen a long word stays whole, and a right drop brings the next button into view", async ({
  app,
  cloud,
}) => {
  await app.page.setViewportSize({ width: 360, height: 640 });
  const word = "Electrocardiograma";
  // Only the label of the first option changes. It keeps the id 1, so it is still the right answer
  // to the first question and dropping it earns the badge awaited below.
  const connectOptions_array = [{ id: 1, label: word }, ...dragToMatch.settings.connectOptions_array.slice(1)];
  const game = await playGame(app, cloud, [
    { ...dragToMatch, settings: { ...dragToMatch.settings, connectOptions_array } },
  ]);
  // A box lower than 25 pixels has room for one line of text, while a broken word would need two.
  // If the word has no box, the height is undefined and the matcher fails instead of passing.
  const expectOneLine = async (within: Locator) =>
    expect((await within.getByText(word).last().boundingBox())?.height).toBeLessThan(25);
  const zone = app.field("Zona de respuesta");
  await expectOneLine(app.button(word));
  await app.button(word).scrollIntoViewIfNeeded();
  await dragOnto(app.button(word), zone);
  await game.closeBadge();
  await expectOneLine(zone);
  // A ratio of 1 asks for the entire button to be in view. The test does not scroll after the
  // drop, so the app has to do it.
  await expect(app.button("Siguiente pregunta")).toBeInViewport({ ratio: 1 });
});

test("concepts are sorted by drags and taps, also on a scrolled page, and graded box by box", async ({
  app,
  cloud,
}) => {
  // The small window makes the page longer than the screen, which the scrolled drag further down
  // depends on.
  await app.page.setViewportSize({ width: 360, height: 600 });
  const box = (name: string) => app.page.getByRole("group", { name });
  // Places a concept without dragging: the first tap picks it up, the hint confirms that, and the
  // second tap names the box. Waiting for the hint keeps the second tap from coming before the
  // concept is picked up. tap needs a browser context with touch support.
  const tapInto = async (concept: string, category: string) => {
    await app.button(concept).tap();
    await expect(app.text(`Toca una categoría para colocar «${concept}»`)).toBeVisible();
    // Playwright taps the centre by default. The position near the corner avoids the middle of the
    // box, where concepts placed earlier may lie.
    await app.button(`Colocar en ${category}`).tap({ position: { x: 20, y: 16 } });
  };
  const game = await playGame(app, cloud, [oneInEachCategory, severalInEachCategory]);
  await dragOnto(app.button("Aspirina"), box("Anticoagulante"));
  await expect(box("Anticoagulante")).toContainText("Aspirina");
  // A box that is taken refuses a second concept.
  await dragOnto(app.button("Omeprazol"), box("Anticoagulante"));
  await tapInto("Atorvastatina", "Hipolipemiante");
  // Aspirina and Atorvastatina are placed, but the box Antiagregante is still empty, so there is
  // nothing to check yet.
  await expect(app.button("Comprobar")).toBeDisabled();
  // Scrolls on purpose before the next drag, so that a drop zone measured at another scroll
  // position would no longer match the pointer.
  await app.button("Comprobar").scrollIntoViewIfNeeded();
  // Moves Aspirina from one box to another. This also frees Anticoagulante, which takes Omeprazol
  // two steps later.
  await dragOnto(app.button("Aspirina"), box("Antiagregante"));
  await expect(box("Antiagregante")).toContainText("Aspirina");
  await tapInto("Omeprazol", "Anticoagulante");
  await app.button("Comprobar").click();
  await expect(box("Antiagregante")).toHaveCSS("border-color", GREEN);
  await expect(box("Anticoagulante")).toHaveCSS("border-color", RED);
  await game.continue();
  const record = await game.record(1);
  // Aspirina and Atorvastatina are right and Omeprazol is wrong: 2 of 3 boxes give 66.7, stored as
  // 67. The chapter counts as finished all the same.
  expect(record).toMatchObject({ grade: 67, finished: true });

  const concepts = severalInEachCategory.settings.options_array.map(({ text }) => text);
  // In this chapter a box takes several concepts, so all of them can go into the same one.
  for (const concept of concepts) await tapInto(concept, "Isquemia");
  // Taking a concept out returns it to the unplaced ones, and the check is disabled again until it
  // has a box.
  await app.button("Quitar Opresivo").click();
  await expect(app.button("Comprobar")).toBeDisabled();
  await tapInto("Opresivo", "Pared torácica");
  await app.button("Comprobar").click();
  await expect(app.text("Retroalimentación")).toBeVisible();
  await app.button("Cerrar").click();
  await app.button("Reintentar").click();
  // A retry empties the boxes, so all concepts are placed again. The first two of the list belong
  // to Isquemia and the others to Pared torácica.
  for (const [place, concept] of concepts.entries()) await tapInto(concept, place < 2 ? "Isquemia" : "Pared torácica");
  await app.button("Comprobar").click();
  await expect(app.text("Excelente")).toBeVisible();
  await app.button("Cerrar").click();
  await game.continue();
  expect(await game.record(2)).toMatchObject({ grade: 100 });

  await game.review(oneInEachCategory.title);
  // The player had put Omeprazol here. The review shows the right concept instead, while the
  // stored record keeps its grade of 67.
  await expect(box("Anticoagulante")).toContainText("Enoxaparina");
  await expect(app.button("Enoxaparina")).toBeDisabled();
  await game.continue();
  expect(await game.record(1)).toEqual(record);
});

test("blanks are filled in both forms, on a page coloured by the picture's edges", async ({ app, cloud }) => {
  // Without exact, a name also matches as a part of a longer one and regardless of case, so a
  // short answer could hit several options.
  const pick = (name: string) => app.page.getByRole("radio", { name, exact: true }).click();
  // Returns a function, so that poll can read the colour again and again. Each channel may be up
  // to 5 off: for an expected 255, a reading of 250 passes and 249 does not. A channel without an
  // expected value becomes NaN and fails.
  const isNear = (expected: number[], y: number) => async () =>
    (await colourAt(app, 4, y)).every((channel, index) => Math.abs(channel - Number(expected[index])) < 6);
  const game = await playGame(app, cloud, [blanksInSentences, questionsWithOneBlank]);
  // One reading near the top and one near the bottom: the page has a different colour at either
  // end.
  await expect.poll(isNear([255, 243, 214], 70)).toBe(true);
  await expect.poll(isNear([15, 118, 110], 800)).toBe(true);

  await pick("electrocardiograma");
  await game.closeBadge();
  await closeBadgesAsTheyCome(app);
  // The sentence has a second blank, so one right word is not enough to move on.
  await expect(app.button("Siguiente")).toBeDisabled();
  await pick("60 minutos");
  await expect(app.text("En una hora se pierde mucho miocardio.")).toBeVisible();
  await expect(app.field(/electrocardiograma en menos de 60 minutos/)).toBeVisible();
  await app.button("Siguiente").click();
  await pick("troponina");
  await app.button("Siguiente").click();
  // The counter names the blank that is to be filled now, so it shows 4 of 4 while the last one is
  // still open.
  await expect(app.text("4 de 4")).toBeVisible();
  await expect(app.button("Continuar")).toBeHidden();
  await pick("fibrinólisis");
  await game.continue();
  const record = await game.record(1);
  // Three of the four blanks were right, which gives 75. The wrong choice is stored as it was
  // made, under a key of two parts joined by a colon.
  expect(record).toMatchObject({ grade: 75, customData: { selectedAnswers: { "llegada:plazo": "60 minutos" } } });

  await pick("12 meses");
  await app.button("Siguiente").click();
  await pick("alta");
  await game.continue();
  expect(await game.record(2)).toMatchObject({ grade: 100 });

  await game.review(blanksInSentences.title);
  // The review fills in the right answer, 10 minutos, although the player chose 60 minutos; the
  // last check makes sure that this does not reach the record.
  await expect(app.field(/electrocardiograma en menos de 10 minutos/)).toBeVisible();
  await game.continue();
  expect(await game.record(1)).toEqual(record);
});

test("a card is flipped, every tile opened and every object found before the way on shows", async ({ app, cloud }) => {
  const wayOn = app.button("Continuar");
  const chapters = [longFlipCard, gridOfFour, hiddenObjects];
  const game = await playGame(app, cloud, chapters);
  await expect(app.text("Haz click para voltear la tarjeta")).toBeVisible();
  await app.button("Voltear tarjeta").click();
  await app.button("Voltear de regreso").click();
  // One look at the back is not enough here: once the card shows its front again, the way on is
  // still hidden.
  await expect(wayOn).toBeHidden();
  await app.button("Voltear tarjeta").click();
  const lastLine = app.text(/requieren cuidados intensivos/);
  await expect(lastLine).not.toBeInViewport();
  await expect(async () => {
    await app.wheel(300);
    await expect(lastLine).toBeInViewport({ timeout: 100 });
  }).toPass();
  await game.continue();

  // An opened tile gets a new accessible name, and Troponina is opened again under it. Five
  // openings must still count as four tiles, and the way on has to be hidden before the fifth.
  for (const tile of ["Troponina", "Electrocardiograma", "Troponina, explorado", "Ecocardiograma", /^Radiografía/]) {
    await expect(wayOn).toBeHidden();
    await app.button(tile).click();
    await app.button("Entendido").click();
    await expect(app.text("DETALLE")).toBeHidden();
  }
  await expect(app.text("4/4")).toBeVisible();
  await game.continue();

  // The picture underneath is in colour, so grey can only come from the indicator.
  await expect.poll(() => isGrey(app.button("Monitor"))).toBe(true);
  for (const object of ["Monitor", "Radiografía", "Estetoscopio", "Aspirina"]) {
    await expect(wayOn).toBeHidden();
    await app.button(object).click();
    await app.button("Entendido").click();
    // The sheet must be gone before the next object is clicked, as it lies over the picture.
    await expect(app.button("Entendido")).toBeHidden();
  }
  await expect(app.text("¡Encontraste todos los 4 objetos!")).toBeVisible();
  await expect(app.page.locator('[aria-hidden] > [style*="rotate("]')).toHaveCount(42);
  await app.button("Seguir explorando").click();
  // Finding an object changes its name and takes away the grey, so the button is looked up under
  // the new name.
  expect(await isGrey(app.button("Monitor, encontrado"))).toBe(false);
  await game.continue();
  const records = () => Promise.all([1, 2, 3].map((number) => game.record(number)));
  const stored = await records();
  // The ids stand in the order of opening. Troponina was opened twice but is listed once, since an
  // extra entry would change the length of the array and fail the match.
  expect(stored).toMatchObject([
    { finished: true },
    { customData: { clickedItems: ["troponina", "ecg", "eco", "placa"] } },
    { customData: { clickedItems: ["monitor", "placa", "indicator-1", "aspirina"] } },
  ]);

  // One text for each chapter that shows only in its solved state, in the order of the chapters.
  // The reviews must show them without any press.
  const solved = [/^Estima el pronóstico/, "4/4", "Completo"];
  for (const [place, { title }] of chapters.entries()) {
    await game.review(title);
    await expect(app.text(solved[place] ?? "")).toBeVisible();
    await game.continue();
  }
  expect(await records()).toEqual(stored);
});

test("empty content, an unanswerable question, a missing picture or stacked places never block a game", async ({
  app,
  cloud,
}) => {
  const empty = ["GameComicViewer", "GameConnect", "GameFill", "GameGrid", "GameInteractiveImage"];
  // Builds a chapter with a single place that has coordinates but no title or text, so that only
  // the picture differs between the two uses.
  const oneObject = (bg_image: unknown) => ({
    type: "GameInteractiveImage",
    title: "Un objeto",
    settings: { bg_image, indicators_array: [{ x: 10, y: 30 }] },
  });
  // Nothing is stored under this key when the game starts. The picture is uploaded halfway through
  // the test.
  const missing = { key: "juegos/missing.webp" };
  const game = await playGame(app, cloud, [
    ...empty.map((type) => ({ type, title: "Vacía", settings: { title: {}, backgroundColor: "#zz", grid_array: 3 } })),
    { type: "GameConnect", title: "Sin respuesta", settings: { questions_array: [null], options_array: ["A"] } },
    { type: "GameGrid", title: "Una ficha", settings: { grid_array: [{ title: "Troponina", img: missing }] } },
    oneObject(missing),
    oneObject(art("heart")),
    { type: "GameInteractiveImage", title: "Sin lugar", settings: { indicators_array: [null, null] } },
    { type: "GameMap", title: "Sin lugar", settings: { mapItems_array: [null, null] } },
    { type: "GamingPortal", title: "Sin botón", settings: { showCTA: false } },
  ]);
  // The first five chapters have unusable settings: an object as title, an invalid colour and a
  // number as list. One press has to finish each of them, and position 0 belongs to record 1.
  for (const position of empty.keys()) {
    await game.continue();
    await expect.poll(() => game.record(position + 1)).toMatchObject({ finished: true });
  }
  // The only question is null and cannot be answered, so finishing has to be possible without an
  // answer and counts as 0 of 1.
  await app.button("Finalizar").click();
  await expect(app.text("0 de 1 correctas")).toBeVisible();
  await game.continue();

  // The tile's picture cannot be loaded either, so it has to be usable by its text alone.
  await app.text("Troponina").click();
  await app.button("Entendido").click();
  await game.continue();
  await expect(app.text("Esta imagen no está disponible.")).toBeVisible();
  // The upload must come before the retry, which then finds a picture under the same key as
  // before.
  await cloud.putObject(
    `public/${missing.key}`,
    await sharp({ create: { width: 4, height: 3, channels: 3, background: "#88f" } })
      .webp()
      .toBuffer(),
    "image/webp",
  );
  await app.button("Reintentar").click();
  // The same steps play both chapters with one object: first the one whose picture has just
  // arrived, then the one with the heart.
  for (const _ of ["late", "low"]) {
    await app.button("Elemento 1").click();
    await app.button("Entendido").click();
    await expect(app.button("Seguir explorando")).toBeInViewport({ ratio: 1 });
    await app.button("Seguir explorando").click();
    await game.continue();
  }

  // Both places are null and have no coordinates of their own. Playwright clicks only what is not
  // covered by something else, so each object must be reachable in turn even where the places
  // coincide.
  for (const object of ["Elemento 2", "Elemento 1"]) {
    await app.button(object).click();
    await app.button("Entendido").click();
  }
  await app.button("Seguir explorando").click();
  await game.continue();
  for (const point of ["Punto 2", "Punto 1"]) {
    await app.button(point).click();
    await app.button("Cerrar").click();
  }
  await game.continue();
  // The first press leaves the map, and this one the last chapter, which is configured without its
  // own button.
  await game.continue();
  await game.expectEnd();
});

test("a cover opens its resources, the title card types itself, and a file has to be opened", async ({
  app,
  cloud,
}) => {
  // White covers the top 70 of 160 rows and the rest is transparent. flatten then fills the
  // transparent part with its default, black, so less than half of the picture is bright.
  const white =
    '<svg xmlns="http://www.w3.org/2000/svg" width="90" height="160"><path d="M0 0H90V70H0" fill="#fff"/></svg>';
  await cloud.putObject(
    "public/juegos/clara.png",
    await sharp(Buffer.from(white)).flatten().png().toBuffer(),
    "image/png",
  );
  // Position 0 leaves the game on the cover instead of the first chapter.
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

  // The way on marks the end of the typing. Counting the ticks earlier would give too few.
  await expect(app.button("Continuar")).toBeVisible();
  const ticks = app.events("haptic").filter(({ kind }) => kind === "selection").length;
  // The division is rounded down for each line separately: two lines of 6 characters would give 1
  // + 1 = 2 ticks, not the 3 of one line of 12.
  const characters = [titleCard.title, titleCard.settings.subtitle].map(({ length }) => Math.floor(length / 4));
  // Three presses of the cover, and every fourth character of the two lines.
  expect(ticks).toBe(characters.reduce((sum, count) => sum + count, 3));
  await game.continue();

  await expect(app.text(illustratedFile.title)).toBeVisible();
  await expect(app.button("Continuar")).toBeHidden();
  await app.button("Abrir recurso").click();
  await expect(paintedPage(app, 1)).toBeVisible();
  await app.button("Cerrar").click();
  // Having opened the file once is enough, and the chapter says so after the viewer is closed.
  await expect(app.text("Recurso abierto en la app.")).toBeVisible();
  await game.continue();

  // A chapter without a file does not block the game.
  await expect(app.text(pictureResource.title)).toBeVisible();
  await game.continue();
  await game.expectEnd();
});

test("a cover, a title card, a comic and a file are reviewed without a trace", async ({ app, cloud }) => {
  // Position 4 lies beyond the three listed chapters, so they count as passed and can be reviewed
  // without being played first.
  const game = await playGame(app, cloud, [titleCard, comic, illustratedFile], { at: 4 });
  // Takes the user's complete records before the first review, so the comparison at the end
  // notices new records as well as changed fields.
  const stored = await cloud.records("ViewedProduct", { userId: accounts.empty.email });

  // The cover is reviewed like a chapter; playing from there leads back to the end, where the run
  // stands.
  await game.review("Módulo de prueba");
  await app.button("Jugar").click();
  await game.expectEnd();

  await game.review(titleCard.title);
  await expect(app.text(titleCard.settings.subtitle)).toBeVisible();
  await game.continue();

  // Every caption is lit at once, and the last panel leads back to the first.
  await game.review(comic.title);
  for (const panel of [2, 3, 4, 5, 1]) {
    await app.button("Siguiente viñeta").click();
    await expect(app.field(`Viñeta ${panel} de 5`)).toBeVisible();
  }
  await game.continue();

  await game.review(illustratedFile.title);
  // Even in a review the file has to be opened before the way on appears.
  await expect(app.button("Continuar")).toBeHidden();
  await app.button("Abrir recurso").click();
  await app.button("Cerrar").click();
  await game.continue();
  await game.expectEnd();
  expect(await cloud.records("ViewedProduct", { userId: accounts.empty.email })).toEqual(stored);
});
