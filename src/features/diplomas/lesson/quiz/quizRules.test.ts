import { attemptOf, canTakeQuiz, getScore, selectionOf } from "./quizRules";

const question = (id: number, options = ["sí", "no"]) => ({
  id: `q${id}`,
  question: "¿?",
  rightAnswer: "sí",
  answers: { items: options.map((answer) => ({ answer, explanation: null })) },
});

test.each([
  [2, 3, "66.67", 67, false],
  [1, 8, "12.50", 13, false],
  [7, 10, "70.00", 70, true],
  [3, 3, "100.00", 100, true],
])("%i right of %i", (right, total, grade, percentage, passed) => {
  const questions = Array.from({ length: total }, (_, id) => question(id));
  const selection = questions.map((_, index) => (index < right ? 0 : 1));
  expect(attemptOf(questions, selection).grade).toBe(grade);
  expect(getScore(questions, selection)).toMatchObject({ percentage, passed });
});

test("a stored attempt finds its answers by text, and a reworded one counts as unanswered", () => {
  const attempt = attemptOf([question(0), question(1)], [0, 0]);
  const edited = [question(1, ["claro", "no"]), question(0, ["no", "sí"])];
  const selection = selectionOf(edited, attempt);
  expect(selection).toEqual([undefined, 1]);
  expect(getScore(edited, selection).correct).toBe(1);
});

test.each([
  [[], true],
  [["99.00"], true],
  [["100.00"], false],
  [["0.00", "50.00"], false],
])("another attempt after the grades %j", (grades, allowed) => {
  expect(canTakeQuiz(grades.map((grade) => ({ grade, questions: [] })))).toBe(allowed);
});
