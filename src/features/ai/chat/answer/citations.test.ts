/*
 * Checks splitting and glyphs together by comparing the joined pieces with the line a reader would
 * see, including markers that must stay as typed.
 */
import { citationGlyph, splitCitations } from "./citations";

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
