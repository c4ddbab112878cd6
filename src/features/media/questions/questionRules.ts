import type { CaseResult } from "@/backend/progress/answers";
import type { VideoCase } from "@/backend/progress/userQuizzes";

export const ALERT_SECONDS = 5;
export const REVIEW_SECONDS = 5;
/** For a question authored without an answer time, which would otherwise close as it opens. */
const DEFAULT_ANSWER_SECONDS = 20;

export type Question = {
  id: string;
  question: string;
  rightAnswer: string | null;
  answers: string[];
  /** The whole second of the video at which it opens. */
  time: number;
  /** Whole seconds to answer in. */
  duration: number;
};

/** The cases that name a second of the video and have options, in the order in which they are asked. */
export function timedQuestions(cases: readonly VideoCase[]): Question[] {
  return cases
    .map(({ id, question, rightAnswer, answers, time, duration }) => ({
      id,
      question: question ?? "",
      rightAnswer,
      answers: answers.items.map(({ answer }) => answer ?? ""),
      time: Number.parseInt(String(time), 10),
      duration: duration && duration >= 1 ? Math.floor(duration) : DEFAULT_ANSWER_SECONDS,
    }))
    .filter(({ time, answers }) => !Number.isNaN(time) && answers.length > 0)
    .sort((one, other) => one.time - other.time);
}

export const findQuestionIndexByTime = (questions: readonly Question[], second: number) =>
  questions.findIndex(({ time }) => time === second);

export const findQuestionIndexByAlertTime = (questions: readonly Question[], second: number) =>
  questions.findIndex(({ time }) => time - ALERT_SECONDS <= second && second <= time);

/** -1 when no answer is the right one. */
export const rightIndexOf = ({ answers, rightAnswer }: Question) =>
  rightAnswer === null ? -1 : answers.indexOf(rightAnswer);

/** A record keeps only right or wrong, so a review marks any wrong answer. `random` is in [0, 1). */
export function getRandomAnswerIndex(question: Question, random: number): number | null {
  const wrong = question.answers.flatMap((answer, index) => (answer === question.rightAnswer ? [] : index));
  return wrong[Math.floor(random * wrong.length)] ?? null;
}

export const createUserResults = (questions: readonly Question[]): CaseResult[] =>
  questions.map(({ id }) => ({ caseId: id, correct: false, attempts: 0 }));

/** From 0 to 100. A question that was not attempted counts as wrong. */
export function scoreOf(results: readonly CaseResult[] = []): number {
  return results.length === 0
    ? 0
    : Math.round((100 * results.filter(({ correct }) => correct).length) / results.length);
}
