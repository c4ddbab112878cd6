type Options = { items: readonly { answer: string | null }[] };

export type Question = { question: string | null; rightAnswer: string | null; answers: Options };

/** The chosen option of each question, by the question's place. */
export type AnswerSheet = Readonly<Record<number, number>>;

/** A question whose right answer is none of its options, as when one was reworded, would cost everybody the pass. */
export const withRightOption = (questions: readonly Question[]): Question[] =>
  questions.filter(({ rightAnswer, answers }) => answers.items.some(({ answer }) => answer === rightAnswer));

/** A whole percentage as text, or null while a question is unanswered. */
export function gradeOf(questions: readonly Question[], sheet: AnswerSheet): string | null {
  const chosen = questions.map(({ answers }, index) => answers.items[sheet[index] ?? -1]);
  if (chosen.includes(undefined)) return null;
  const right = questions.filter(({ rightAnswer }, index) => chosen[index]?.answer === rightAnswer).length;
  return String(Math.round((right * 100) / questions.length));
}

/** Only the grade is stored, so the count is worked back from it. */
export function rightAnswersOf(grade: string, questionCount: number): number {
  return Math.round(((Number.parseInt(grade, 10) || 0) * questionCount) / 100);
}
