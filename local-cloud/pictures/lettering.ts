/*
 * Turns text into filled outlines, so that a picture needs no installed fonts. Measuring and
 * drawing go through the same loaded faces, which keeps centring and wrapping in step with what is
 * drawn.
 */
import { fill } from "./svg";
import { readTypeface } from "./typeface";

const FACES = {
  display: readTypeface("Antonio/Antonio-Bold.ttf"),
  bold: readTypeface("Inter/Inter-Bold.ttf"),
  medium: readTypeface("Inter/Inter-Medium.ttf"),
};

export interface TextStyle {
  size: number;
  face?: keyof typeof FACES;
  colour?: string;
  opacity?: number;
  tracking?: number;
  centred?: boolean;
}

export function textWidth(text: string, { face = "medium", size, tracking }: TextStyle) {
  return FACES[face].measure(text, size, tracking);
}

/** One line, with its baseline at `y`. */
export function lettering(text: string, x: number, y: number, style: TextStyle) {
  const { face = "medium", size, colour = "#ffffff", opacity, tracking, centred } = style;
  const left = centred ? x - textWidth(text, style) / 2 : x;
  return fill(FACES[face].outline(text, left, y, size, tracking), colour, opacity);
}

/**
 * A word wider than `width` gets a line of its own and is not broken.
 */
export function wrap(text: string, width: number, measure: (line: string) => number) {
  const lines: string[] = [];
  for (const word of text.split(" ")) {
    // Begins with "undefined" while there are no lines yet, which is why the length is tested
    // before this is measured.
    const longer = `${lines.at(-1)} ${word}`;
    if (lines.length > 0 && measure(longer) <= width) lines[lines.length - 1] = longer;
    else lines.push(word);
  }
  return lines;
}
