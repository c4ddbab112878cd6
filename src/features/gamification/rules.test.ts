/*
 * Pins the rules of streaks, store review prompts, house choice, ink colours and standings by
 * calling their functions directly, with no rendering. The platform's review prompt is mocked so
 * that its calls can be counted, and the date it depends on is seeded through keyValueStore.
 */
import { DAY_MS } from "@/lib/time";
import { keyValueStore } from "@/platform/keyValueStore";
import { requestStoreReview } from "@/platform/storeReview";
import { getTextColorForBackground } from "./house/houseLook";
import { displayName, formatScore, getInitials, monthText, positionChange } from "./leaderboard/standings";
import { requestStoreReviewIfDue } from "./reviews/storeReviewPrompt";
import { readStreakState, withActivity } from "./streak/streakState";
import { winningHouse } from "./survey/encuestaCasas";

jest.mock("@/platform/storeReview", () => ({ requestStoreReview: jest.fn() }));

const streakAfter = (days: string[]) => days.reduce(withActivity, readStreakState({}));

// 2026 is no leap year, so 28 February runs on into 1 March, and going from 27 February to 1 March
// misses one day. A day earlier than the last starts the count again, but the longest streak
// stays.
test.each([
  ["twice on one day", ["2026-02-28", "2026-02-28"], 1, 1],
  ["across the end of a month", ["2026-02-27", "2026-02-28", "2026-03-01"], 3, 3],
  ["with a day missed", ["2026-02-26", "2026-02-27", "2026-03-01"], 1, 2],
  ["with the clock set back", ["2026-02-27", "2026-02-28", "2026-02-27"], 1, 2],
])("a streak %s", (_, days, currentStreak, longestStreak) => {
  expect(streakAfter(days)).toMatchObject({ currentStreak, longestStreak, recentActiveDays: [...new Set(days)] });
});

test("a streak remembers its last thirty days", () => {
  // One day more than are remembered, so the first of January drops out while the count goes on to
  // 31.
  const january = Array.from({ length: 31 }, (_, day) => `2026-01-${String(day + 1).padStart(2, "0")}`);
  expect(streakAfter(january)).toMatchObject({ currentStreak: 31, recentActiveDays: january.slice(1) });
});

test.each([
  [null, 1],
  [27 * DAY_MS - 5000, 0],
  [27 * DAY_MS + 5000, 1],
  [-30 * DAY_MS, 1],
])("a store review last asked for %s ms ago is asked for %i times in two tries", async (age, times) => {
  // Calls would otherwise add up from one case to the next.
  jest.mocked(requestStoreReview).mockClear();
  await keyValueStore.setItem("lastStoreReview", age === null ? "" : new Date(Date.now() - age).toString());
  await requestStoreReviewIfDue();
  await requestStoreReviewIfDue();
  expect(requestStoreReview).toHaveBeenCalledTimes(times);
});

test("the house with most answers wins, and chance settles only a tie", () => {
  // Tries both ends of the random range: in the tie of C and T, 0 picks the first and 0.99 the
  // second, while a clear lead ignores it.
  const winners = (answers: string) => [0, 0.99].map((chance) => winningHouse([...answers], () => chance));
  expect(winners("CCVVV")).toEqual(["V", "V"]);
  expect(winners("SCCTT")).toEqual(["C", "T"]);
});

test("text on a house's colour is black only where that is lighter than mid-grey", () => {
  // A grey of 128 per channel gets black ink, and 127 already gets white.
  const inks = ["#808080", "7F7F7F", "#fff", "#00FF00", "#0000FF"].map(getTextColorForBackground);
  expect(inks).toEqual(["black", "white", "white", "black", "white"]);
});

test("standings are worded briefly", () => {
  const scores = [null, 999, 1000, 1150, 1250, 1_000_000].map(formatScore);
  expect(scores).toEqual(["0", "999", "1.0k", "1.1k", "1.3k", "1000.0k"]);
  expect([getInitials("ángel", null), getInitials("", undefined)]).toEqual(["Á", "??"]);
  expect(displayName({ first_name: "Ana María", last_name: "Prado Gil" })).toBe("Ana Prado");
  expect([8, 2, 0, null].map((last) => positionChange(5, last))).toEqual([-3, 3, 0, 0]);
  // Month 2 is March. Late on its last day UTC is already in April for zones well behind it, so
  // this holds the text to the local month.
  expect(monthText(new Date(2026, 2, 31, 23, 30))).toBe("2026-03");
});
