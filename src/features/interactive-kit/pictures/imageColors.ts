import { parseColor, type Rgb, toHex } from "@/lib/colors";
import { MINI_COLORS } from "../colors";

export interface SamplingOptions {
  /** The band that is sampled for the dominant colour, as shares of the picture's height. */
  startRatio?: number;
  endRatio?: number;
  /** About how many pixels are looked at, whatever the picture's size. */
  sampleTarget?: number;
  /** Above this brightness, from 0 to 255, the text is dark. */
  brightnessThreshold?: number;
  darkText?: string;
  lightText?: string;
}

export interface PixelSource {
  width: number;
  height: number;
  /** Red, green, blue and opacity, from 0 to 255 and row by row; null when they cannot be read. */
  read(x: number, y: number, width: number, height: number): ArrayLike<number> | null;
}

export type DominantColor = { backgroundColor: string; textColor: string; rgb: Rgb; isDark: boolean };
export type EdgeColors = { topColor: string; bottomColor: string; textColor: string; topRgb: Rgb; bottomRgb: Rgb };

const FAINTEST_OPACITY = 24;
const BUCKET_WIDTH = 16;

export const brightness = ({ r, g, b }: Rgb) => (299 * r + 587 * g + 114 * b) / 1000;

const rgbAt = (pixels: ArrayLike<number>, at: number): Rgb => ({
  r: pixels[at] ?? 0,
  g: pixels[at + 1] ?? 0,
  b: pixels[at + 2] ?? 0,
});

function textOn(rgb: Rgb | null, options: SamplingOptions) {
  const { brightnessThreshold = 140, darkText = "#111827", lightText = "#FFFFFF" } = options;
  const isDark = !rgb || brightness(rgb) <= brightnessThreshold;
  return { isDark, textColor: isDark ? lightText : darkText };
}

/** A colour that cannot be read counts as dark. */
export function getReadableTextColor(color: string, darkText?: string, lightText?: string): string {
  return textOn(parseColor(color), { brightnessThreshold: 128, darkText, lightText }).textColor;
}

/** For text on a chip or a tile: the usual ink, unless the authored colour is known to be dark. */
export function inkOn(color: string): string {
  return parseColor(color) ? getReadableTextColor(color, MINI_COLORS.ink) : MINI_COLORS.ink;
}

/** The mean of the commonest group of similar pixels in a band. Null when the band is clear or cannot be read. */
export function dominantColor(picture: PixelSource, options: SamplingOptions = {}): DominantColor | null {
  const { startRatio = 0, endRatio = 1, sampleTarget = 900 } = options;
  const { width, height } = picture;
  const top = Math.max(0, Math.min(height - 1, Math.floor(height * startRatio)));
  const rows = Math.max(1, Math.min(height, Math.floor(height * endRatio)) - top);
  const band = picture.read(0, top, width, rows);
  const pixels = band ?? picture.read(0, 0, width, height);
  if (!pixels) return null;

  const firstRow = band ? 0 : top;
  const step = Math.max(1, Math.floor(Math.sqrt((width * rows) / sampleTarget)));
  const buckets = new Map<string, Rgb & { count: number }>();
  for (let row = firstRow; row < firstRow + rows; row += step) {
    for (let column = 0; column < width; column += step) {
      const at = (row * width + column) * 4;
      if ((pixels[at + 3] ?? 0) < FAINTEST_OPACITY) continue;
      const { r, g, b } = rgbAt(pixels, at);
      const key = [r, g, b].map((channel) => Math.round(channel / BUCKET_WIDTH)).join(":");
      const sum = buckets.get(key) ?? { r: 0, g: 0, b: 0, count: 0 };
      buckets.set(key, { r: sum.r + r, g: sum.g + g, b: sum.b + b, count: sum.count + 1 });
    }
  }
  if (buckets.size === 0) return null;

  const { r, g, b, count } = [...buckets.values()].reduce((best, next) => (next.count > best.count ? next : best));
  const rgb = { r: r / count, g: g / count, b: b / count };
  return { backgroundColor: toHex(rgb), rgb, ...textOn(rgb, options) };
}

/** The two left corners. The text colour suits the lower one. */
export function edgeColors(picture: PixelSource, options: SamplingOptions = {}): EdgeColors | null {
  const top = picture.read(0, 0, 1, 1);
  const bottom = picture.read(0, picture.height - 1, 1, 1);
  if (!top || !bottom) return null;
  const [topRgb, bottomRgb] = [rgbAt(top, 0), rgbAt(bottom, 0)];
  const { textColor } = textOn(bottomRgb, options);
  return { topColor: toHex(topRgb), bottomColor: toHex(bottomRgb), textColor, topRgb, bottomRgb };
}
