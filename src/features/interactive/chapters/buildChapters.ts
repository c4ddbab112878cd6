/*
 * Flattens a game's modules into the single list of chapters that is played. Modules and their
 * lessons are sorted by position, each module yields a generated cover followed by its lessons,
 * and the slides are then drawn to the front. Covers and lessons share one shape, so a consumer
 * tells them apart by type.
 */
import type { GameLesson, GameModule } from "@/backend/games/gameCatalogue";
import { getStreamUrl } from "@/backend/storage/addresses";
import { firstNonEmpty, firstText } from "@/features/interactive-kit/content";
import type { UnknownRecord } from "@/lib/json";
import { recordOf } from "@/lib/looseValues";

export interface InteractiveChapter {
  id: string;
  title: string;
  type: string;
  /** The stream of the lesson's video, or "agap" when it has none. A module cover has no such field. */
  video?: string;
  /**
   * A lesson without a stream passes on its own settings object, not a copy, so changing it here
   * would change the game data.
   */
  settings: UnknownRecord;
}

const COVER_MENU = [
  { id: "play", label: "Jugar" },
  { id: "resources", label: "Recursos" },
];

/**
 * Sorts a copy, because the array belongs to the game data. A missing position counts as 0 and
 * ties keep their given order: 2, null, 1 becomes null, 1, 2.
 */
function byPosition<Item extends { position: number | null }>(items: Item[]): Item[] {
  return [...items].sort((a, b) => (a.position ?? 0) - (b.position ?? 0));
}

function parseChapterData({ id, title, type, video, settings }: GameLesson): InteractiveChapter {
  // The stream address overrides any url the author typed into the settings.
  const url = getStreamUrl(video?.id);
  return {
    id,
    title: title ?? "",
    type: type ?? "",
    video: url || "agap",
    settings: url ? { ...settings, url } : settings,
  };
}

/**
 * A PDF in the settings decides the type. Everything else is listed as an image, even when no
 * picture was found.
 */
function coverResource({ id, title, settings }: GameLesson) {
  const image = firstNonEmpty(settings.illustrationImg, settings.img);
  return {
    id,
    title: firstText(settings.contentTitle, title, "Recurso"),
    description: firstText(settings.subtitle, settings.contentTitle),
    type: settings.pdf ? "pdf" : "image",
    thumbnail: image,
    image,
    pdf: settings.pdf,
  };
}

/**
 * Only the settings named here reach the cover; others that the module carries are dropped. An
 * address inside personImage is preferred to personImage itself, and image comes last.
 */
function coverChapter(module: GameModule, lessons: GameLesson[]): InteractiveChapter {
  const { settings } = module;
  const title = firstText(module.title, settings.title, "Módulo");
  return {
    id: `module-cover-${module.id}`,
    title,
    type: "GameCover",
    settings: {
      title,
      subtitle: firstText(settings.subtitle),
      backgroundColor: settings.backgroundColor || "#0EA5E9",
      personImage: firstNonEmpty(recordOf(settings.personImage).url, settings.personImage, settings.image),
      menuItems: settings.menuItems || COVER_MENU,
      resources: lessons.filter(({ type }) => type === "GameFile").map(coverResource),
    },
  };
}

/** The text slides of the whole game, then each module's cover and lessons. Sub-modules are never played. */
export function buildInteractiveChapters({ modules }: { modules: GameModule[] }): InteractiveChapter[] {
  const chapters = byPosition(modules).flatMap((module) => {
    const lessons = byPosition(module.lessons);
    return [coverChapter(module, lessons), ...lessons.map(parseChapterData)];
  });
  // Two filters over the same list keep the sorted order within both groups. A file lesson stays a
  // chapter even though its cover lists it too.
  const isSlide = ({ type }: InteractiveChapter) => type === "GamePresentation";
  return [...chapters.filter(isSlide), ...chapters.filter((chapter) => !isSlide(chapter))];
}
