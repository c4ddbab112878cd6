/*
 * Reads the untyped settings of a flip card into one object of picture, texts and colours, trying
 * several field names for the picture and the back text and supplying defaults for the
 * instructions and colours.
 */
import { normalizeMiniGameColor } from "@/features/interactive-kit/colors";
import { firstNonEmpty, firstText } from "@/features/interactive-kit/content";
import { resolveMiniGameAssetUri } from "@/features/interactive-kit/pictures/assets";
import type { UnknownRecord } from "@/lib/json";

/**
 * Derived from the reader, so a field added there reaches the components without a second
 * declaration.
 */
export type FlipCard = ReturnType<typeof readFlipCard>;

export function readFlipCard(settings: UnknownRecord) {
  return {
    picture: resolveMiniGameAssetUri(firstNonEmpty(settings.frontImage, settings.frontImg)),
    backText: firstText(settings.backText, settings.answer, settings.back),
    instructions: firstText(settings.instructions, "Haz click para voltear la tarjeta"),
    frontColor: normalizeMiniGameColor(settings.frontBgColor, "#FFFFFF"),
    backColor: normalizeMiniGameColor(settings.backBgColor, "#FFFFFF"),
    textColor: normalizeMiniGameColor(settings.textColor, "#111827"),
    backgroundColor: normalizeMiniGameColor(settings.backgroundColor, "#FFFFFF"),
  };
}
