/*
 * Works out the page, panel and text colours of a fill item. Sampled picture edges are used as
 * they are; otherwise one base colour is lightened for the page and slightly darkened for the
 * panel, and the text colour follows the panel's brightness.
 */
import { normalizeMiniGameColor } from "@/features/interactive-kit/colors";
import { brightness, type EdgeColors } from "@/features/interactive-kit/pictures/imageColors";
import { parseColor, type Rgb } from "@/lib/colors";

export const FILL_SAMPLING = { brightnessThreshold: 128, darkText: "#1F2937", lightText: "#FFFFFF" };

const GREY: Rgb = { r: 156, g: 163, b: 175 };

function shifted({ r, g, b }: Rgb, by: number): Rgb {
  // Clamping keeps a channel valid: 233 + 34 would be 267 and becomes 255.
  const shift = (channel: number) => Math.min(255, Math.max(0, channel + by));
  return { r: shift(r), g: shift(g), b: shift(b) };
}

const written = ({ r, g, b }: Rgb) => `rgb(${r}, ${g}, ${b})`;

/** The page continues the picture's top edge and the panel its bottom edge; without one, they shade a base colour. */
export function fillColors(baseColor: unknown, edges: EdgeColors | null) {
  if (edges) return { page: edges.topColor, panel: edges.bottomColor, text: edges.textColor };
  const authored = normalizeMiniGameColor(baseColor, "");
  // Anything but a three or six digit hex colour, including an empty result, falls back to grey.
  const base = (/^#([\da-f]{3}){1,2}$/i.test(authored) && parseColor(authored)) || GREY;
  const panel = shifted(base, -8);
  return {
    page: written(shifted(base, 34)),
    panel: written(panel),
    text: brightness(panel) / 255 > 0.56 ? FILL_SAMPLING.darkText : FILL_SAMPLING.lightText,
  };
}
