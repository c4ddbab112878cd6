import { getFormattedDate, monthText, secondsToMinutesString } from "./time";

test.each([
  [0, "00:00"],
  [65.7, "01:05"],
  [7500, "125:00"],
  [Number.NaN, "00:00"],
  [undefined, "00:00"],
])("%s seconds read %s", (seconds, text) => {
  expect(secondsToMinutesString(seconds)).toBe(text);
});

test("a day late in the evening keeps its own month and year", () => {
  expect(getFormattedDate(new Date(1990, 11, 31, 23, 30))).toBe("12/31/1990");
  expect(monthText(new Date(2026, 2, 31, 23, 30))).toBe("2026-03");
});
