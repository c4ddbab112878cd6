/*
 * Turns answers and chapter ends into the running statistics of a game. The counting functions
 * return a new object and leave the given one as it was, so a caller can hold on to earlier
 * statistics and go back to them. Both update their counts first and then pass through one step
 * that adds the badges not yet held.
 */
import type { InteractiveGameProgress } from "@/backend/games/gameWork";
import { type Badge, MEDICAL_BADGES } from "./badges";

export interface GameStats extends InteractiveGameProgress {
  /** The badge to announce now. */
  newBadge: Badge | null;
}

const POINTS_PER_ANSWER = 100;

export const INITIAL_STATS: GameStats = {
  completedChapters: [],
  points: 0,
  streak: 0,
  maxStreak: 0,
  totalTime: 0,
  totalCorrectAnswers: 0,
  totalTotalAnswers: 0,
  unlockedBadges: [],
  newBadge: null,
};

/** Of several new badges only the last is announced. */
function unlock(stats: GameStats, earned: (Badge | false)[]): GameStats {
  // Conditions such as a streak of at least 5 stay true at 6 and 7, so ids already held are
  // dropped here or they would be added again.
  const fresh = earned.filter((badge) => badge !== false).filter(({ id }) => !stats.unlockedBadges.includes(id));
  return {
    ...stats,
    unlockedBadges: [...stats.unlockedBadges, ...fresh.map(({ id }) => id)],
    newBadge: fresh.at(-1) ?? stats.newBadge,
  };
}

/**
 * An answer without a time counts as infinitely slow and cannot earn the speed badge.
 */
export function countAnswer(stats: GameStats, isCorrect: boolean, seconds = Number.POSITIVE_INFINITY): GameStats {
  const streak = isCorrect ? stats.streak + 1 : 0;
  const counted = {
    ...stats,
    streak,
    maxStreak: Math.max(stats.maxStreak, streak),
    points: stats.points + (isCorrect ? POINTS_PER_ANSWER : 0),
    totalCorrectAnswers: stats.totalCorrectAnswers + (isCorrect ? 1 : 0),
    totalTotalAnswers: stats.totalTotalAnswers + 1,
    newBadge: null,
  };
  // The order matters, since the last new badge is the one announced. The first right answer is
  // recognised by the count from before this answer, which is still 0 then.
  return unlock(counted, [
    isCorrect && seconds < 5 && MEDICAL_BADGES.CLINICAL_SPEED,
    streak >= 5 && MEDICAL_BADGES.SURGICAL_PRECISION,
    isCorrect && stats.totalCorrectAnswers === 0 && MEDICAL_BADGES.FIRST_STEPS,
    streak >= 10 && MEDICAL_BADGES.DIAGNOSTIC_EXPERT,
  ]);
}

/** Of a game of this length. Editors may have taken out chapters that were completed. */
export function completedCount({ completedChapters }: GameStats, gameLength: number): number {
  return completedChapters.filter((position) => position < gameLength).length;
}

export interface ChapterEnd {
  position: number;
  /** Seconds of the whole run. */
  totalTime: number;
  isLast: boolean;
}

export function countChapter(stats: GameStats, { position, totalTime, isLast }: ChapterEnd): GameStats {
  // A position is kept once, so ending chapter 4 again leaves [4] as it is.
  const completedChapters = [...new Set([...stats.completedChapters, position])];
  return unlock({ ...stats, completedChapters, totalTime }, [isLast && MEDICAL_BADGES.DEDICATED_STUDENT]);
}
