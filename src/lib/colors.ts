export type Rgb = { r: number; g: number; b: number };

const HEX = /^#([0-9a-f]{3,4}|[0-9a-f]{6}|[0-9a-f]{8})$/i;
const FUNCTIONAL = /^rgba?\(\s*([\d.]+)\s*,\s*([\d.]+)\s*,\s*([\d.]+)\s*(?:,\s*[\d.]+\s*)?\)$/i;

const toChannel = (value: number) => Math.min(255, Math.max(0, Math.round(value)));

/** The channels of a hex, rgb() or rgba() colour, without its opacity; null for any other text. */
export function parseColor(color: string): Rgb | null {
  const hex = HEX.exec(color.trim())?.[1];
  if (hex) {
    const digits = hex.length <= 4 ? hex.replace(/./g, "$&$&") : hex;
    const channel = (at: number) => Number.parseInt(digits.slice(at, at + 2), 16);
    return { r: channel(0), g: channel(2), b: channel(4) };
  }
  const parts = FUNCTIONAL.exec(color.trim());
  return parts && { r: toChannel(Number(parts[1])), g: toChannel(Number(parts[2])), b: toChannel(Number(parts[3])) };
}

export function toHex({ r, g, b }: Rgb): string {
  return `#${[r, g, b].map((value) => toChannel(value).toString(16).padStart(2, "0")).join("")}`;
}

/** The colour at an opacity from 0 to 1. One that cannot be read comes back as it is. */
export function withAlpha(color: string, alpha: number): string {
  const rgb = parseColor(color);
  return rgb ? `rgba(${rgb.r},${rgb.g},${rgb.b},${alpha})` : color;
}

/** Relative luminance as the accessibility guidelines define it: 0 for black, 1 for white. */
function luminance({ r, g, b }: Rgb): number {
  const linear = (value: number) => {
    const share = value / 255;
    return share <= 0.03928 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
  };
  return 0.2126 * linear(r) + 0.7152 * linear(g) + 0.0722 * linear(b);
}

/** Above this luminance black text has more contrast than white. */
const CONTRAST_CROSSOVER = 0.179;

export function readableTextOn(background: string): "#000000" | "#ffffff" {
  const rgb = parseColor(background);
  return rgb && luminance(rgb) > CONTRAST_CROSSOVER ? "#000000" : "#ffffff";
}
