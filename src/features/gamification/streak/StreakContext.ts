/*
 * Carries the streak and its recording functions from a provider to the components below it, and
 * turns a missing provider into an error at the point of use instead of a null further on.
 */
import { createContext, use } from "react";
import type { StreakState } from "./streakState";

/**
 * The raw goal date and count stay out because the count holds only for its own date;
 * dailyGoalProgress is the count already compared with today.
 */
export interface Streak extends Omit<StreakState, "dailyGoalDate" | "dailyGoalCompleted"> {
  dailyGoalProgress: number;
  dailyGoalTarget: number;
  /** It is evening, and a running streak has no progress today. */
  isStreakAtRisk: boolean;
  loading: boolean;
  recordActivity: () => void;
  recordDailyGoalProgress: () => void;
}

export const StreakContext = createContext<Streak | null>(null);

export function useStreak(): Streak {
  const streak = use(StreakContext);
  if (!streak) throw new Error("useStreak needs a StreakProvider above it");
  return streak;
}
