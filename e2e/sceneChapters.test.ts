/*
 * Plays short games made of sample lessons and checks how each kind of chapter is worked, when it
 * lets the player go on and what it records. playGame() starts the list and gives the handle by
 * which a test continues, reads the record of a lesson by its number from 1, reviews one by title
 * or expects the end. Lessons follow in the order of the list, so the steps of a test must keep to
 * it. Pointer strokes, pixel colours, video positions and screenshots stand in for what a player
 * does and sees.
 */
import { expect } from "@playwright/test";
import { careMap, demonstrationMap } from "../local-cloud/samples/games/chapters/map";
import { portal, slide } from "../local-cloud/samples/games/chapters/openers";
import { scratchPicture, scratchText } from "../local-cloud/samples/games/chapters/scratch";
import { briefVideo, missingVideo } from "../local-cloud/samples/games/chapters/video";
import type { App } from "./support/App";
import { countCommits } from "./support/commits";
import { test } from "./support/fixtures";
import { playGame } from "./support/games";
import { colourAt } from "./support/pointerAndPixels";
import { videoOf } from "./support/video";

const REVIEW_BANNER = "Modo revisión - Solo consulta";

/** Drags the mouse once across the scratch card at each of these heights, and gives a point on the first line. */
async function scratchLines(app: App, heights: number[]): Promise<{ x: number; y: number }> {
  const card = await app.field("Tarjeta para rascar").boundingBox();
  if (!card) throw new Error("There is no card to scratch");
  for (const height of heights) {
    // Each height gets a press of its own, from 5 px inside the left edge to 5 px inside the
    // right, so the strokes are separate level lines with nothing scratched between them.
    await app.page.mouse.move(card.x + 5, card.y + height);
    await app.page.mouse.down();
    await app.page.mouse.move(card.x + card.width - 5, card.y + height, { steps: 3 });
    await app.page.mouse.up();
  }
  // 20 px from the right edge lies within the first stroke, which runs on to 5 px from it.
  return { x: card.x + card.width - 20, y: card.y + (heights[0] ?? 0) };
}

test("a scratch card teaches once, is erased under the mouse and opens past its half", async ({ app, cloud }) => {
  const tutorial = app.button("Cerrar tutorial y empezar a jugar");
  const game = await playGame(app, cloud, [scratchText, scratchPicture]);
  // On a busy machine it may close by itself first, which stores the same.
  await tutorial.click({ timeout: 4000 }).catch(() => expect(tutorial).toBeHidden());
  await expect.poll(() => app.stored("@ozmi_scratch_tutorial_seen")).toBe("1");

  // The amber ground shows in the stroke, and nowhere else.
  const isAmber = async (x: number, y: number) => {
    // A missing channel counts as 0 and so can't pass for amber. White fails too, since its blue
    // of 255 is not under 215.
    const [red = 0, green = 0, blue = 0] = await colourAt(app, x, y);
    return red > 245 && green > 235 && blue < 215;
  };
  await expect(app.page.locator("canvas")).toBeVisible();
  // One stroke clears 7 or 8 % of the card, and the later steps build on that share.
  const { x, y } = await scratchLines(app, [70]);
  await expect(app.text(/^[78]%$/)).toBeVisible();
  await expect.poll(() => isAmber(x, y)).toBe(true);
  // 40 px lower is height 110, where the next stroke goes, so this has to be looked at before the
  // other lines are drawn.
  expect(await isAmber(x, y + 40)).toBe(false);

  // Five more strokes make six: at 7.5 % each that is 45 %, still short of half, so there is no
  // way on. The seventh, at 310, brings about 52 % and opens the card.
  await scratchLines(app, [110, 150, 190, 230, 270]);
  await expect(app.text(/^4\d%$/)).toBeVisible();
  await expect(app.button("Continuar")).toBeHidden();
  await scratchLines(app, [310]);
  await expect(app.text("Descubierto")).toBeVisible();
  await game.continue();
  // Kept for the comparison at the end: going through the lesson again in review must leave it as
  // it was.
  const record = await game.record(1);

  await app.button("Ayuda").click();
  await expect(app.text("Cómo jugar")).toBeVisible();
  await app.button("Cerrar").click();
  // Opening the help shows the rules but does not bring the tutorial back.
  expect(await tutorial.count()).toBe(0);

  await game.review(scratchText.title);
  await expect(app.text(REVIEW_BANNER)).toBeVisible();
  await expect(app.text("Descubierto")).toBeVisible();
  await game.continue();
  await expect(app.text(scratchPicture.settings.topText)).toBeVisible();
  expect(await game.record(1)).toEqual(record);
});

