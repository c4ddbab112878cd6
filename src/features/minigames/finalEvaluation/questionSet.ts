/*
 * Turns the untyped settings of a chapter into a QuestionSet with the defaults filled in.
 * readQuestionSet reads limits and texts itself and passes the list to readQuestions, which reads
 * each entry, makes the ids distinct and then drops what can't be answered. Where a value may sit
 * under several field names, they are tried in the order written.
 */
import { normalizeMiniGameColor } from "@/features/interactive-kit/colors";
import {
  asArray,
  firstNonEmpty,
  firstPresent,
  firstText,
  optionIsCorrect,
  optionValue,
  questionId,
  textValue,
  withDistinctIds,
} from "@/features/interactive-kit/content";
import type { UnknownRecord } from "@/lib/json";
import { recordOf } from "@/lib/looseValues";

export interface EvaluationOption {
  label: string;
  value: unknown;
  isCorrect: boolean;
}

export interface EvaluationQuestion {
  id: string;
  text: string;
  options: EvaluationOption[];
}

export interface QuestionSet {
  title: string;
  description: string;
  backgroundColor: string;
  questions: EvaluationQuestion[];
  /** For each run of the game. */
  maxAttempts: number;
  /** In percent. */
  passThreshold: number;
}

/**
 * "70" becomes 70, while "alta" becomes NaN, which fails the comparison and takes the fallback
 * just as 0 and negative numbers do.
 */
const positiveOr = (value: unknown, fallback: number) => (Number(value) > 0 ? Number(value) : fallback);

function readQuestion(entry: unknown, position: number): EvaluationQuestion {
  const question = recordOf(entry);
  // A 0 counts as present, since it points at the first option.
  const expected = firstPresent(question.correctOption, question.correctAnswer, question.answer);
  return {
    id: String(questionId(question, position)),
    text: firstText(question.question, question.title, question.text),
    options: asArray(firstNonEmpty(question.options, question.options_array)).map((option, place) => ({
      label: textValue(option),
      value: optionValue(option, place),
      isCorrect: optionIsCorrect(option, expected, place),
    })),
  };
}

/** A repeated id would hand one question the answer to another, and one without a right option could cost the pass. */
function readQuestions(list: unknown): EvaluationQuestion[] {
  // Ids are settled before the filter, so they rest on positions in the full list, including the
  // entries that fall away.
  return withDistinctIds(asArray(list).map(readQuestion)).filter(({ options }) =>
    options.some(({ isCorrect }) => isCorrect),
  );
}

export function readQuestionSet(fields: UnknownRecord): QuestionSet {
  // Read ahead of the rest because the default description quotes it: 70 gives "Necesitas 70% para
  // aprobar."
  const passThreshold = positiveOr(fields.passThreshold, 80);
  return {
    title: firstText(fields.evaluationTitle, fields.title, "Evaluación final"),
    description: firstText(fields.evaluationDescription, `Necesitas ${passThreshold}% para aprobar.`),
    backgroundColor: normalizeMiniGameColor(fields.backgroundColor, "#F8FAFC"),
    questions: readQuestions(firstNonEmpty(fields.quiz_array, fields.questions_array)),
    maxAttempts: positiveOr(fields.maxAttempts, 3),
    passThreshold,
  };
}
