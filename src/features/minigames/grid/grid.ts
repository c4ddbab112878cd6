/*
 * Turns loosely shaped grid settings into the fixed form that the tiles draw, and picks the number
 * of columns. Each entry passes through readItem, and the finished list then gets distinct ids.
 */
import { normalizeMiniGameColor } from "@/features/interactive-kit/colors";
import {
  asArray,
  firstNonEmpty,
  firstText,
  questionId,
  textValue,
  withDistinctIds,
} from "@/features/interactive-kit/content";
import { resolveMiniGameAssetUri } from "@/features/interactive-kit/pictures/assets";
import type { UnknownRecord } from "@/lib/json";
import { recordOf } from "@/lib/looseValues";
import { breakTagsToNewlines, escapedNewlinesToBreaks } from "@/lib/markdown";

export type GridItem = { id: unknown; title: string; picture: string | null; color: string; detail: string };

/**
 * Handles both real break tags and a backslash followed by n: "a<BR />b\nc" ends as three lines.
 */
function formatSheetMarkdown(text: string): string {
  return escapedNewlinesToBreaks(breakTagsToNewlines(text));
}

/**
 * An entry may be a bare string. Its text then becomes the title, and its position serves for the
 * id, as "2" for a third entry "C".
 */
function readItem(entry: unknown, position: number): GridItem {
  const { title, label, image, img, color, text, description, content } = recordOf(entry);
  return {
    id: questionId(entry, position),
    title: firstText(title, label, textValue(entry)),
    picture: resolveMiniGameAssetUri(firstNonEmpty(image, img)),
    color: normalizeMiniGameColor(color, "#FFFFFF"),
    detail: formatSheetMarkdown(firstText(text, description, content)),
  };
}

export function readGrid(settings: UnknownRecord) {
  return {
    title: firstText(settings.title),
    subtitle: firstText(settings.subtitle),
    backgroundColor: normalizeMiniGameColor(settings.backgroundColor, "#FEF8E7"),
    items: withDistinctIds(asArray(firstNonEmpty(settings.grid_array, settings.items_array)).map(readItem)),
  };
}

/**
 * One tile or none gives 1 column, 2 to 4 give 2, and 5 or more give 3.
 */
export function gridColumns(count: number): number {
  if (count <= 1) return 1;
  return count <= 4 ? 2 : 3;
}
