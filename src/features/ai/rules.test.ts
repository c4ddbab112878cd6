/*
 * Pins the plain-function rules of the AI feature through table-driven and single tests, with no
 * component rendered. Source records and references are first passed through the app's own
 * readers, so those are exercised along with the function under test. The expected values double
 * as a record of limits such as length caps, rounding and fallbacks, so changing a constant in the
 * tested code shows up here as a changed number.
 */
import { normalizeReference } from "@/backend/ai/references";
import { present } from "@/lib/lists";
import { citationGlyph, splitCitations } from "./chat/answer/citations";
import { formatRelativeDate } from "./chat/history/relativeDate";
import {
  readReferenceList,
  readShownReference,
  referenceDetents,
  referenceParams,
} from "./chat/references/referenceSheet";
import { normalizeMetering } from "./composer/voiceInput";
import { buildSelectedDocumentContext } from "./sources/state/sourceRules";
import { readDocument } from "./storage/sourceRecords";
import { AT_REST, stepWave } from "./wave/waveMotion";

// A bracket becomes glyphs when it holds plain numbers within the reference count. In "[1,4]" with
// 3 references the 4 is dropped and the 1 stays, while "[4]" alone has nothing left to show and
// remains text. Glyphs end at ⑳, so a valid 21 falls back to "[21]".
test.each([
  ["a [1] b [2, 3]", 3, "a ① b ② ③"],
  ["[1,4][1 , 1]", 3, "①① ①"],
  ["[4] [0] [ 1] [123] [1-3]", 3, "[4] [0] [ 1] [123] [1-3]"],
  ["[1]", 0, "[1]"],
  ["[20, 21]", 25, "⑳ [21]"],
])("the citations of %s with %i references", (text, count, shown) => {
  const pieces = splitCitations(text, count);
  expect(pieces.map((piece) => (typeof piece === "number" ? citationGlyph(piece) : piece)).join("")).toBe(shown);
});

// Lengths are those of the finished parts, so they exceed the text kept. Five sources give 3 ×
// 6035 + 4724 + 1198 = 24027, and the four two-character separators bring that to 24035, the same
// total a single long source reaches. Sources with no text add no part: the context is empty, and
// splitting an empty string yields one piece of length 0.
test.each([
  [1, 30_000, [24_035]],
  [3, 10_000, [6035, 6035, 6035]],
  [5, 10_000, [6035, 6035, 6035, 4724, 1198]],
  [2, 0, [0]],
])("%i sources of %i characters share the budget", (count, length, lengths) => {
  const source = readDocument({ id: "a", name: "a", status: "ready", extractedText: "x".repeat(length) });
  const context = buildSelectedDocumentContext(present(Array(count).fill(source)));
  expect(context.split("\n\n").map((part) => part.length)).toEqual(lengths);
});

test("references are read back from their parameter, and junk in it reads as an empty reference", () => {
  // The percent sequence, ampersand and hash would be altered if the parameter were decoded twice
  // or cut like a query string.
  const title = "50%25 & más #1";
  const { refs } = referenceParams(present([normalizeReference({ title, authors: ["A", "B"], year: 2024 })]), 0);
  expect(readReferenceList(refs).map(readShownReference)).toMatchObject([{ title, authors: "A, B", year: "2024" }]);

  // Valid JSON that is no list, broken JSON and a missing parameter each read as an empty list
  // instead of throwing.
  expect(["null", "{}", "[", undefined].flatMap(readReferenceList)).toEqual([]);
  // An entry that is no object and one with unusable fields both get the fallback title, and a
  // script address is turned into null.
  expect([7, { url: "javascript:alert(1)", title: {} }].map(readShownReference)).toMatchObject(
    Array(2).fill({ title: "Referencia", url: null }),
  );
});

// The two stops lie 0.3 apart until the cap of 0.88, where they meet. A height of 0 gets its own
// start of 0.3, above the 0.2 given to a very short reference.
test.each([
  [0, 0.3, 0.6],
  [20, 0.2, 0.5],
  [304, 0.4, 0.7],
  [3000, 0.88, 0.88],
])("a reference %i high rests at %f and %f", (height, smaller, larger) => {
  expect(referenceDetents(height, 1000, 0)).toEqual([expect.closeTo(smaller), expect.closeTo(larger)]);
});

test("a thread's age", () => {
  const now = new Date(2026, 2, 12, 12).getTime();
  // Minutes before now; -5 lies in the future and still reads as the present. Units round down, so
  // 47 hours is one day, and from seven full days on a calendar date takes over.
  const minutesAgo = [-5, 0.99, 59, 61, 47 * 60, 7 * 1440 - 60, 7 * 1440];
  expect(minutesAgo.map((minutes) => formatRelativeDate(now - minutes * 60_000, now))).toEqual([
    ...["Ahora", "Ahora", "Hace 59m", "Hace 1h", "Hace 1d", "Hace 6d"],
    expect.stringMatching(/^5 mar/),
  ]);
});

test("the microphone's level", () => {
  // A missing reading counts as silence, as does anything down at -57 or lower. The curve lies
  // above a straight line from -57 to 0, on which -40 would give about 0.30.
  const levels = [undefined, -160, -57, -40, -20, 0].map((decibels) => Number(normalizeMetering(decibels).toFixed(4)));
  expect(levels).toEqual([0, 0, 0, 0.3622, 0.7266, 1]);
});

test("the wave holds its level to 1, does not jump after a stall, and swells in place under reduced motion", () => {
  // One comparison covers both limits: level 1.7 acts as 1, and an elapsed 200 acts as 50.
  expect(stepWave(AT_REST, 1.7, 200, false)).toEqual(stepWave(AT_REST, 1, 50, false));
  // Reduced motion keeps the time at 0, so the wave does not travel, while the level still moves
  // it.
  expect(stepWave(AT_REST, 1, 50, true)).toMatchObject({ time: 0, reactive: expect.closeTo(0.727) });
});
