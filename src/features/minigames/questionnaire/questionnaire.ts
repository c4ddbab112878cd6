/*
 * Reads a quiz from loosely typed settings and counts the right answers in it. Each option is
 * judged while reading, so the screens need not know the expected answer. The question ids tie the
 * two halves together, as answers are stored and counted by them.
 */
import {
  asArray,
  asText,
  firstNonEmpty,
  firstPresent,
  firstText,
  optionIsCorrect,
  optionValue,
  questionId,
  textValue,
  withDistinctIds,
} from "@/features/interactive-kit/content";
import type { MiniGameAsset } from "@/features/interactive-kit/pictures/assets";
import type { UnknownRecord } from "@/lib/json";
import { recordOf } from "@/lib/looseValues";

export interface Option {
  label: string;
  value: unknown;
  right: boolean;
}

export interface Question {
  id: string;
  text: string;
  section: string;
  image: MiniGameAsset;
  options: Option[];
}

/** By question id. */
export type Answers = ReadonlyMap<string, { selectedValue: unknown; isCorrect: boolean }>;

export function readQuestionnaire(settings: UnknownRecord): Question[] {
  const questions = asArray(firstNonEmpty(settings.quiz_array, settings.questions_array)).map((entry, position) => {
    const question = recordOf(entry);
    const expected = firstPresent(question.correctOption, question.correctAnswer, question.answer);
    // A picture set for the whole quiz comes before a question's own.
    return {
      id: asText(questionId(question, position)),
      text: firstText(question.question, question.title, question.text),
      section: firstText(question.section),
      image: firstNonEmpty(settings.img, settings.image, question.img, question.image),
      options: asArray(firstNonEmpty(question.options, question.options_array)).map((option, place) => ({
        label: textValue(option),
        value: optionValue(option, place),
        right: optionIsCorrect(option, expected, place),
      })),
    };
  });
  // Two questions with one id would share an answer, so repeated ids are told apart before they
  // are used as keys.
  return withDistinctIds(questions);
}

/** An unanswered question counts as wrong. */
export function countRight(questions: Question[], answers: Answers): number {
  // Going through the questions, not the answers, leaves out any answer whose id is not in the
  // list.
  return questions.filter(({ id }) => answers.get(id)?.isCorrect).length;
}
