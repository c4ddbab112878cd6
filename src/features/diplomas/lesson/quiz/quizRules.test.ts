/*
 * Checks the quiz rules as plain functions, with no rendering: grading, finding stored answers
 * again, the limit on attempts, and merging a new attempt into the stored ones.
 */
import { attemptOf, canTakeQuiz, getScore, selectionOf, withAttempt } from "./quizRules";

const question = (id: number, options = ["sí", "no"]) => ({
  id: `q${id}`,
  question: "¿?",
  rightAnswer: "sí",
  answers: { items: options.map((answer) => ({ answer, explanation: null })) },
});

// The grade keeps two decimals where the percentage is whole: 1 of 8 is 12.50 and rounds up to 13.
// Seven of ten lies exactly on the pass mark.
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
  // The questions have changed places. In q1 the given text is gone, so it comes back undefined;
  // in q0 it has moved from place 0 to 1.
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

// After the name come the stored grades, the new grade, the place it was begun for and the grades
// expected, null meaning nothing to store.
test.each([
  ["the second of its device", ["50.00"], "66.67", 1, ["50.00", "66.67"]],
  ["one that was sent twice", ["50.00"], "50.00", 0, null],
  ["one beside another device's, of which the better stays", ["100.00"], "66.67", 0, null],
  ["a better one beside another device's", ["50.00"], "100.00", 0, ["100.00"]],
  ["one after a perfect attempt", ["100.00"], "50.00", 1, null],
  ["a third", ["10.00", "20.00"], "50.00", 2, null],
])("the stored attempts take %s", (_, stored, grade, place, expected) => {
  const attempt = (value: string) => ({ questions: [], grade: value });
  expect(withAttempt(stored.map(attempt), attempt(grade), place)?.map((entry) => entry.grade) ?? null).toEqual(
    expected,
  );
});
