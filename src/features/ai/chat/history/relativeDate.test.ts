/*
 * Checks the wording around the unit boundaries, from a time five minutes ahead to one exactly
 * seven days back.
 */
import { formatRelativeDate } from "./relativeDate";

test("a thread's age", () => {
  const now = new Date(2026, 2, 12, 12).getTime();
  const minutesAgo = [-5, 0.99, 59, 61, 47 * 60, 7 * 1440 - 60, 7 * 1440];
  expect(minutesAgo.map((minutes) => formatRelativeDate(now - minutes * 60_000, now))).toEqual([
    ...["Ahora", "Ahora", "Hace 59m", "Hace 1h", "Hace 1d", "Hace 6d"],
    expect.stringMatching(/^5 mar/),
  ]);
});
