import type { StoredRun } from "@/backend/games/gameProgress";
import type { GameProgressRecord } from "@/backend/games/progressRecords";
import type { InteractiveChapter } from "../chapters/buildChapters";
import { type ChapterEnd, countAnswer, countChapter, type GameStats, INITIAL_STATS } from "./gameStats";

export interface PlayerState {
  chapters: InteractiveChapter[];
  /** A position in `chapters`. */
  currentChapter: number;
  gameStats: GameStats;
  /** What the chapter in play began with, or has saved since. Leaving it half-done uncounts the rest. */
  keptStats: GameStats;
  /** Counts the runs opened. A chapter belongs to the one that it is played in, and starts over in the next. */
  openings: number;
  /** The record of this run. Null while it could not be read or created. */
  viewedProduct: GameProgressRecord | null;
  loading: boolean;
  saving: boolean;
  reviewMode: boolean;
  /** The chapter that a review has interrupted. */
  chapterInPlay: number;
  showLessonComplete: boolean;
  showCompletion: boolean;
  /** Epoch milliseconds, set back by the time already played when a run is resumed. */
  runStartedAt: number;
  chapterStartedAt: number;
}

export type PlayerAction =
  /** Starts or resumes a run; null plays from the start without a record. */
  | { type: "runOpened"; run: StoredRun | null; now: number }
  | { type: "recordFound"; record: GameProgressRecord }
  | { type: "loading" | "saving"; value: boolean }
  | { type: "answered"; isCorrect: boolean; seconds?: number }
  | { type: "resultKept" }
  | { type: "clockStood"; from: number; to: number }
  | { type: "chapterSaved"; end: ChapterEnd; celebrate: boolean; now: number }
  | { type: "celebrationClosed"; now: number }
  | { type: "reviewOpened"; position: number }
  | { type: "reviewClosed" | "badgeClosed" };

export function initialPlayerState(chapters: InteractiveChapter[], now: number): PlayerState {
  return {
    chapters,
    currentChapter: 0,
    gameStats: INITIAL_STATS,
    keptStats: INITIAL_STATS,
    openings: 0,
    viewedProduct: null,
    loading: true,
    saving: false,
    reviewMode: false,
    chapterInPlay: 0,
    showLessonComplete: false,
    showCompletion: false,
    runStartedAt: now,
    chapterStartedAt: now,
  };
}

/** Editors may have taken out the chapter at which the run stands. Play then goes on behind what is completed. */
function resumePosition(chapters: InteractiveChapter[], { finished, currentLessonID, completedChapters }: StoredRun) {
  const last = Math.max(0, chapters.length - 1);
  if (finished) return last;
  const stored = chapters.findIndex(({ id }) => id === currentLessonID);
  if (stored >= 0) return stored;
  const pending = chapters.findIndex((_, position) => !completedChapters.includes(position));
  return pending >= 0 ? pending : last;
}

function openRun({ chapters, openings }: PlayerState, run: StoredRun | null, now: number): PlayerState {
  const fresh = { ...initialPlayerState(chapters, now), openings: openings + 1, loading: false };
  if (!run) return fresh;
  const { viewedProduct, currentLessonID, finished, percentage, ...statistics } = run;
  const gameStats = { ...statistics, newBadge: null };
  return {
    ...fresh,
    viewedProduct,
    currentChapter: resumePosition(chapters, run),
    gameStats,
    keptStats: gameStats,
    showCompletion: finished,
    runStartedAt: now - statistics.totalTime * 1000,
  };
}

function advance(state: PlayerState, now: number): PlayerState {
  return { ...state, showLessonComplete: false, currentChapter: state.currentChapter + 1, chapterStartedAt: now };
}

export function playerReducer(state: PlayerState, action: PlayerAction): PlayerState {
  const { gameStats } = state;
  switch (action.type) {
    case "runOpened":
      return openRun(state, action.run, action.now);
    case "recordFound":
      return { ...state, viewedProduct: action.record };
    case "loading":
    case "saving":
      return { ...state, [action.type]: action.value };
    case "answered":
      return state.reviewMode
        ? state
        : { ...state, gameStats: countAnswer(gameStats, action.isCorrect, action.seconds) };
    case "resultKept":
      return { ...state, keptStats: gameStats };
    case "clockStood": {
      const { from, to } = action;
      // A run or a chapter may have begun meanwhile.
      const moved = (start: number) => Math.min(to, start + to - from);
      return { ...state, runStartedAt: moved(state.runStartedAt), chapterStartedAt: moved(state.chapterStartedAt) };
    }
    case "badgeClosed":
      return { ...state, gameStats: { ...gameStats, newBadge: null } };
    case "chapterSaved": {
      const counted = countChapter(gameStats, action.end);
      const saved = { ...state, saving: false, gameStats: counted, keptStats: counted };
      if (action.end.isLast) return { ...saved, showCompletion: true };
      return action.celebrate ? { ...saved, showLessonComplete: true } : advance(saved, action.now);
    }
    case "celebrationClosed":
      return state.showLessonComplete ? advance(state, action.now) : state;
    case "reviewOpened":
      if (state.saving || !gameStats.completedChapters.includes(action.position)) return state;
      return {
        ...state,
        reviewMode: true,
        chapterInPlay: state.reviewMode ? state.chapterInPlay : state.currentChapter,
        currentChapter: action.position,
        gameStats: { ...state.keptStats, newBadge: null },
      };
    case "reviewClosed":
      return { ...state, reviewMode: false, currentChapter: state.chapterInPlay };
  }
}

/** Where the chapter on screen stands in the game, whatever has been completed. */
export function progressPercent({ chapters, currentChapter }: PlayerState): number {
  return chapters.length > 0 ? Math.round(((currentChapter + 1) / chapters.length) * 100) : 0;
}
