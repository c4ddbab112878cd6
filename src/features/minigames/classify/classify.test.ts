/*
 * Checks reading, placing, readiness and grading of the sorting game through its pure functions,
 * with no component rendered.
 */
import { readClassification } from "./classification";
import { gradePlacement, isReady, place } from "./placement";

// The last entry repeats the value "A" and is dropped, so the first entry's label stands.
test("a concept is known by `value` before `id`, else by its stored position, and only once", () => {
  const options_array = ["A", { id: "i", value: "v", text: "B" }, { text: "C" }, { value: "A" }];
  expect(readClassification({ options_array }).concepts).toEqual([
    { value: "A", label: "A" },
    { value: "v", label: "B" },
    { value: 2, label: "C" },
  ]);
});

// The second row is refused because single mode allows one concept per box. The last shows that
// multiple mode moves the value instead of copying it, and adds it after those already there.
test.each([
  { from: [["a"], []], target: 1, multiple: false, outcome: [[], ["a"]] },
  { from: [[], ["b"]], target: 1, multiple: false, outcome: "taken" },
  { from: [["a"], []], target: 0, multiple: false, outcome: "alreadyThere" },
  { from: [["a", "c"], ["b"]], target: 1, multiple: true, outcome: [["c"], ["b", "a"]] },
])("placing a on $target of $from gives $outcome", ({ from, target, multiple, outcome }) => {
  expect(place(from, "a", target, multiple)).toEqual(outcome);
});

// Single mode is ready once the concepts are used up or each box is filled, so one box holding a
// is enough. Multiple mode wants both concepts placed, unless there are no categories at all.
test.each([
  { mode: "single", placement: [["a"], []], ready: false },
  { mode: "single", placement: [["a"]], ready: true },
  { mode: "single", placement: [["a"], ["b"], []], ready: true },
  { mode: "multiple", placement: [["a"]], ready: false },
  { mode: "multiple", placement: [["a", "b"], []], ready: true },
  { mode: "multiple", placement: [], ready: true },
])("$mode mode with $placement of a and b can be checked: $ready", ({ mode, placement, ready }) => {
  expect(isReady(readClassification({ mode, text_array: ["a", "b"] }), placement)).toBe(ready);
});

// One right out of three gives 33. The text "1" does not match the number 1, and the third
// category's list is not read, so "c" counts as wrong there.
test("single mode compares strictly and reads no lists", () => {
  const questions_array = [{ id: 7, answer: "a" }, { correctAnswer: 1 }, { correctAnswers: ["c"] }];
  expect(gradePlacement(readClassification({ questions_array }), [["a"], ["1"], ["c"]])).toMatchObject({
    grade: 33,
    categoryResults: [
      { id: 7, isCorrect: true },
      { id: "1", isCorrect: false, userAnswer: "1", correctAnswer: 1 },
      { isCorrect: false },
    ],
  });
});

// The second category holds one of its two expected values, so the lengths differ and it is wrong;
// one right out of two gives 50.
test("multiple mode takes any order, wants every concept, and leaves an expected number as it is", () => {
  const questions_array = [{ correctAnswerMultiple: [2, 3] }, { correctAnswers: ["a", { id: "b" }] }];
  const game = readClassification({ mode: "multiple", questions_array });
  expect(gradePlacement(game, [[3, 2], ["a"]])).toMatchObject({
    grade: 50,
    categoryResults: [{ isCorrect: true }, { isCorrect: false, userAnswers: ["a"], correctAnswers: ["a", "b"] }],
  });
});
