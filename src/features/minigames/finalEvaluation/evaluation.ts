/*
 * Holds the rules of a graded evaluation as functions that return new values and leave their input
 * unchanged. restoreEvaluation picks the phase to open in, finishFinalEvaluation turns answers
 * into a grade and a history row, and retryFinal carries that history into a clean attempt. The
 * gameData of a finished attempt is what restoreEvaluation reads back later, so the field names on
 * both sides have to change together.
 */
import { asArray, asText } from "@/features/interactive-kit/content";
import { isRecord, type UnknownRecord } from "@/lib/json";
import { numberOrZero, recordOf } from "@/lib/looseValues";
import { percentRight } from "../percentRight";
import type { EvaluationQuestion, QuestionSet } from "./questionSet";

export interface EvaluationAnswer {
  selectedIndex: number;
  value: unknown;
  isCorrect: boolean;
}

/** By the id of the question. */
export type Answers = ReadonlyMap<string, EvaluationAnswer>;

export interface EvaluationAttempt {
  attempt: number;
  grade: number;
  passed: boolean;
  timestamp: string;
}

export interface Evaluation {
  /** "unread": the run or its earlier attempts could not be read. */
  phase: "loading" | "unread" | "intro" | "questions" | "results" | "certificate" | "failed_no_attempts";
  /** Of the question on screen. */
  position: number;
  /** Counted from 1 within a run of the game. */
  attempt: number;
  history: EvaluationAttempt[];
  answers: Answers;
}

/** What the chapter's record keeps of a finished attempt. */
type EvaluationGameData = {
  grade: number;
  passed: boolean;
  /**
   * The attempt just finished; on reopening, the next one gets this number plus one.
   */
  currentAttempt: number;
  attemptHistory: EvaluationAttempt[];
  /**
   * A plain object rather than a Map, because JSON.stringify writes a Map as {}.
   */
  answers: Record<string, EvaluationAnswer>;
};

/** The chapter's latest record. */
type SavedEvaluation = { parentViewedProductID?: string | null; customData: UnknownRecord };

/**
 * Handed out as it is and also spread into other states, so its Map and array are shared and must
 * not be changed in place.
 */
export const FIRST_ATTEMPT: Evaluation = { phase: "intro", position: 0, attempt: 1, history: [], answers: new Map() };

function readHistory(value: unknown): EvaluationAttempt[] {
  return asArray(value)
    .filter(isRecord)
    .map(({ attempt, grade, passed, timestamp }) => ({
      attempt: numberOrZero(attempt),
      grade: numberOrZero(grade),
      passed: Boolean(passed),
      timestamp: asText(timestamp),
    }));
}

function readAnswers(value: unknown): Answers {
  return new Map(
    Object.entries(recordOf(value)).map(([id, answer]) => {
      const { selectedIndex, value, isCorrect } = recordOf(answer);
      return [id, { selectedIndex: numberOrZero(selectedIndex), value, isCorrect: Boolean(isCorrect) }];
    }),
  );
}

/** Where the learner stands on opening the chapter. A pass holds for good; failed attempts count for their run only. */
export function restoreEvaluation(saved: SavedEvaluation | null, runId: string | undefined, maxAttempts: number) {
  if (!saved) return FIRST_ATTEMPT;
  const { parentViewedProductID: savedRun, customData: data } = saved;
  // A pass counts whatever its run. A failed record without a run id is taken as this run's: with
  // 2 attempts used, the learner goes on at attempt 3.
  if (!data.passed && savedRun && savedRun !== runId) return FIRST_ATTEMPT;

  const used = numberOrZero(data.currentAttempt) || numberOrZero(data.attempt);
  const next: Evaluation = { ...FIRST_ATTEMPT, attempt: used + 1, history: readHistory(data.attemptHistory) };
  // With a limit of 3, 2 used attempts open the intro of attempt 3, while 3 used ones end in
  // "failed_no_attempts".
  if (!data.passed && used < maxAttempts) return next;
  // No further attempt follows here, so the number steps back to the last one used. Math.max
  // covers a pass saved without a count, which would otherwise give attempt 0.
  return {
    ...next,
    phase: data.passed ? "certificate" : "failed_no_attempts",
    attempt: Math.max(1, used),
    answers: readAnswers(data.answers),
  } satisfies Evaluation;
}

export function scoreOf(questions: EvaluationQuestion[], answers: Answers) {
  // Counts over the questions, not the answers: an unanswered question is wrong, and an answer
  // whose id is not in the set is ignored.
  const correct = questions.filter(({ id }) => answers.get(id)?.isCorrect).length;
  return { correct, grade: percentRight(correct, questions.length) };
}

/** 0 without history. */
export function bestGrade(history: EvaluationAttempt[]): number {
  // The leading 0 matters, as Math.max without arguments returns -Infinity.
  return Math.max(0, ...history.map(({ grade }) => grade));
}

/** Closes the attempt in play. */
export function finishFinalEvaluation(evaluation: Evaluation, set: QuestionSet, now: Date) {
  const { attempt, answers } = evaluation;
  const { grade } = scoreOf(set.questions, answers);
  // A grade equal to the threshold passes.
  const passed = grade >= set.passThreshold;
  const history = [...evaluation.history, { attempt, grade, passed, timestamp: now.toISOString() }];
  return {
    finished: { ...evaluation, phase: "results", history } satisfies Evaluation,
    gameData: {
      grade,
      passed,
      currentAttempt: attempt,
      attemptHistory: history,
      answers: Object.fromEntries(answers),
    } satisfies EvaluationGameData,
  };
}

export function retryFinal({ attempt, history }: Evaluation): Evaluation {
  // Spreading FIRST_ATTEMPT clears the answers and the position, and the phase goes straight to
  // the questions without the intro.
  return { ...FIRST_ATTEMPT, phase: "questions", attempt: attempt + 1, history };
}

/** A review shows the right answers, not the learner's. */
export function buildReviewAnswers(questions: EvaluationQuestion[]): Answers {
  return new Map(
    questions.map(({ id, options }) => {
      // Without a right option this would be -1 and the value undefined; readQuestionSet has
      // already dropped such questions.
      const selectedIndex = options.findIndex(({ isCorrect }) => isCorrect);
      return [id, { selectedIndex, value: options[selectedIndex]?.value, isCorrect: true }];
    }),
  );
}
