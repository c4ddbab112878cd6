/*
 * Pins the edges of the quiz rules: the percentage bands, exact text matching, and options that
 * repeat or outnumber the letters.
 */
import { countRightAnswers, describeOptions, resultBand } from "./quizRules";

const question = (rightAnswer: string, ...options: string[]) => ({
  rightAnswer,
  answers: { items: options.map((answer) => ({ answer })) },
});

test.each([
  [0, 0, "wrong"],
  [3, 8, "wrong"],
  [2, 5, "medium"],
  [69, 100, "medium"],
  [7, 10, "congrats"],
])("%i right of %i is %s", (right, total, band) => {
  expect(resultBand(right, total)).toBe(band);
});

test("only a case answered with the exact right text counts", () => {
  const cases = [question("b", "a", "b"), question("b", "a", "b"), question("B", "a", "b"), question("a", "a", "b")];
  // Case 0 is right, case 1 chose "a", case 2 fails because "b" is not "B", and case 3 was not
  // answered: 1 in all.
  expect(countRightAnswers(cases, { 0: 1, 1: 0, 2: 1 })).toBe(1);
});

test("twin options share a letter and a mark, and options past the letters are never shown as chosen", () => {
  expect(describeOptions(question("a", "a", "b", "a"), 2)).toMatchObject([
    { letter: "A", right: true, chosen: false },
    { letter: "B", right: false, chosen: false },
    { letter: "A", right: true, chosen: false },
  ]);
  // Fourteen options against thirteen letters: the last, at index 13, gets none and so is not
  // marked as chosen.
  const long = describeOptions(question("n", ..."abcdefghijklmn"), 13);
  expect(long[13]).toMatchObject({ letter: undefined, right: true, chosen: false });
});
