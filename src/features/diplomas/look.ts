export const diplomaColors = {
  cyan: "#0ef3de",
  /** Something is under way. */
  waiting: "#FFA500",
  done: "#4CD964",
  dimText: "#B0B0B0",
} as const;

/** The rim of program and module cards, and what lies inside it. */
export const rimGradient = ["#0059C8", "#09FEC9"] as const;
export const panelGradient = ["#1d1e1e", "#454545"] as const;

/** The `start` and `end` of a gradient. */
export const RIGHTWARDS = { start: { x: 0, y: 0.5 }, end: { x: 1, y: 0.5 } };
export const RISING = { start: { x: 0, y: 1 }, end: { x: 1, y: 0 } };

/** Marks what is selected or completed on the dashboard. */
export const progressGradient = ["#3B82F6", "#14B8A6"] as const;
export const CARD_COLOR = "#1a1a1a";
/** A window wider than this has room for two columns. */
export const WIDE_WINDOW = 768;
