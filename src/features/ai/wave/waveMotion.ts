export const GEMINI_WAVE_HEIGHT = 188;
export const CENTRE_Y = GEMINI_WAVE_HEIGHT / 2;

const SEGMENTS = 36;
const LONGEST_STEP_MS = 50;

export interface WaveMotion {
  /** The waves' phase clock. */
  time: number;
  /** The level, smoothed. */
  reactive: number;
  /** A fast swell that answers a rise of the level. */
  impulse: number;
}

export const AT_REST: WaveMotion = { time: 0, reactive: 0, impulse: 0 };

export interface WaveShape {
  yShift: number;
  ampScale: number;
  phaseShift: number;
  detail: number;
  driftScale: number;
}

/** Exponential in time, so that the response is the same at any frame rate. */
function approach(value: number, target: number, attack: number, release: number, seconds: number) {
  "worklet";
  return value + (target - value) * (1 - Math.exp(-(target > value ? attack : release) * seconds));
}

/** One frame later. With `isStill` the waves swell but do not travel. */
export function stepWave(motion: WaveMotion, level: number, elapsedMs: number, isStill: boolean): WaveMotion {
  "worklet";
  const seconds = Math.min(elapsedMs, LONGEST_STEP_MS) / 1000;
  const target = Math.min(1, Math.max(0, level));
  const reactive = approach(motion.reactive, target, 26, 10, seconds);
  const impulse = approach(motion.impulse, Math.max(0, target - 0.52 * reactive), 34, 16, seconds);
  const speed = 0.62 + 2.2 * reactive + 2.4 * impulse + 0.9 * Math.abs(target - reactive);
  return { time: isStill ? 0 : motion.time + seconds * speed, reactive, impulse };
}

export function activityOf({ reactive, impulse }: WaveMotion, entered: number): number {
  "worklet";
  return entered * Math.min(1, 0.06 + 0.78 * reactive + 0.72 * impulse);
}

/** The waves keep 18 % of their swing at the ends. */
function edgeEnvelope(along: number) {
  "worklet";
  return 0.18 + 0.82 * Math.max(0, Math.sin(Math.PI * along)) ** 1.45;
}

/** `along` runs from 0 at the left edge to 1 at the right. */
function waveY(along: number, shape: WaveShape, t: number, activity: number): number {
  "worklet";
  const { sin, cos } = Math;
  const { yShift, ampScale, phaseShift, detail, driftScale } = shape;
  const phase = 2 * Math.PI * along;
  const shared =
    0.56 * sin(1.7 * phase + 1.05 * t) +
    0.27 * sin(3.05 * phase - 1.52 * t + 1.2) +
    0.17 * cos(0.74 * phase + 0.42 * t + 0.35);
  const ripple = sin(5.9 * phase - 2.15 * t + 2.4 + phaseShift) * (0.02 + 0.04 * activity);
  const own = 0.16 * sin(2.55 * phase + 0.72 * t + phaseShift) + 0.08 * cos(4.35 * phase - 1.16 * t + 1.3 * phaseShift);
  const drift = sin(0.52 * t + 0.8 + 0.6 * phaseShift) * (2.4 + 5.8 * activity) * driftScale;
  const swing = (shared + own * detail + ripple) * (8 + 30 * activity) * ampScale;
  return CENTRE_Y + yShift + (swing + drift) * edgeEnvelope(along);
}

interface Pen {
  moveTo(x: number, y: number): unknown;
  cubicTo(x1: number, y1: number, x2: number, y2: number, x: number, y: number): unknown;
}

/** Draws a Catmull-Rom curve through samples of the wave. */
export function buildWaveLine(pen: Pen, shape: WaveShape, width: number, time: number, activity: number): void {
  "worklet";
  const heights: number[] = [];
  for (let k = 0; k <= SEGMENTS; k++) heights.push(waveY(k / SEGMENTS, shape, time, activity));
  const held = (k: number) => Math.min(SEGMENTS, Math.max(0, k));
  const x = (k: number) => (held(k) * width) / SEGMENTS;
  const y = (k: number) => heights[held(k)] ?? CENTRE_Y;

  pen.moveTo(0, y(0));
  for (let k = 0; k < SEGMENTS; k++) {
    pen.cubicTo(
      x(k) + (x(k + 1) - x(k - 1)) / 6,
      y(k) + (y(k + 1) - y(k - 1)) / 6,
      x(k + 1) - (x(k + 2) - x(k)) / 6,
      y(k + 1) - (y(k + 2) - y(k)) / 6,
      x(k + 1),
      y(k + 1),
    );
  }
}
