/*
 * Turns loosely shaped quiz settings into the fields the quiz draws. The right answer is settled
 * first, since each option is compared with it while the list is mapped.
 */
import { asArray, firstNonEmpty, firstPresent, firstText, textValue } from "@/features/interactive-kit/content";
import type { UnknownRecord } from "@/lib/json";
import { recordOf } from "@/lib/looseValues";

export interface QuizOption {
  label: string;
  value: unknown;
  right: boolean;
  feedback: string;
}

/** Unlike in the other kinds, a plain text's value is its position, a `label` is no value and only `correct` marks. */
function readOption(entry: unknown, position: number, correctAnswer: unknown): QuizOption {
  const option = recordOf(entry);
  // The id wins over the value, and the position is the last resort: a plain "B" in second place
  // has the value 1. The comparison below is strict, so an answer of "1" does not match it.
  const value = firstPresent(option.id, option.value, position);
  const letter = firstText(option.id);
  return {
    label: letter ? `${letter}) ${textValue(entry)}` : textValue(entry),
    value,
    right: value === correctAnswer || option.correct === true,
    feedback: firstText(option.feedback),
  };
}

export function readQuiz(settings: UnknownRecord) {
  // An answer of 0 counts as present, so correctOption 0 wins over answer 1 and marks the first
  // plain text.
  const correctAnswer = firstPresent(settings.correctOption, settings.correctAnswer, settings.answer);
  // The order is the priority. An empty list still counts as given and hides the lists after it,
  // which leaves the quiz without options.
  const options = firstNonEmpty(
    settings.quizOptions_array,
    settings.options,
    settings.options_array,
    settings.text_array,
  );
  return {
    correctAnswer,
    options: asArray(options).map((entry, position) => readOption(entry, position, correctAnswer)),
    question: firstText(settings.question, settings.content, settings.text),
    context: firstText(settings.context),
    subtitle: firstText(settings.subtitle),
    illustration: firstNonEmpty(settings.illustrationImg, settings.img),
    backgroundColor: firstNonEmpty(settings.bgColor, settings.backgroundColor, "#F8FAFC"),
  };
}
