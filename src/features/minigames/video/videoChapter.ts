import { firstNonEmpty } from "@/features/interactive-kit/content";
import type { UnknownRecord } from "@/lib/json";
import { twoDigits } from "@/lib/time";

/** What stands in the place of the address when a lesson has no video. */
const NO_VIDEO = "agap";
const SKIP_THRESHOLD = 0.3;
const END_THRESHOLD = 0.999;

export function readVideoAddress(settings: UnknownRecord): string | null {
  const address = firstNonEmpty(settings.url, settings.videoUrl, settings.video);
  return typeof address === "string" && address !== NO_VIDEO ? address : null;
}

export interface Viewing {
  /** From 0 to 1. */
  progress: number;
  /** In seconds; 0 until it is known. */
  duration: number;
  /** These two stay set, wherever the learner goes afterwards. */
  skipAllowed: boolean;
  ended: boolean;
}

export const UNSEEN: Viewing = { progress: 0, duration: 0, skipAllowed: false, ended: false };

export const isAtEnd = (progress: number) => progress >= END_THRESHOLD;

export function viewingAt(viewing: Viewing, progress: number, duration: number): Viewing {
  return {
    progress,
    duration,
    skipAllowed: viewing.skipAllowed || progress >= SKIP_THRESHOLD,
    ended: viewing.ended || isAtEnd(progress),
  };
}

/** M:SS. Minutes do not roll over into hours. */
export function formatTime(seconds: number): string {
  const whole = Number.isFinite(seconds) ? Math.max(0, Math.floor(seconds)) : 0;
  return `${Math.floor(whole / 60)}:${twoDigits(whole % 60)}`;
}
