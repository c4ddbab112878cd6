/*
 * Keeps the streak in device storage and offers it, with values derived from the clock, to
 * everything below. Reading goes through goalProgressOn with the clock's current day; recording
 * goes through record, which hands a change function from streakState to useStoredState.
 */
import type { PropsWithChildren } from "react";
import { getDateString, useClock } from "../clock";
import { useStoredState } from "../useStoredState";
import { type Streak, StreakContext } from "./StreakContext";
import { goalProgressOn, readStreakState, type StreakState, withActivity, withGoalProgress } from "./streakState";

/**
 * Built once, outside the component: useStoredState has initial among its effect dependencies and
 * compares the state with it by identity, so a new object at each render would start the read
 * again each time.
 */
const STORED = { key: "@ozmi_streak_data", initial: readStreakState({}), read: readStreakState };
const EVENING_HOUR = 18;

/** The streak belongs to the device: it outlasts a change of user. */
export function StreakProvider({ children }: PropsWithChildren) {
  const { state, setState, loaded } = useStoredState(STORED);
  const dailyGoalProgress = goalProgressOn(state, useClock(getDateString));
  const localHour = useClock((now) => now.getHours());

  function record(change: (state: StreakState, today: string) => StreakState) {
    // The day is fixed when the activity happens, not inside the updater. A change held until
    // storage has been read is made again later, and must still count for its own day.
    const today = getDateString(new Date());
    setState((current) => change(current, today));
  }

  const streak: Streak = {
    currentStreak: state.currentStreak,
    longestStreak: state.longestStreak,
    lastActiveDate: state.lastActiveDate,
    recentActiveDays: state.recentActiveDays,
    dailyGoalProgress,
    dailyGoalTarget: 1,
    isStreakAtRisk: dailyGoalProgress === 0 && localHour >= EVENING_HOUR && state.currentStreak > 0,
    loading: !loaded,
    recordActivity: () => record(withActivity),
    recordDailyGoalProgress: () => record(withGoalProgress),
  };
  return <StreakContext value={streak}>{children}</StreakContext>;
}
