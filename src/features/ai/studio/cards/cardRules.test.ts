/*
 * Pins the date texts at their boundaries and the wave's exact heights for one id.
 */
import { buildWaveHeights, formatRelativeDate } from "./cardRules";

/**
 * Local time at eight, so the expected day holds in any time zone.
 */
const NOW = new Date(2026, 2, 20, 8);
const DAY = 86_400_000;

test.each([
  [-DAY, "Hoy"],
  [DAY - 1, "Hoy"],
  [DAY, "Ayer"],
  [2 * DAY, "Hace 2d"],
  [7 * DAY - 1, "Hace 6d"],
  [7 * DAY, "13 MAR"],
  [NOW.getTime(), ""],
])("an item %d ms old is dated %j", (age, text) => {
  expect(formatRelativeDate(NOW.getTime() - age, NOW.getTime())).toBe(text);
});

test("a podcast's wave follows from its id alone", () => {
  expect(buildWaveHeights("abc").map((height) => Math.round(height * 1000))).toEqual([
    505, 709, 621, 796, 866, 870, 815, 465, 853, 869, 863, 820, 829, 323, 867, 690, 353, 513,
  ]);
});
