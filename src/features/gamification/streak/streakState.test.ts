/*
 * Runs lists of days through withActivity, from an empty state, and checks the current run, the
 * longest run and the remembered days.
 */
import { readStreakState, withActivity } from "./streakState";

const streakAfter = (days: string[]) => days.reduce(withActivity, readStreakState({}));

test.each([
  ["twice on one day", ["2026-02-28", "2026-02-28"], 1, 1],
  ["across the end of a month", ["2026-02-27", "2026-02-28", "2026-03-01"], 3, 3],
  ["with a day missed", ["2026-02-26", "2026-02-27", "2026-03-01"], 1, 2],
  ["with the clock set back", ["2026-02-27", "2026-02-28", "2026-02-27"], 1, 2],
])("a streak %s", (_, days, currentStreak, longestStreak) => {
  expect(streakAfter(days)).toMatchObject({ currentStreak, longestStreak, recentActiveDays: [...new Set(days)] });
});

test("a streak remembers its last thirty days", () => {
  // One day more than the limit of thirty: 2026-01-01 drops off the list, while the count still
  // reaches 31.
  const january = Array.from({ length: 31 }, (_, day) => `2026-01-${String(day + 1).padStart(2, "0")}`);
  expect(streakAfter(january)).toMatchObject({ currentStreak: 31, recentActiveDays: january.slice(1) });
});
