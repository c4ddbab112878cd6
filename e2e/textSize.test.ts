/*
 * Checks that enlarged text on small screens leaves what a user needs next within reach. Each
 * entry of PLACES drives the app to one screen and gives back the one locator that matters there,
 * and a loop turns the entries into tests that set the text size before the screen opens. Two
 * longer tests follow: one drags a chip to a zone beyond the visible part of the page, and one
 * opens an interactive surgery with the phone on its side.
 */
import { expect, type Locator } from "@playwright/test";
import type { CloudControls } from "../local-cloud/controls/client";
import { accounts } from "../local-cloud/samples/accounts";
import { comic } from "../local-cloud/samples/games/chapters/comic";
import { dragToMatch } from "../local-cloud/samples/games/chapters/dragging";
import { scratchPicture } from "../local-cloud/samples/games/chapters/scratch";
import { titleCard } from "../local-cloud/samples/games/chapters/titleCard";
import { ids } from "../local-cloud/samples/ids";
import type { App } from "./support/App";
import { test } from "./support/fixtures";
import { playGame } from "./support/games";
import { openNotebook } from "./support/notebooks";
import { expectWithinReach, setTextSize } from "./support/textSize";

/**
 * Six copies of a 41 character sentence make 246 characters, the last of them a space.
 */
const LONG_TEXT = "Cada minuto de retraso cuesta miocardio. ".repeat(6);

/** Each opens a place, and gives what a user needs there to go on. */
const PLACES: Record<string, (app: App, cloud: CloudControls) => Promise<Locator>> = {
  "the first launch": async (app) => {
    await app.open("/", { firstLaunch: true });
    // An entry can return only one locator, so a second thing that must be reachable is checked
    // here, on the way.
    await expectWithinReach(app.text(/^Cursos en línea/));
    return app.button("Omitir");
  },
  "the houses' announcement": async (app) => {
    await app.open("/", { as: accounts.second, stored: { houseModalShown: null } });
    return app.button("Explorar Casa");
  },
  "a forced update": async (app) => {
    await app.open("/download-version");
    return app.button("Actualizar");
  },
  "a notebook's source": async (app) => {
    await openNotebook(app, "full");
    await app.tab("Fuentes").click();
    return app.button("Eliminar apendicitis-aguda.pdf");
  },
  "a podcast in the making": async (app, cloud) => {
    await openNotebook(app, "full");
    await app.tab("Studio").click();
    // The hold has to be in place before the click that starts the stream. Five pieces are the
    // status, the script and three segments, which is why the screen then stands at 3 of 6.
    await cloud.hold("podcast", { afterPieces: 5 });
    await app.button("Generar podcast").click();
    return app.text("3 de 6 segmentos");
  },
  "what went wrong with a podcast": async (app, cloud) => {
    await openNotebook(app, "full");
    await app.tab("Studio").click();
    // Set before the click, so that the request it sends already meets the error.
    await cloud.vary("podcast", "error-at-start");
    await app.button("Generar podcast").click();
    return app.toast("No fue posible grabar las voces del podcast.");
  },
  "the rating of an answer": async (app) => {
    await app.open("/ai-feedback?question=Dosis&answer=500&tempScore=1", { as: accounts.complete });
    return app.page.getByRole("radio", { name: "Excelente" });
  },
  "a session's audio": async (app) => {
    await app.open(`/webinar/${ids.webinar.plain}`, { as: accounts.complete });
    await app.tab("Audio").click();
    return app.button("Reproducir");
  },
  "a chapter's title card": async (app, cloud) => {
    // The spreads build a new chapter and new settings, so the shared sample stays as it is for
    // other tests.
    const chapter = { ...titleCard, title: "", settings: { ...titleCard.settings, subtitle: LONG_TEXT } };
    await playGame(app, cloud, [chapter]);
    return app.button("Continuar");
  },
  "a portal's text": async (app, cloud) => {
    const text = { presentationTitle: "Infarto agudo de miocardio", presentationDescription: LONG_TEXT };
    await playGame(app, cloud, [{ type: "GamingPortal", title: "", settings: text }]);
    // LONG_TEXT ends in a space, which is taken off before the lookup.
    return app.text(LONG_TEXT.trim());
  },
  "a first comic": async (app, cloud) => {
    await playGame(app, cloud, [comic]);
    return app.button("¡Empezar!");
  },
  "a scratch card": async (app, cloud) => {
    const chapter = { ...scratchPicture, settings: { ...scratchPicture.settings, topText: LONG_TEXT } };
    await playGame(app, cloud, [chapter], { stored: { "@ozmi_scratch_tutorial_seen": "1" } });
    return app.field("Tarjeta para rascar");
  },
  "an open scratch card": async (app, cloud) => {
    const settings = { revealTitle: "Doce meses", revealDescription: LONG_TEXT };
    await playGame(app, cloud, [{ type: "GameScratch", title: "", settings }]);
    // The title is checked here and the button by the caller, so the long description between them
    // may push neither out of reach.
    await expectWithinReach(app.text("Doce meses"));
    return app.button("Continuar");
  },
  "a module's cover": async (app, cloud) => {
    const title = "Abordaje inicial del dolor torácico en urgencias";
    await playGame(app, cloud, [{ type: "GameCover", title, settings: { subtitle: "Primer contacto" } }]);
    await expectWithinReach(app.text("Primer contacto"));
    return app.button("Jugar");
  },
  "the way out of a game": async (app, cloud) => {
    await playGame(app, cloud, []);
    await app.button("Salir del juego").click();
    return app.button("Continuar jugando");
  },
};

