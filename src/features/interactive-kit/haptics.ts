/*
 * Maps the games' named events to the platform's few kinds of haptic, so that callers say what
 * happened and the strength is chosen here.
 */
import { type HapticKind, haptic } from "@/platform/haptics";

const FEEDBACK = {
  tap: "selection",
  select: "selection",
  flip: "light",
  dragStart: "light",
  drop: "light",
  scratch: "selection",
  reveal: "light",
  correct: "light",
  incorrect: "light",
  success: "light",
  complete: "medium",
  warning: "light",
  error: "medium",
  next: "light",
  progress: "selection",
} satisfies Record<string, HapticKind>;

/**
 * Taken from the table's keys: `satisfies` checks the values without widening the keys to
 * `string`.
 */
export type MiniGameHapticEvent = keyof typeof FEEDBACK;

export function playMiniGameHaptic(event: MiniGameHapticEvent = "tap"): void {
  haptic(FEEDBACK[event]);
}
