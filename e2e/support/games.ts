import { expect } from "@playwright/test";
import type { CloudControls } from "../../local-cloud/controls/client";
import { accounts } from "../../local-cloud/samples/accounts";
import { moduleRecords, runRecord, type SampleChapter } from "../../local-cloud/samples/games/gameRecords";
import { lessonId, moduleId } from "../../local-cloud/samples/ids";
import { parseJson, type UnknownRecord } from "../../src/lib/json";
import type { App, OpenOptions } from "./App";

const GAME_ID = "juego-de-prueba";
const MODULE_ID = moduleId(GAME_ID, 1);

/** Of a type that the app does not know, so it only offers Continue. */
const CLOSING_CHAPTER: SampleChapter = { type: "Fin", title: "Fin" };

type GameOptions = OpenOptions & {
  /** The game's own settings. */
  settings?: UnknownRecord;
  moduleSettings?: UnknownRecord;
  /** The chapter to open at, counted from 1, with everything before it completed. 0 starts a first run at the top. */
  at?: number;
  /** False leaves out the closing chapter, so that the last of those given ends the game. */
  closingChapter?: boolean;
};

/** A game on screen. Chapters are counted from 1, in the order in which they were given. */
export class Game {
  readonly id = GAME_ID;
  readonly path = `/aprendizaje-interactivo/${GAME_ID}`;

  constructor(
    private readonly app: App,
    private readonly cloud: CloudControls,
  ) {}

  chapterId(number: number): string {
    return lessonId(MODULE_ID, number);
  }

  /** The latest record of a chapter, with its `customData` read; null when there is none. */
  async record(number: number): Promise<UnknownRecord | null> {
    const record = (await this.cloud.records("ViewedProduct", { productID: this.chapterId(number) })).at(-1);
    return record ? { ...record, customData: parseJson(record.customData) } : null;
  }

  /** Presses "Continuar" and waits until the chapter has been saved. */
  async continue(): Promise<void> {
    await this.app.button("Continuar").click();
    await expect(this.app.page.getByLabel("Guardando progreso")).toBeHidden();
  }

  /** Closes the announcement of a badge. A first right answer always brings "Primeros Pasos". */
  async closeBadge(name = "Primeros Pasos"): Promise<void> {
    const dialog = this.app.page.getByRole("dialog").filter({ hasText: name });
    await dialog.getByRole("button", { name: "Continuar" }).click();
    await expect(dialog).toBeHidden();
  }

  /** Replays a completed chapter from the header's list. */
  async review(title: string): Promise<void> {
    await this.app.button("Ver lecciones completadas").click();
    await this.app.page
      .getByRole("dialog")
      .getByRole("button", { name: `. ${title},` })
      .click();
    await expect(this.app.page.getByText("Lecciones completadas")).toBeHidden();
    await expect(this.app.text("Modo revisión")).toBeVisible();
  }

  async expectPoints(points: number): Promise<void> {
    await expect(this.app.field(`${points} puntos`)).toBeVisible();
  }

  /** The closing chapter is on screen: all those given have been left. */
  async expectEnd(): Promise<void> {
    await expect(this.app.text(`Sin datos para ${CLOSING_CHAPTER.type}.`)).toBeVisible();
  }
}

/** The ids in the order of play: text slides come before everything, the module's cover included. */
function playOrder(chapters: SampleChapter[]): string[] {
  const idsOf = (slides: boolean) =>
    chapters.flatMap(({ type }, index) =>
      (type === "GamePresentation") === slides ? [lessonId(MODULE_ID, index + 1)] : [],
    );
  return [...idsOf(true), `module-cover-${MODULE_ID}`, ...idsOf(false)];
}

/** Stores a game of one module with these chapters, and opens it signed in, by default at the first of them. */
export async function playGame(
  app: App,
  cloud: CloudControls,
  given: SampleChapter[],
  options: GameOptions = {},
): Promise<Game> {
  const { settings = {}, moduleSettings, at = 1, closingChapter = true, as = accounts.empty, ...device } = options;
  const chapters = closingChapter ? [...given, CLOSING_CHAPTER] : given;
  const game = new Game(app, cloud);

  const product = { id: GAME_ID, type: "InteractiveGame", title: "Juego de prueba", status: 0, likes: 0 };
  await cloud.putRecord("Product", { ...product, settings: JSON.stringify(settings) });
  for (const [name, fields] of moduleRecords(GAME_ID, [
    { title: "Módulo de prueba", settings: moduleSettings, chapters },
  ])) {
    await cloud.putRecord(name, fields);
  }
  if (at > 0) {
    const id = game.chapterId(at);
    await cloud.putRecord("ViewedProduct", runRecord(as.email, GAME_ID, playOrder(chapters).indexOf(id), id));
  }

  await app.open(game.path, { as, ...device });
  await expect(app.button("Salir del juego")).toBeVisible();
  return game;
}
