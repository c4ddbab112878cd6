/*
 * Checks the round trip of references through their route parameter, and the resting heights for a
 * given content height.
 */
import { normalizeReference } from "@/backend/ai/references";
import { present } from "@/lib/lists";
import { readReferenceList, readShownReference, referenceDetents, referenceParams } from "./referenceSheet";

test("references are read back from their parameter, and junk in it reads as an empty reference", () => {
  const title = "50%25 & más #1";
  const { refs } = referenceParams(present([normalizeReference({ title, authors: ["A", "B"], year: 2024 })]), 0);
  expect(readReferenceList(refs).map(readShownReference)).toMatchObject([{ title, authors: "A, B", year: "2024" }]);

  expect(["null", "{}", "[", undefined].flatMap(readReferenceList)).toEqual([]);
  expect([7, { url: "javascript:alert(1)", title: {} }].map(readShownReference)).toMatchObject(
    Array(2).fill({ title: "Referencia", url: null }),
  );
});

// The window is 1000 high without an inset, and 62 + 2 + 32 = 96 is added to the content: 304
// gives 0.4, while 20 gives 0.116 and is raised to 0.2.
test.each([
  [0, 0.3, 0.6],
  [20, 0.2, 0.5],
  [304, 0.4, 0.7],
  [3000, 0.88, 0.88],
])("a reference %i high rests at %f and %f", (height, smaller, larger) => {
  expect(referenceDetents(height, 1000, 0)).toEqual([expect.closeTo(smaller), expect.closeTo(larger)]);
});