test("a video can be skipped from 30 % on and ends at the end of its track", async ({ app, cloud }) => {
  // The new settings replace the old ones as a whole, so this lesson has nothing but an address at
  // which no stream is found.
  const lost = { ...missingVideo, settings: { videoUrl: "/no-existe.m3u8" } };
  // The order matters below: the first video is skipped, its copy is watched to the end, and the
  // last two can't be shown.
  const game = await playGame(app, cloud, [briefVideo, { ...briefVideo, title: "Otra vez" }, missingVideo, lost]);
  const video = videoOf(app);
  const picture = app.page.locator("video");
  const track = app.page.getByRole("slider", { name: "Posición del video" });

  // 2 of 10 seconds is 20 %, below the 30 % from which skipping is offered. At 4 seconds it is 40
  // %, the percentage that the record then holds.
  await video.standAt(2);
  await expect(app.text("0:02")).toBeVisible();
  await expect(app.button("Saltar video")).toBeHidden();
  await app.button("Reproducir video").click();
  await expect(track).toBeHidden();
  // It falls silent behind what a notification opens.
  await app.tapNotification({ screen: "Leaderboard" });
  await expect.poll(() => picture.evaluate((element: HTMLVideoElement) => element.paused)).toBe(true);
  await app.button("Volver").click();
  await app.button("Reproducir video").click();
  await video.standAt(4);
  await expect(app.button("Saltar video")).toBeVisible();
  await app.button("Saltar video").click();
  await expect.poll(() => game.record(1)).toMatchObject({ percentage: 40, finished: true });

  await expect(app.text("0:00")).toHaveCount(1);
  await expect(app.button("Continuar")).toBeHidden();
  const width = (await track.boundingBox())?.width ?? 0;
  // 2 px from the right end of the track is as good as its end, and the click seeks there without
  // playing the ten seconds.
  await track.click({ position: { x: width - 2, y: 15 } });
  // The stream survives a seek to its very end.
  await expect.poll(() => video.element.evaluate((picture: HTMLVideoElement) => picture.seeking)).toBe(false);
  // The position and the length both read 0:10 now; before the seek the position stood at 0:00.
  await expect(app.text("0:10")).toHaveCount(2);
  await game.continue();
  expect(await game.record(2)).toMatchObject({ percentage: 100, customData: { progress: 100 } });

  // Neither a lesson without a video nor a stream that fails blocks the game.
  for (const _ of [missingVideo, lost]) {
    await expect(app.text("Este video no está disponible.")).toBeVisible();
    await game.continue();
  }
  await game.expectEnd();
});

test("a video whose stream fails can be tried again, and goes on from where it stopped", async ({ app, cloud }) => {
  // Set before the game starts, so that the first request for the stream already fails. The
  // variable is reassigned later, and tryAgain() lifts whichever outage it holds at that time.
  let outage = await cloud.fail("video", { status: 404 });
  await playGame(app, cloud, [briefVideo]);
  const tryAgain = async () => {
    await expect(app.text("Este video no está disponible.")).toBeVisible();
    // The outage has to end before the button is pressed, or the new attempt would fail as well.
    await outage.lift();
    await app.button("Reintentar").click();
    await expect(app.text("0:10")).toBeVisible();
  };
  await tryAgain();

  const video = videoOf(app);
  await video.standAt(4);
  await expect(app.button("Saltar video")).toBeVisible();
  outage = await cloud.fail("video", { status: 404 });
  // The browser holds the whole stream by now, and has to be made to ask for it.
  await video.element.evaluate((picture: HTMLVideoElement) => {
    // load() resets the element and with it the position, so the time is read first and put back
    // afterwards. Without that the last check could not tell whether the app resumes at 4 seconds.
    const { currentTime } = picture;
    picture.load();
    picture.currentTime = currentTime;
  });
  await tryAgain();
  await expect(app.button("Saltar video")).toBeVisible();
  await expect.poll(video.position).toBe(4);
});

