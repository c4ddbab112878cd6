import { gradeOf, rightAnswersOf, withRightOption } from "./grading";

const question = { question: "", rightAnswer: "sí", answers: { items: [{ answer: "no" }, { answer: "sí" }] } };

test.each([
  [7, 9, "78"],
  [1, 8, "13"],
  [0, 3, "0"],
])("%i right of %i is graded %s, which gives the count back", (right, total, grade) => {
  const questions = Array.from({ length: total }, () => question);
  const sheet = Object.fromEntries(questions.map((_, index) => [index, Number(index < right)]));
  expect(gradeOf(questions, sheet)).toBe(grade);
  expect(rightAnswersOf(grade, total)).toBe(right);
});

test("a sheet with a gap has no grade", () => {
  expect(gradeOf([question, question], { 1: 1 })).toBeNull();
});

test("a question whose right option was reworded is not asked", () => {
  expect(withRightOption([{ ...question, rightAnswer: "Sí" }, question])).toEqual([question]);
});
