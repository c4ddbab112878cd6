/*
 * Pins the studio's small pure rules with fixed inputs: relative dates, wave heights, infographic
 * titles, the podcast timeline, and the wording of times and speeds. The date and title cases
 * share one fixed moment, so the results do not hang on the day of the run.
 */
import { formatDuration, formatTime } from "../timeTexts";
import { buildWaveHeights, formatRelativeDate } from "./cards/cardRules";
import { activeSegment, layOutTimeline, nextSpeed } from "./player/timeline";
import { infographicTitle } from "./state/jobRules";

/**
 * Months count from 0, so this is 20 March, 8:00 local time.
 */
const NOW = new Date(2026, 2, 20, 8);
const DAY = 86_400_000;

// Days are counted by elapsed time, not by calendar: one millisecond short of 24 hours is still
// "Hoy". An item dated in the future is "Hoy" too, and a timestamp of 0 gives no text.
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

// In the third case the dashes strip down to nothing and 81 letters exceed the limit of 80, so the
// last line wins.
test.each([
  [{ title: " Asma ", description: "Crisis", noteContent: "" }, "Asma"],
  [{ title: " ", description: " Crisis ", noteContent: "Notas" }, "Crisis"],
  [{ description: "", noteContent: `\n---\r\n${"x".repeat(81)}\n## > Sepsis ` }, "Sepsis"],
  [{ description: "", noteContent: "#" }, "Infografía 20 mar"],
])("an infographic takes the first title there is: %j", (texts, title) => {
  expect(infographicTitle(texts, NOW)).toBe(title);
});

describe("the timeline", () => {
  // With a gap, the joined length of 100 stands, or the sum of 105 if that length is 0. Once all
  // are measured, their sum of 195 replaces 190.
  test("trusts the joined file's length until every segment is measured", () => {
    expect(layOutTimeline([60, null, 45], 100)).toMatchObject({ segmentOffsets: [0, 60, 60], totalDuration: 100 });
    expect(layOutTimeline([60, null, 45], 0).totalDuration).toBe(105);
    expect(layOutTimeline([60, 90, 45], 190)).toMatchObject({ segmentOffsets: [0, 60, 150], totalDuration: 195 });
  });

  // A position just short of a boundary, 149.99 against 150, already belongs to the next segment.
  // An empty segment is passed over, even at the end: 105 stays in segment 1.
  test.each([
    [[60, 90, 45], 120, 1],
    [[60, 90, 45], 149.99, 2],
    [[60, null, 45], 120, 0],
    [[60, 0, 45], 60, 2],
    [[60, 45, 0], 105, 1],
    [[0, null], 0, 1],
    [[0, 0], 0, 0],
  ])("of %j at second %d is in segment %d", (durations, elapsed, index) => {
    expect(activeSegment(durations, elapsed)).toBe(index);
  });

  // Fractions are dropped and minutes run past 60, so 3725.9 seconds read "62:05".
  test("words its times and goes round its speeds", () => {
    expect([undefined, -3, Number.NaN, 3725.9].map((time) => formatTime(time))).toEqual([
      "0:00",
      "0:00",
      "0:00",
      "62:05",
    ]);
    expect([59.9, 60, 754].map(formatDuration)).toEqual(["59 seg", "1 min", "12 min 34 seg"]);
    expect([1, 1.75, 2].map(nextSpeed)).toEqual([1.25, 2, 1]);
  });
});
