import type { ClinicalCase } from "./fetchQuiz";

type Question = Pick<ClinicalCase, "answers" | "rightAnswer">;

/** The option that each case was first answered with, by the case's place. Later taps only open explanations. */
export type FirstAnswers = Readonly<Record<number, number>>;

export type Band = "wrong" | "medium" | "congrats";

const LETTERS = [..."ABCDEFGHIJKLM"];

export function isRightOption({ answers, rightAnswer }: Question, option: number | undefined): boolean {
  return option !== undefined && answers.items[option]?.answer === rightAnswer;
}

export function countRightAnswers(cases: readonly Question[], firstAnswers: FirstAnswers): number {
  return cases.filter((question, index) => isRightOption(question, firstAnswers[index])).length;
}

/** How each option is drawn. Options that read the same share the letter of the first of them. */
export function describeOptions(question: Question, firstAnswer: number | undefined) {
  const options = question.answers.items;
  return options.map((option, index) => {
    const first = options.findIndex(({ answer }) => answer === option.answer);
    const letter = LETTERS[first];
    return { ...option, letter, right: isRightOption(question, index), chosen: !!letter && first === firstAnswer };
  });
}

export function resultBand(rightAnswers: number, total: number): Band {
  const percentage = total > 0 ? (rightAnswers * 100) / total : 0;
  if (percentage < 40) return "wrong";
  return percentage < 70 ? "medium" : "congrats";
}
