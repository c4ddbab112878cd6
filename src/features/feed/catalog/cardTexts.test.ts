/*
 * Checks the short texts on cards, mainly where rounding or a missing value changes the result.
 */
import { formatViews } from "@/features/actions/counts";
import { articleSummary, millisToMinutesAndSeconds } from "./cardTexts";

test("view counts and episode lengths are shortened", () => {
  expect([null, 999, 1000, 12_300].map(formatViews)).toEqual(["0", "999", "1.0k", "12.3k"]);
  // Rounding comes before the split into minutes, so 59,600 ms is 60 seconds and reads 1:00, not
  // 0:60.
  expect([59_400, 59_600, 2_054_321].map(millisToMinutesAndSeconds)).toEqual(["0:59", "1:00", "34:14"]);
});

test.each([
  ["Uno. Dos.", 1, "Uno. Dos."],
  ["Uno. Dos.", 2, "Uno."],
  ["Sin punto", 2, "Sin punto."],
  ["nulo", 1, null],
])("the description %p of version %i reads %p", (description, version, summary) => {
  expect(articleSummary(description, version)).toBe(summary);
});
