/*
 * Turns touches into a growing path, a cleared percentage and one reveal. The closure keeps the
 * coverage and the trail between calls, so each card needs its own scratcher.
 */
import { playMiniGameHaptic } from "@/features/interactive-kit/haptics";
import {
  createCoverage,
  extendStroke,
  type Point,
  pathToFinger,
  REVEAL_THRESHOLD,
  startStroke,
  type Trail,
} from "./scratching";

const HAPTIC_GAP_MS = 75;

type Listeners = { onPath: (path: string) => void; onPercent: (percent: number) => void; onReveal: () => void };

/** Follows the finger over one card, until enough of it has been cleared. */
export function createScratcher(width: number, height: number) {
  const coverage = createCoverage(width, height);
  let trail: Trail | undefined;
  let lastHapticAt = 0;

  return function scratch(point: Point, touch: "down" | "move", { onPath, onPercent, onReveal }: Listeners) {
    // Once the threshold is reached nothing more is reported, which keeps `onReveal` to a single
    // call. A NaN in either coordinate spoils the sum, so one test covers both.
    if (coverage.share() >= REVEAL_THRESHOLD || !Number.isFinite(point.x + point.y)) return;
    const stroke = touch === "move" ? trail : undefined;
    // A new stroke takes over the earlier path, or the older marks would vanish.
    trail = stroke ? extendStroke(stroke, point) : startStroke(trail ? pathToFinger(trail) : "", point);
    onPath(pathToFinger(trail));
    if (coverage.clearAlong(stroke?.finger ?? point, point) === 0) return;

    onPercent(Math.round(coverage.share() * 100));
    if (Date.now() - lastHapticAt > HAPTIC_GAP_MS) {
      lastHapticAt = Date.now();
      playMiniGameHaptic("scratch");
    }
    if (coverage.share() < REVEAL_THRESHOLD) return;
    playMiniGameHaptic("reveal");
    onReveal();
  };
}
