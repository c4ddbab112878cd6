/** Seconds, as records hold them: a number or numeric text. */
export type Seconds = number | string | null | undefined;

export type PlaybackStatus = { positionMillis: number; durationMillis: number };

export type SkipDirection = "forward" | "backward";

export const TICK_MS = 500;
export const SKIP_SECONDS = 10;
export const PREVIEW_MS = 60_000;

export const isKnownDuration = (duration: number) => Number.isFinite(duration) && duration > 0;

/** With no more than this left, a video to watch again starts over: it would end before the user has reached the controls. */
const ENDING_SECONDS = 5;

/** Where a video of `duration` seconds picks up. */
export function resumePosition(time: Seconds, duration: number, watchAgain = false): number {
  const seconds = Number(time);
  if (!(Number.isFinite(seconds) && seconds > 0) || (watchAgain && duration - seconds <= ENDING_SECONDS)) return 0;
  return Math.min(seconds, duration);
}

/** The tenth that the position lies in, from 10 to 80. The last tenth counts as 100, and the first as none. */
export function milestoneAt({ positionMillis, durationMillis }: PlaybackStatus): number | null {
  if (!isKnownDuration(durationMillis)) return null;
  const tenth = Math.floor((positionMillis * 10) / durationMillis);
  if (tenth >= 9) return 100;
  return tenth >= 1 ? tenth * 10 : null;
}

/** What a milestone writes into the progress record. A rewatch lowers the percentage but never undoes `finished`. */
export function progressAt(milestone: number, positionMillis: number) {
  return { current_minute: positionMillis / 1000, percentage: milestone, ...(milestone >= 80 && { finished: true }) };
}

/** Near either end of a video there is nothing to choose between restarting and going on. */
export const offersRestart = (progress: number) => progress >= 10 && progress <= 90;
