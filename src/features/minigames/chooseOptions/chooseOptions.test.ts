/*
 * Checks how loosely shaped settings are read and how ticks are graded, by calling the pure
 * functions without rendering.
 */
import { gradeChoice } from "./grading";
import { readQuestion } from "./question";

// The null entry keeps its place as an empty text, so the positions of later options do not shift.
test("reads options and positions in either form, and odd content as nothing", () => {
  expect(readQuestion({ text_array: ["A", { label: "B" }, null], integer_array: [0, { value: 1 }] })).toMatchObject({
    options: ["A", "B", ""],
    correct: [0, 1],
  });
  expect(readQuestion({ title: {}, text_array: "A", integer_array: 3 })).toMatchObject({
    title: "",
    options: [],
    correct: [],
  });
});

// Missing positions keep the order of `correct`, hence [3, 2]. A position listed twice needs only
// one tick.
test.each([
  { correct: [0, 2], chosen: [2, 0], grade: 100, incorrectAnswers: [], missingCorrectAnswers: [] },
  { correct: [3, 0, 2], chosen: [0, 1], grade: 0, incorrectAnswers: [1], missingCorrectAnswers: [3, 2] },
  { correct: ["0"], chosen: [0], grade: 0, incorrectAnswers: [0], missingCorrectAnswers: ["0"] },
  { correct: [1, 1], chosen: [1], grade: 100, incorrectAnswers: [], missingCorrectAnswers: [] },
])("ticking $chosen of $correct gives $grade", ({ correct, chosen, ...expected }) => {
  expect(gradeChoice(correct, chosen)).toMatchObject({ selectedOptions: chosen, ...expected });
});