test.describe("on a small phone with text of twice the size, the way on is within reach at", () => {
  test.use({ viewport: { width: 360, height: 640 } });
  for (const [place, open] of Object.entries(PLACES)) {
    test(place, async ({ app, cloud, page }) => {
      // The size comes before the place is opened, so the place's own steps and checks run with
      // the large text.
      await setTextSize(page, 2);
      await expectWithinReach(await open(app, cloud));
    });
  }
});

test("a chip held at the edge of the screen scrolls the page, until it can be dropped", async ({
  app,
  cloud,
  page,
}) => {
  await page.setViewportSize({ width: 360, height: 640 });
  await setTextSize(page, 2);
  const { questions_array, connectOptions_array: options } = dragToMatch.settings;
  // Adds two longer labels for each option, one per segment, so the list holds three times as many
  // chips. That length puts the last chip far from the answer zone.
  const segments = ["proximal", "distal"].flatMap((part) => options.map(({ label }) => `${label}, segmento ${part}`));
  const connectOptions_array = [...options, ...segments];
  await playGame(app, cloud, [{ ...dragToMatch, settings: { questions_array, connectOptions_array } }]);

  const zone = app.field("Zona de respuesta");
  const lowest = page.getByRole("button", { name: /Coronaria|Descendente|Circunfleja/ }).last();
  // Read before the drag, because the chip may change once it is dropped, and the zone is compared
  // with this name at the end.
  const name = await lowest.getAttribute("aria-label");
  // Hovering scrolls the lowest chip into view and leaves the mouse on it. The next check proves
  // that the zone is then off the screen; without that, the drag would succeed with no scrolling
  // at all.
  await lowest.hover();
  await expect(zone).not.toBeInViewport();
  await page.mouse.down();
  // The pointer stops 70 pixels below the top of a 640 pixel screen with the button still down.
  // The expectation after it polls until the page has scrolled far enough to show the help button
  // whole.
  await page.mouse.move(180, 70, { steps: 5 });
  await expect(app.button("Ayuda")).toBeInViewport({ ratio: 1 });
  // Away from the edge, the page comes to rest.
  await page.mouse.move(180, 320, { steps: 5 });
  // Force skips the check that the zone itself receives the pointer, which something dragged along
  // under the mouse could otherwise fail.
  await zone.hover({ force: true });
  await page.mouse.up();
  await expect(zone).toHaveText(name ?? "");
});

test("a video in progress asks on a small phone with the largest text", async ({ app, page }) => {
  // The same small screen turned on its side, which leaves only 360 pixels of height for text at
  // 2.3 times the size.
  await page.setViewportSize({ width: 640, height: 360 });
  await setTextSize(page, 2.3);
  await app.open(`/qx/${ids.surgery.interactive}`, { as: accounts.otherArea });
  await expectWithinReach(app.button("Continuar"));
});
