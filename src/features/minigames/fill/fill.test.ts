/*
 * Checks the pure half of the fill game without rendering: loose settings go through parsing, gap
 * filtering, review picks and grading as one chain. The page colours are tested apart from that
 * chain.
 */
import { askedGaps, fillResult, readFill, reviewPicks } from "./fill";
import { fillColors } from "./fillColors";

const gapsOf = (settings: Record<string, unknown>) => askedGaps(readFill(settings).items);

test("every blank that can be answered gets a key of its own, and the first marked option is expected", () => {
  const options = [{ text: "no" }, { text: "sí", correct: 1 }];
  const blanks = [{ id: "a", options }, { id: "a", options }, { options }, { id: "empty" }];
  // The third item's id 0 clashes with the id that the first item gets from its position, so it
  // becomes 0-2; the second blank named a becomes a-1 in the same way.
  const gaps = gapsOf({ fillBlanks_array: [{ blanks }, { question: "?" }, { id: 0, blanks: [{ id: "a", options }] }] });
  expect(gaps.map(({ key }) => key)).toEqual(["0:a", "0:a-1", "0:2", "0-2:a"]);
  // Leaving out the first gap gives three right picks against a total of 4, hence 75.
  expect(fillResult(reviewPicks(gaps.slice(1)), 4)).toEqual({
    selectedAnswers: { "0:a-1": 1, "0:2": 1, "0-2:a": 1 },
    grade: 75,
  });
});

test("questions borrow the game's sentence and options, and a review shows only their own marks", () => {
  const fillQuestions_array = [{ answer: "b" }, { text: "T", options: [{ id: "x", isCorrect: true }] }];
  const gaps = gapsOf({ fillQuestions_array, sentence: "S", text_array: ["a", "b"] });
  expect(gaps).toMatchObject([{ beforeText: "S", options: [{ right: false }, { right: true }] }, { beforeText: "T" }]);
  expect([...reviewPicks(gaps).keys()]).toEqual(["1"]);
  // An empty fillBlanks_array still selects the blanks form, so the questions beside it are
  // ignored.
  expect(gapsOf({ fillBlanks_array: [], fillQuestions_array })).toEqual([]);
});

test.each([
  ["bg-sky-500", "rgb(48, 199, 255)", "rgb(6, 157, 225)", "#FFFFFF"],
  ["#abc", "rgb(204, 221, 238)", "rgb(162, 179, 196)", "#1F2937"],
  ["rgb(1, 2, 3)", "rgb(190, 197, 209)", "rgb(148, 155, 167)", "#1F2937"],
])("without a picture, %s colours the page", (base, page, panel, text) => {
  expect(fillColors(base, null)).toEqual({ page, panel, text });
});
