/*
 * Pins down which options count as right for the different shapes that settings may take.
 */
import { readQuiz } from "./quiz";

// Each row holds the end of the test's name, the settings and the expected flag of each option in
// order. In the row with ids, "a" matches the answer and "b" carries its own mark, so both are
// right.
test.each([
  ["a plain text by its position", { options: ["A", "B"], answer: 1 }, [false, true]],
  ["not by its text", { options: ["A", "B"], answer: "B" }, [false, false]],
  ["not by a position written as text", { options: ["A", "B"], answer: "1" }, [false, false]],
  ["by an answer of 0", { text_array: ["A", "B"], correctOption: 0, answer: 1 }, [true, false]],
  ["by id and by its mark", { options: [{ id: "a" }, { id: "b", correct: true }], answer: "a" }, [true, true]],
  ["not by label or isCorrect", { options: [{ label: "A" }, { isCorrect: true }], answer: "A" }, [false, false]],
  ["never behind an empty list", { quizOptions_array: [], options: ["A"], answer: 0 }, []],
])("an option is right %s", (_, settings, right) => {
  expect(readQuiz(settings).options.map((option) => option.right)).toEqual(right);
});
