/*
 * Holds the streak's rules as functions that take the day as an argument and never read the clock
 * or change the state they are given. readStreakState builds a complete state from whatever was
 * stored, and withActivity advances or restarts the run of days. The goal count is kept beside its
 * date, so goalProgressOn and withGoalProgress can ignore a count from another day without any
 * reset at midnight.
 */
import type { UnknownRecord } from "@/lib/json";
import { numberOf, readList, textOf } from "@/lib/looseValues";
import { DAY_MS } from "@/lib/time";

/** Days are UTC days, written YYYY-MM-DD. */
export interface StreakState {
  currentStreak: number;
  longestStreak: number;
  lastActiveDate: string | null;
  /** Oldest first. */
  recentActiveDays: string[];
  dailyGoalDate: string | null;
  dailyGoalCompleted: number;
}

const RECENT_DAYS = 30;

export function readStreakState(stored: UnknownRecord): StreakState {
  return {
    currentStreak: numberOf(stored.currentStreak) ?? 0,
    longestStreak: numberOf(stored.longestStreak) ?? 0,
    lastActiveDate: textOf(stored.lastActiveDate),
    recentActiveDays: readList(stored.recentActiveDays, textOf),
    dailyGoalDate: textOf(stored.dailyGoalDate),
    dailyGoalCompleted: numberOf(stored.dailyGoalCompleted) ?? 0,
  };
}

function isConsecutiveDay(earlier: string, later: string): boolean {
  // 2026-02-28 to 2026-03-01 gives 1. The same day gives 0, a clock set back gives a negative
  // number and an unreadable date gives NaN, so none of these continues a streak.
  return Math.round((Date.parse(later) - Date.parse(earlier)) / DAY_MS) === 1;
}

export function withActivity(state: StreakState, today: string): StreakState {
  const { lastActiveDate, recentActiveDays } = state;
  // Returning the same object lets useStoredState see that nothing changed, so a second activity
  // in one day is not written again.
  if (lastActiveDate === today) return state;
  // A first day, a gap or an earlier day starts again at 1. Activity on 26 and 27 February and
  // then on 1 March gives 1, 2, 1, and longestStreak stays 2.
  const currentStreak = lastActiveDate && isConsecutiveDay(lastActiveDate, today) ? state.currentStreak + 1 : 1;
  // The set keeps a day from being listed twice when the clock was set back, and the negative
  // slice drops the oldest days first.
  return {
    ...state,
    currentStreak,
    longestStreak: Math.max(state.longestStreak, currentStreak),
    lastActiveDate: today,
    recentActiveDays: [...new Set([...recentActiveDays, today])].slice(-RECENT_DAYS),
  };
}

export function goalProgressOn(state: StreakState, today: string): number {
  return state.dailyGoalDate === today ? state.dailyGoalCompleted : 0;
}

export function withGoalProgress(state: StreakState, today: string): StreakState {
  // On a new day goalProgressOn gives 0, so the first progress stores 1 whatever the day before
  // had reached.
  return { ...state, dailyGoalDate: today, dailyGoalCompleted: goalProgressOn(state, today) + 1 };
}
