/*
 * Reads a title card's texts, colours and picture from loose settings. The chapter's own title
 * stands in for a missing one, but a subtitle has no such fallback and may be empty; the picture
 * passes through unchanged.
 */
import { normalizeMiniGameColor } from "@/features/interactive-kit/colors";
import { firstText } from "@/features/interactive-kit/content";
import type { UnknownRecord } from "@/lib/json";

export function readTitleCard(settings: UnknownRecord, chapterTitle: string) {
  return {
    title: firstText(settings.chapterTitle, chapterTitle),
    subtitle: firstText(settings.chapterSubtitle, settings.subtitle),
    footerImage: settings.footerImage,
    titleColor: normalizeMiniGameColor(settings.textColor, "#FFFFFF"),
    subtitleColor: normalizeMiniGameColor(settings.subtitleColor, "rgba(255,255,255,0.9)"),
    backgroundColor: normalizeMiniGameColor(settings.backgroundColor, "#05070D"),
  };
}
