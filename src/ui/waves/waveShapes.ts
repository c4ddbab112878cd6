export type Wave = {
  /** The line that the wave swings about, as a share of the band's height from its top. */
  base: number;
  /** The wave is the sum of two sines: [amplitude in points, crests across the width]. */
  swell: readonly [number, number];
  ripple: readonly [number, number];
  period: number;
  blur: number;
  color: string;
};

/** `drift` is how fast the ripple moves against the swell. Waves are listed from back to front. */
export type WaveBandShape = { height: number; drift: number; waves: readonly Wave[] };

export const SUBTLE_WAVES: WaveBandShape = {
  height: 220,
  drift: 0.7,
  waves: [
    { base: 0.25, swell: [22, 0.8], ripple: [10, 1.9], period: 14000, blur: 45, color: "rgba(60, 80, 220, 0.15)" },
    { base: 0.4, swell: [16, 1.2], ripple: [8, 2.6], period: 11000, blur: 30, color: "rgba(0, 210, 190, 0.18)" },
    { base: 0.55, swell: [12, 1.7], ripple: [6, 3.1], period: 17000, blur: 18, color: "rgba(0, 255, 209, 0.12)" },
  ],
};

export const BRIGHT_WAVES: WaveBandShape = {
  height: 280,
  drift: 0.65,
  waves: [
    { base: 0.28, swell: [30, 1], ripple: [15, 2.2], period: 10000, blur: 40, color: "rgba(60, 80, 220, 0.30)" },
    { base: 0.38, swell: [24, 1.3], ripple: [12, 2.8], period: 8000, blur: 25, color: "rgba(56, 189, 248, 0.35)" },
    { base: 0.5, swell: [18, 1.6], ripple: [9, 3.2], period: 12000, blur: 14, color: "rgba(0, 210, 190, 0.40)" },
    { base: 0.6, swell: [14, 2], ripple: [7, 2.5], period: 6000, blur: 6, color: "rgba(0, 255, 209, 0.45)" },
  ],
};

const STEP = 4;

/** The corners of the area between the wave's line and the band's bottom edge. */
export function buildWave(wave: Wave, band: WaveBandShape, width: number, phase: number): { x: number; y: number }[] {
  "worklet";
  // The outline runs past the band's sides and foot, or the blur would fade the wave out along them.
  const bleed = 2 * wave.blur;
  const points = [{ x: -bleed, y: band.height + bleed }];
  for (let x = -bleed; x <= width + bleed; x += STEP) {
    const turn = (2 * Math.PI * x) / width;
    const swell = wave.swell[0] * Math.sin(turn * wave.swell[1] + phase);
    const ripple = wave.ripple[0] * Math.sin(turn * wave.ripple[1] + band.drift * phase);
    points.push({ x, y: wave.base * band.height + swell + ripple });
  }
  points.push({ x: width + bleed, y: band.height + bleed });
  return points;
}
