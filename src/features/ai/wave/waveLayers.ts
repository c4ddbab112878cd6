/*
 * Holds the look of the wave as data: four lines, from a wide faint haze to a narrow bright one,
 * and three round glows. The canvas draws both lists in order, so later entries land on top.
 */
import type { WaveShape } from "./waveMotion";

export interface WaveLayer {
  /**
   * Also the React key of the line, so it must differ between layers.
   */
  stroke: number;
  /**
   * The blur of the wide stroke; the sharp core has none.
   */
  glow: number;
  opacity: number;
  blend: "plusLighter" | "screen";
  shape: WaveShape;
  /**
   * One colour for each entry of `GRADIENT_STOPS`.
   */
  colors: string[];
}

/**
 * Seven stops for the five tints and the two transparent ends that `spectrum` adds. A sixth tint
 * would need another stop here.
 */
export const GRADIENT_STOPS = [0, 0.16, 0.33, 0.52, 0.72, 0.88, 1];

/** Coral, amber, mint, sky blue and periwinkle, fading out at both ends. */
function spectrum(tints: string[], opacities: number[]): string[] {
  // Pairs by index, so both lists need the same length.
  const shown = tints.map((tint, index) => `rgba(${tint},${opacities[index]})`);
  // The ends repeat the neighbouring tint at opacity 0, so the line fades without changing hue.
  return [`rgba(${tints[0]},0)`, ...shown, `rgba(${tints.at(-1)},0)`];
}

/** From back to front. */
export const WAVE_LAYERS: WaveLayer[] = [
  {
    stroke: 52,
    glow: 62,
    opacity: 0.22,
    blend: "plusLighter",
    shape: { yShift: 0, ampScale: 1.04, phaseShift: 0, detail: 0.3, driftScale: 1 },
    colors: spectrum(
      ["255,146,112", "255,205,109", "131,236,196", "96,194,255", "128,151,255"],
      [0.18, 0.22, 0.26, 0.28, 0.22],
    ),
  },
  {
    stroke: 34,
    glow: 34,
    opacity: 0.46,
    blend: "plusLighter",
    shape: { yShift: 3, ampScale: 1, phaseShift: 0.55, detail: 0.65, driftScale: 1.06 },
    colors: spectrum(
      ["255,152,116", "255,208,112", "134,239,201", "100,198,255", "134,156,255"],
      [0.42, 0.56, 0.64, 0.68, 0.52],
    ),
  },
  {
    stroke: 18,
    glow: 18,
    opacity: 0.62,
    blend: "screen",
    shape: { yShift: -2, ampScale: 0.95, phaseShift: 1, detail: 0.78, driftScale: 0.92 },
    colors: spectrum(
      ["255,162,125", "255,214,118", "142,243,209", "114,204,255", "151,171,255"],
      [0.46, 0.62, 0.72, 0.74, 0.6],
    ),
  },
  {
    stroke: 8,
    glow: 10,
    opacity: 0.92,
    blend: "screen",
    shape: { yShift: 1, ampScale: 0.9, phaseShift: 1.42, detail: 0.92, driftScale: 0.88 },
    colors: spectrum(
      ["255,190,164", "255,228,161", "184,248,224", "159,220,255", "196,209,255"],
      [0.54, 0.72, 0.82, 0.84, 0.7],
    ),
  },
];

/** `dx` is measured from the middle of the canvas. The opacities run from the centre to the rim. */
export const GLOWS = [
  { dx: -18, y: 92, radius: 58, blur: 28, tint: "255,192,142", opacities: [0.2, 0.08, 0] },
  { dx: 8, y: 95, radius: 82, blur: 42, tint: "138,240,212", opacities: [0.18, 0.08, 0] },
  { dx: 0, y: 94, radius: 122, blur: 66, tint: "120,170,255", opacities: [0.16, 0.05, 0] },
];
