import { COLOR_NAMES } from "./colorNames";

export const MINI_COLORS = {
  ink: "#0B1020",
  muted: "#667085",
  line: "#E6E8EF",
  panel: "#FFFFFF",
  blue: "#136CFF",
  green: "#14B87A",
  red: "#E5484D",
  amber: "#F59E0B",
  purple: "#7C3AED",
} as const;

/** The border and fill of anything that can be chosen and judged: an option, a drop zone, a box. */
export const STATE_LOOKS = {
  plain: { borderColor: MINI_COLORS.line, backgroundColor: MINI_COLORS.panel },
  selected: { borderColor: MINI_COLORS.blue, backgroundColor: "#EEF5FF" },
  correct: { borderColor: MINI_COLORS.green, backgroundColor: "#E9FFF6" },
  incorrect: { borderColor: MINI_COLORS.red, backgroundColor: "#FFF1F1" },
} as const;

/** Progress and the way on. */
export const ADVANCE_GRADIENT = ["#00FBAA", "#00C896"] as const;

const PAGE_COLOR = "#F7F8FC";

/** An authored colour as one that can be painted. With null as the fallback, a caller learns that there was none. */
export function normalizeMiniGameColor(value: unknown, fallback?: string): string;
export function normalizeMiniGameColor(value: unknown, fallback: string | null): string | null;
export function normalizeMiniGameColor(value: unknown, fallback: string | null = PAGE_COLOR): string | null {
  const text = typeof value === "string" ? value.trim() : "";
  if (/^(#|rgb|hsl|transparent$)/.test(text)) return text;
  return COLOR_NAMES.get(text.replace(/^text-/, "bg-")) ?? fallback;
}
