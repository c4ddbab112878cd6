/*
 * Takes a caption out of a storage key and sets it as SVG outlines. The title shrinks until its
 * wrapped lines fit the space, and `bottom` tells the caller where the lettering ends.
 */
import { lettering, type TextStyle, textWidth, wrap } from "./lettering";

export interface Caption {
  label: string;
  title: string;
}

/**
 * The label may be empty but the title may not, and the title may itself hold a bar: [A|B|C] gives
 * A and B|C.
 */
const CAPTION = /\[([^|\]]{0,60})\|([^\]]{1,160})\]/;

/** Feed cards show nothing but their cover, so a cover's key can carry its lettering: "…[Label|Title].webp". */
export function splitCaption(key: string): [rest: string, caption?: Caption] {
  const [, label = "", title] = CAPTION.exec(key) ?? [];
  return title ? [key.replace(CAPTION, ""), { label, title }] : [key];
}

/** Centred on x = 0, from `top` down, in the largest type that fits. */
export function drawCaption({ label, title }: Caption, top: number, width: number, height: number, accent: string) {
  const style: TextStyle = { face: "display", size: 36, centred: true };
  const measure = (line: string) => textWidth(line, style);
  const breakTitle = () => wrap(title.toUpperCase(), width, measure);
  const fits = (lines: string[]) =>
    lines.length * style.size * 1.16 <= height && lines.every((line) => measure(line) <= width);
  // `measure` reads `style` afresh, so each smaller size also breaks the lines anew. At 10 the
  // search ends, fitting or not.
  while (style.size > 10 && !fits(breakTitle())) style.size -= 1;

  const labelStyle: TextStyle = { face: "bold", size: 8.5, tracking: 0.16, colour: accent, centred: true };
  labelStyle.size *= Math.min(1, width / textWidth(label.toUpperCase(), labelStyle));
  const lines = breakTitle();
  return {
    bottom: top + 14 + lines.length * style.size * 1.16,
    svg:
      lettering(label.toUpperCase(), 0, top + 8, labelStyle) +
      lines.map((line, index) => lettering(line, 0, top + 12 + (index + 1) * style.size * 1.16, style)).join(""),
  };
}
