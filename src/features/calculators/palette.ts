/*
 * Holds the calculators' colours and the frame styles built from them. The two records are keyed
 * by the severity and specialty unions, so a member added to either fails to compile until it has
 * a colour here.
 */
import { colors } from "@/ui/theme/colors";
import type { Severity, Specialty } from "./engine/model";

export const palette = {
  background: colors.ink,
  accent: colors.sky,
  accentTint: "rgba(56,189,248,0.12)",
  card: "rgb(24,24,27)",
  border: "rgb(46,46,52)",
  muted: "#9ca3af",
  body: "#d1d5db",
  invalid: "#ef4444",
};

/**
 * Keep these as six hexadecimal digits: the legend and the verdict append two more for opacity.
 */
export const SEVERITY_COLORS: Record<Severity, string> = {
  low: "#34d399",
  mild: "#fbbf24",
  moderate: "#f97316",
  high: "#ef4444",
  critical: "#dc2626",
};

export const SPECIALTY_COLORS: Record<Specialty, string> = {
  nefrologia: "#3b82f6",
  cardiologia: "#ef4444",
  psiquiatria: "#a855f7",
  neumologia: "#06b6d4",
  neurologia: "#f59e0b",
  hepatologia: "#22c55e",
  medicina_critica: "#f97316",
  emergencias: "#dc2626",
  pediatria: "#ec4899",
  general: "#6b7280",
};

/** The framed surface that fields, choices and panels share. */
export const framed = { borderWidth: 1, borderColor: palette.border, borderRadius: 12, backgroundColor: palette.card };
export const chosenFrame = { borderColor: palette.accent, backgroundColor: palette.accentTint };
