/*
 * Loads the interactive games, as cards for a list or as one whole game with its modules and
 * lessons. Both go through readGameData, which rejects an answer with errors. For a whole game,
 * the settings text of the game and of each module and lesson is parsed and its assets resolved,
 * level by level and in parallel.
 */
import type { UnknownRecord } from "@/lib/json";
import { present } from "@/lib/lists";
import { mostLikedProducts } from "../catalog/mostLiked";
import { getInteractiveGame, miniGameProductsByStatusOrderByLikes } from "../generated/operations/games";
import type { ItemOf, RecordOf } from "../graphql/typedDocument";
import { getStaticUrlImg, type StorageReference } from "../storage/addresses";
import { readGameData } from "./gameErrors";
import { parseJSON, resolveAssetRecord } from "./gameSettings";

type StoredModule = ItemOf<RecordOf<typeof getInteractiveGame>["modules"]>;

interface GameSection {
  id: string;
  title: string | null;
  position: number | null;
  /** Authored content, with an address beside every storage key. */
  settings: UnknownRecord;
}

export interface GameLesson extends GameSection {
  type: string | null;
  video: { id: string } | null;
}

/**
 * Modules nest to any depth, and both lists are present even when empty.
 */
export interface GameModule extends GameSection {
  lessons: GameLesson[];
  subModules: GameModule[];
}

export interface InteractiveGame {
  id: string;
  title: string;
  settings: UnknownRecord;
  modules: GameModule[];
}

/**
 * Follows the function's result, so a field added to the query or the mapping appears here by
 * itself.
 */
export type GameCard = Awaited<ReturnType<typeof fetchInteractiveProducts>>[number];

export const CATALOGUE_FAILURE = "No se pudo cargar aprendizaje interactivo.";

/**
 * An empty address becomes null as well, which `??` would let through.
 */
const pictureOf = (reference: StorageReference | null) => getStaticUrlImg(reference?.key) || null;

/** The most liked of the published games. Guests may read them too. Rejects on failure. */
export async function fetchInteractiveProducts(limit = 20) {
  const games = await mostLikedProducts(limit, async (nextToken) => {
    // The likes are left out of the key, so the prefix matches published games with any number of
    // them.
    const variables = { type: "InteractiveGame", statusLikes: { beginsWith: { status: 1 } }, nextToken };
    const data = await readGameData({ query: miniGameProductsByStatusOrderByLikes, variables }, CATALOGUE_FAILURE);
    return data.productByTypeAndStatusOrderByLikes;
  });
  return games.map((game) => ({
    ...game,
    feedMobileImg: pictureOf(game.feed_mobile_img),
    feedDesktopImg: pictureOf(game.feed_desktop_img),
    squareThumbnail: pictureOf(game.square_thumbnail),
    bannerMobileImg: pictureOf(game.banner_mobile_img),
  }));
}

/**
 * Replaces the stored text by the resolved record and keeps the other fields as they are.
 */
async function withSettings<Stored extends { settings: string | null }>({ settings, ...fields }: Stored) {
  return { ...fields, settings: await resolveAssetRecord(parseJSON(settings)) };
}

/**
 * Calls itself for the modules inside, and ends where there are none. The type lets `subModules`
 * be absent, as the innermost level may lack it.
 */
async function readModule(stored: Omit<StoredModule, "subModules"> & Partial<StoredModule>): Promise<GameModule> {
  const [module, lessons, subModules] = await Promise.all([
    withSettings(stored),
    Promise.all(present(stored.lessons?.items).map(withSettings)),
    Promise.all(present(stored.subModules?.items).map(readModule)),
  ]);
  // `module` still carries the stored lists, so the resolved ones must come after the spread.
  return { ...module, lessons, subModules };
}

/** Rejects with a sentence that `getMiniGameErrorMessage` can show. */
export async function fetchInteractiveGame(id: string | undefined): Promise<InteractiveGame> {
  if (!id) throw new Error("No se encontró el identificador del juego.");
  const { getProduct: stored } = await readGameData({ query: getInteractiveGame, variables: { id } });
  if (!stored) throw new Error("Juego no encontrado o sin permisos de lectura.");
  // One failure among the settings, modules or lessons rejects the whole game; no partial game is
  // returned.
  const [{ settings }, modules] = await Promise.all([
    withSettings(stored),
    Promise.all(present(stored.modules?.items).map(readModule)),
  ]);
  return { id: stored.id, title: stored.title ?? "", settings, modules };
}
