/*
 * Pins down the small pure rules of the feed: shortened numbers, article summaries, the demo
 * video's frame and the check on list names.
 */
import { formatViews } from "@/features/actions/counts";
import { articleSummary, millisToMinutesAndSeconds } from "./catalog/cardTexts";
import { isCatalogType } from "./catalogTypes";
import { frameSize } from "./featureVideo/frameSize";

test("view counts and episode lengths are shortened", () => {
  expect([null, 999, 1000, 12_300].map(formatViews)).toEqual(["0", "999", "1.0k", "12.3k"]);
  // Rounding comes before the split into minutes, so 59,600 ms carries over to "1:00" rather than
  // reading "0:60".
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

// The frames keep the proportion 300 to 650 to the nearest pixel: 272 × 650 / 300 is about 589.
test.each([
  [390, 844, { width: 238, height: 516 }],
  [320, 1400, { width: 272, height: 589 }],
  [1024, 1366, { width: 300, height: 650 }],
])("a window of %i × %i frames the demo video at %j", (width, height, frame) => {
  expect(frameSize({ width, height })).toEqual(frame);
});

// "constructor" is there because every plain object inherits that key, so a bare property lookup
// would accept it.
test("a link cannot name a list that does not exist", () => {
  expect(["talks", "constructor", undefined].filter(isCatalogType)).toEqual(["talks"]);
});