test("a slide types its words, and a map leads on once every point has been visited", async ({ app, cloud }) => {
  const game = await playGame(app, cloud, [slide, careMap, demonstrationMap]);
  await expect(app.page.getByText("Reperfunde", { exact: true })).toHaveCSS("opacity", "1");
  // A tick after every fourth of its 28 words, and one more at the last.
  await expect
    .poll(() => app.events("haptic").map(({ kind }) => kind))
    .toEqual([...Array(7).fill("selection"), "light"]);
  await game.continue();
  await app.button("Jugar").click();

  // The second name is the first point again, as it is called once visited. Going there twice must
  // neither open the way on nor add an entry: the record lists three points for four visits.
  for (const name of ["Ambulancia", "Ambulancia, visitado", "Consultorio", "Sala de hemodinamia"]) {
    await expect(app.button("Continuar")).toBeHidden();
    await app.button(name).click();
    await app.button("Cerrar").click();
  }
  await game.continue();
  const record = await game.record(2);
  const visited = ["ambulancia", "consultorio", "hemodinamia"];
  expect(record).toMatchObject({ customData: { clickedItems: visited, visitedPoints: visited, completed: true } });

  await app.button("Monterrey").click();
  await expect(app.text(/^36\.1 % de los adultos .*ENSANUT 2018/)).toBeVisible();
  // An image that failed to load has a natural width of 0, so this shows that the picture itself
  // arrived and not just its element.
  await expect(app.page.getByRole("dialog").locator("img")).toHaveJSProperty("naturalWidth", 400);
  await app.button("Cerrar").click();

  await game.review(careMap.title);
  await expect(app.text(REVIEW_BANNER)).toBeVisible();
  // In review the points show as visited from the start, without a click on any of them.
  await expect(app.button(/, visitado$/)).toHaveCount(3);
  await game.continue();
  await expect(app.button("Monterrey")).toBeVisible();
  expect(await game.record(2)).toEqual(record);
});

test.describe("in a small window, since the shader runs without a graphics card", () => {
  test.use({ viewport: { width: 240, height: 320 } });

  test("a portal's vortex moves without rendering anything again, and its button leads on", async ({ app, cloud }) => {
    const commits = await countCommits(app.page);
    const game = await playGame(app, cloud, [portal]);
    const canvas = app.page.locator("canvas");
    await expect(canvas).toBeAttached();
    // The rings turn as well, so only the canvas is left to be seen.
    const frame = async () =>
      (
        await app.page.screenshot({ style: "#app * { visibility: hidden } #app canvas { visibility: visible }" })
      ).toString("base64");

    const frames = new Set<string>();
    // A set ignores repeats, so a third member means that the canvas has shown three different
    // pictures and is moving.
    await expect.poll(async () => frames.add(await frame()).size).toBeGreaterThan(2);
    // The whole block is tried again if a commit falls between the two counts, as a late one from
    // the start of the game may. The check for more than 0 keeps a counter that counts nothing
    // from passing.
    await expect(async () => {
      const before = await commits();
      await app.page.mouse.move(30, 120);
      await app.page.mouse.down();
      await app.page.mouse.move(200, 180, { steps: 4 });
      await app.page.mouse.up();
      expect(before).toBeGreaterThan(0);
      expect(await commits()).toBe(before);
    }).toPass();

    await app.button("Pon a prueba tus conocimientos").click();
    await game.expectEnd();
  });
});
