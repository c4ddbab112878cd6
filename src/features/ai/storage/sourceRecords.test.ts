/*
 * Checks how long each source's part of the selected-document context becomes.
 */
import { present } from "@/lib/lists";
import { buildSelectedDocumentContext } from "../sources/state/sourceRules";
import { readDocument } from "./sourceRecords";

test.each([
  [1, 30_000, [24_035]],
  [3, 10_000, [6035, 6035, 6035]],
  [5, 10_000, [6035, 6035, 6035, 4724, 1198]],
  [2, 0, [0]],
])("%i sources of %i characters share the budget", (count, length, lengths) => {
  const source = readDocument({ id: "a", name: "a", status: "ready", extractedText: "x".repeat(length) });
  const context = buildSelectedDocumentContext(present(Array(count).fill(source)));
  // In the row of five, the parts and their four two-character separators add up to 24,035, the
  // length of the single long source.
  expect(context.split("\n\n").map((part) => part.length)).toEqual(lengths);
});
