import type { TextStyle, ViewStyle } from "react-native";
import { fonts } from "@/ui/theme/fonts";

/** The palette of the AI tab. */
export const aiColors = {
  accent: "#00eace",
  accentTint: "rgba(0,234,206,0.1)",
  accentLine: "rgba(0,234,206,0.3)",
  /** Whatever is live: recording, thinking, playing. */
  glow: "#7af0db",
  danger: "#ff4d4f",

  card: "rgba(255,255,255,0.045)",
  pressed: "rgba(255,255,255,0.09)",
  line: "rgba(255,255,255,0.09)",
  /** For what floats over scrolling content. */
  panel: "#121616",
  textSoft: "rgba(255,255,255,0.85)",
  textFaint: "rgba(255,255,255,0.48)",
} as const;

export const aiCard = {
  borderRadius: 18,
  borderCurve: "continuous",
  borderWidth: 1,
  borderColor: aiColors.line,
  backgroundColor: aiColors.card,
} satisfies ViewStyle;

/** A small label in spaced capitals. */
export const overline = {
  fontFamily: fonts.bold,
  fontSize: 11,
  letterSpacing: 1.4,
  textTransform: "uppercase",
  color: aiColors.textFaint,
} satisfies TextStyle;
