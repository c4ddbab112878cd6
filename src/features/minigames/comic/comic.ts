/*
 * Turns loosely typed chapter settings into a reveal speed and a list of panels in which each
 * field is filled. Entries come from `imageText_array`, or from `slides_array` when the first is
 * empty, and either may use one of two names for its text, picture and ground colour.
 */
import { normalizeMiniGameColor } from "@/features/interactive-kit/colors";
import { asArray, firstNonEmpty, firstText } from "@/features/interactive-kit/content";
import { resolveMiniGameAssetUri } from "@/features/interactive-kit/pictures/assets";
import type { UnknownRecord } from "@/lib/json";
import { recordOf } from "@/lib/looseValues";

export const DEFAULT_PANEL_COLOR = "rgba(0, 0, 0, 0.9)";

/** The colours serve until the picture has been sampled, and for a panel without one. */
export type Panel = { text: string; picture: string | null; backgroundColor: string; textColor: string };

export function readComic(settings: UnknownRecord) {
  const listed = asArray(settings.imageText_array);
  // The chapter's ground colour, used only by panels that name none of their own.
  const ground = firstNonEmpty(settings.comicBackgroundColor, settings.textBackgroundColor, settings.backgroundColor);
  // Text that is not a number gives NaN, and NaN > 0 is false, so it ends up at 40 like zero and
  // negative values. The reveal timer therefore gets a positive interval.
  const speed = Number(firstText(settings.textRevealSpeed));
  return {
    /** Milliseconds for each character. */
    revealSpeed: speed > 0 ? speed : 40,
    panels: (listed.length > 0 ? listed : asArray(settings.slides_array)).map((entry): Panel => {
      // An entry that is no object still becomes a panel, with empty text and default colours, so
      // the number of panels equals that of the entries.
      const { text, description, image, img, backgroundColor, bgColor, textColor } = recordOf(entry);
      return {
        text: firstText(text, description),
        picture: resolveMiniGameAssetUri(firstNonEmpty(image, img)),
        backgroundColor: normalizeMiniGameColor(firstNonEmpty(backgroundColor, bgColor, ground), DEFAULT_PANEL_COLOR),
        textColor: normalizeMiniGameColor(firstNonEmpty(textColor, settings.textColor), "#FFFFFF"),
      };
    }),
  };
}
