/*
 * Gathers what a scratch card shows from loosely keyed settings, taking for each part the first
 * key in order that has a value. The order matters: `coverText` comes after the chapter's title,
 * so it only counts when that is missing too.
 */
import { normalizeMiniGameColor } from "@/features/interactive-kit/colors";
import { firstNonEmpty, firstText } from "@/features/interactive-kit/content";
import { resolveMiniGameAssetUri } from "@/features/interactive-kit/pictures/assets";
import type { UnknownRecord } from "@/lib/json";

/**
 * Derived from the reader, so a part added there reaches the type by itself.
 */
export type ScratchCard = ReturnType<typeof readScratchCard>;

export function readScratchCard(settings: UnknownRecord, chapterTitle: string) {
  return {
    cover: resolveMiniGameAssetUri(
      firstNonEmpty(settings.scratchImage, settings.rawScratchImage, settings.image, settings.coverImage),
    ),
    hiddenImage: firstNonEmpty(settings.revealImage, settings.hiddenImage),
    hiddenTitle: firstText(settings.revealTitle, settings.rawRevealTitle, settings.hiddenTitle),
    hiddenText: firstText(settings.revealDescription, settings.rawRevealDescription, settings.hiddenText),
    topText: firstText(settings.topText, settings.rawTopText, settings.title, chapterTitle, settings.coverText),
    closingWord: firstText(settings.bottomText, settings.rawBottomText, "Descubierto"),
    instructions: firstText(settings.instructions),
    backgroundColor: normalizeMiniGameColor(settings.backgroundColor, "#F3F4F6"),
  };
}
