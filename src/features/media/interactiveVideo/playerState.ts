import { isKnownDuration, type Seconds, SKIP_SECONDS, type SkipDirection } from "../player/playbackRules";

export type PlayerState = {
  /** The video is meant to play. */
  isPlaying: boolean;
  /** In percent. A skip past the end takes it over 100. */
  progress: number;
  /** Both in milliseconds. */
  currentTime: number;
  duration: number;
  loading: boolean;
  /** The seek slider is being dragged. */
  isScrolling: boolean;
};

export const INITIAL_PLAYER_STATE: PlayerState = {
  isPlaying: true,
  progress: 0,
  currentTime: 0,
  duration: 0,
  loading: true,
  isScrolling: false,
};

export function positionAt(milliseconds: number, duration: number): Pick<PlayerState, "currentTime" | "progress"> {
  if (!isKnownDuration(duration)) return { currentTime: milliseconds, progress: 0 };
  return { currentTime: Math.min(milliseconds, duration), progress: (100 * milliseconds) / duration };
}

export const skipTarget = (currentTime: number, direction: SkipDirection) =>
  Math.max(0, currentTime + (direction === "forward" ? SKIP_SECONDS : -SKIP_SECONDS) * 1000);

export type Chapter = { name?: string | null; startTime?: Seconds; endTime?: Seconds };

/** Where the slider marks a chapter, in milliseconds. */
export const chapterMarks = (chapters: readonly Chapter[]) =>
  chapters.map(({ startTime }) => Number(startTime) * 1000).filter((start) => Number.isFinite(start) && start > 0);

export function chapterNameAt(chapters: readonly Chapter[], currentTime: number): string {
  const holds = ({ startTime, endTime }: Chapter) =>
    Number(startTime) * 1000 <= currentTime && currentTime < Number(endTime) * 1000;
  return chapters.find(holds)?.name ?? "";
}
