import type { House } from "@/backend/user/profileRecords";

export type HouseColors = readonly [main: string, accent: string, glow: string];

export const DEFAULT_COLORS: HouseColors = ["#B2EFF3", "#77C0EC", "#76C0EC"];

export function houseColors({ theme }: House, fallback: HouseColors): HouseColors {
  return [theme?.[0] ?? fallback[0], theme?.[1] ?? fallback[1], theme?.[2] ?? fallback[2]];
}

/** By perceived brightness. A colour that is not six hexadecimal digits gets white. */
export function getTextColorForBackground(color: string): "black" | "white" {
  const digits = color.replace("#", "");
  const channel = (at: number) => Number.parseInt(digits.slice(at, at + 2), 16);
  return (0.299 * channel(0) + 0.587 * channel(2) + 0.114 * channel(4)) / 255 > 0.5 ? "black" : "white";
}

/** "Curatio" of "Casa Curatio", and a member's surname. */
export function shortName(name: string | null | undefined): string {
  return name?.split(" ")[1] ?? "";
}
