import { quizCases } from "@/backend/catalog/quizCases";
import type { DiplomaLesson } from "@/backend/diplomas/programs";
import type { ViewedProduct } from "@/backend/progress/viewedProducts";
import { present } from "@/lib/lists";

const MOST_ATTEMPTS = 2;
const PERFECT = "100.00";
const PASS_MARK = 70;

export interface Question {
  id: string;
  question: string | null;
  rightAnswer: string | null;
  answers: { items: readonly { answer: string | null; explanation: string | null }[] };
}

/** The chosen option of each question, by their places. */
export type Selection = readonly (number | undefined)[];

type Attempt = NonNullable<ViewedProduct["quizResult"]>[number];

export const extratQuestions = ({ quiz }: Pick<DiplomaLesson, "quiz">): Question[] => quizCases(quiz);

const optionOf = (question: Question, option?: number) =>
  option === undefined ? undefined : question.answers.items[option];

export function isRight(question: Question, option?: number): boolean {
  const chosen = optionOf(question, option);
  return chosen !== undefined && chosen.answer === question.rightAnswer;
}

export const canTakeQuiz = (attempts: readonly Attempt[]) =>
  attempts.length < MOST_ATTEMPTS && attempts.every(({ grade }) => grade !== PERFECT);

/** An attempt names its options by their text; one that has since been reworded shows as unanswered. */
export function selectionOf(questions: readonly Question[], attempt: Attempt): Selection {
  return questions.map(({ id, answers }) => {
    const given = attempt.questions?.find(({ caseId }) => caseId === id);
    const option = given ? answers.items.findIndex(({ answer }) => answer === given.answer) : -1;
    return option < 0 ? undefined : option;
  });
}

function calculateGrade(answers: readonly { correct: boolean }[]): string {
  const correct = answers.filter((answer) => answer.correct).length;
  return (Math.round((correct * 10_000) / (answers.length || 1)) / 100).toFixed(2);
}

export function attemptOf(questions: readonly Question[], selection: Selection) {
  const answers = questions.flatMap((question, index) => {
    const chosen = optionOf(question, selection[index]);
    return chosen ? [{ caseId: question.id, answer: chosen.answer, correct: isRight(question, selection[index]) }] : [];
  });
  return { questions: answers, grade: calculateGrade(answers) };
}

/**
 * The attempts with one that was the `place`th when it began. Another device may have taken that place since, and the
 * better of the two has it. Null when the attempt is among them already, or they allow no other.
 */
export function withAttempt(stored: readonly Attempt[], attempt: Attempt, place: number): Attempt[] | null {
  const rival = stored[place];
  if (!rival) return canTakeQuiz(stored) ? [...stored, attempt] : null;
  const isBetter = Number(attempt.grade) > Number(rival.grade);
  return isBetter ? stored.map((entry, index) => (index === place ? attempt : entry)) : null;
}

export function getScore(questions: readonly Question[], selection: Selection) {
  const total = questions.length;
  const correct = questions.filter((question, index) => isRight(question, selection[index])).length;
  const percentage = Math.round((correct * 100) / (total || 1));
  return { correct, total, percentage, passed: percentage >= PASS_MARK };
}

export const getProgress = (selection: Selection) => present(selection).length;
