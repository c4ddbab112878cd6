export const colors = {
  black: "#000000",
  white: "#ffffff",

  mint: "rgb(0,255,209)",
  sky: "rgb(56,189,248)",
  /** A calmer mint for right answers and finished work. */
  aqua: "rgb(9,239,200)",
  /** Wrong answers and gentle warnings. */
  coral: "rgb(253,108,108)",
  error: "rgb(251,30,87)",

  /** Dark surfaces, from the deepest to the most raised. */
  ink: "rgb(13,13,13)",
  surface: "rgb(18,18,18)",
  raised: "rgb(41,41,41)",
  /** Light sheets and boxes. */
  mist: "rgb(233,237,238)",

  /** On dark surfaces. */
  textMuted: "rgba(255,255,255,0.6)",
  hairline: "rgba(255,255,255,0.12)",
  /** Reads on both dark and light surfaces. */
  grey: "#808080",
  /** Dims the screen behind a dialog. */
  scrim: "rgba(0,0,0,0.7)",
} as const;

export const brandGradient = [colors.sky, colors.mint] as const;
