/*
 * Pins down how loosely written statements are read and how the answers to them are graded.
 */
import { gradeStatements, readDeck, readStatementList } from "./statements";

// A present `isCorrect` wins even when it is false, and the word "verdadero" is not taken for
// true.
test.each([
  [{ isCorrect: false, answer: true }, false],
  [{ correctAnswer: "true" }, true],
  [{ answer: 1 }, true],
  [{ isCorrect: "verdadero" }, false],
  [null, false],
])("%j is %p", (statement, truth) => {
  expect(readDeck({ questions_array: [statement] })[0]?.truth).toBe(truth);
});

test("the page and the deck each have their own further keys", () => {
  const questions_array = [{ text: "Duele", img: "a.png", explanation: "Porque sí" }];
  expect(readDeck({ questions_array })).toMatchObject([{ image: undefined, feedback: "Porque sí" }]);
  expect(readStatementList({ tf_array: questions_array })).toMatchObject([{ image: "a.png", feedback: "" }]);
  expect(readDeck({ tf_array: questions_array })).toEqual([]);
  // An empty `questions_array` still counts as given, so `tf_array` is not looked at.
  expect(readStatementList({ questions_array: [], tf_array: questions_array })).toEqual([]);
});

test("grades the whole list, in the order of answering, with distinct ids as texts", () => {
  const statements = readDeck({ questions_array: [{ answer: true }, { id: 0 }, { id: 5, answer: true }] });
  // The first statement has no id and gets "0" from its position, so the second becomes "0-1".
  // Setting "5" again changes its answer but keeps its first place. Two of three are right, hence
  // 67.
  const choices = new Map(Object.entries({ 5: false })).set("0-1", false).set("0", false).set("5", true);
  expect(gradeStatements(statements, choices)).toEqual({
    grade: 67,
    selectedAnswers: [
      { questionId: "5", answer: "true", isCorrect: true },
      { questionId: "0-1", answer: "false", isCorrect: true },
      { questionId: "0", answer: "false", isCorrect: false },
    ],
  });
});
