/*
 * Reads loosely shaped settings into questions and options, and keeps a round's progress as a
 * plain value. startConnect makes the first state, withDrop records a chip for the current
 * position, and movedOn clears it and steps on or finishes. Both return a new state and leave the
 * one they were given untouched. The verdict comes from the caller; sameAsText compares two values
 * by their text.
 */
import { normalizeMiniGameColor } from "@/features/interactive-kit/colors";
import { asArray, firstPresent, firstText, optionValue, textValue } from "@/features/interactive-kit/content";
import type { UnknownRecord } from "@/lib/json";
import { recordOf } from "@/lib/looseValues";

export type ConnectOption = { value: unknown; text: string; color: string };
export type ConnectQuestion = { text: string; answer: unknown };

export function readConnect(settings: UnknownRecord) {
  return {
    title: firstText(settings.title),
    feedback: firstText(settings.feedback),
    backgroundColor: normalizeMiniGameColor(settings.backgroundColor, "#F8FAFC"),
    questions: asArray(settings.questions_array).map((entry): ConnectQuestion => {
      const { question, text, title, correctAnswer, answer, value } = recordOf(entry);
      // The answer keeps its type, so a stored 2 stays a number; sameAsText bridges the difference
      // later.
      return { text: firstText(question, text, title), answer: firstPresent(correctAnswer, answer, value) };
    }),
    options: asArray(firstPresent(settings.connectOptions_array, settings.options_array)).map(
      (option, position): ConnectOption => ({
        value: optionValue(option, position),
        text: textValue(option),
        color: normalizeMiniGameColor(recordOf(option).color, "#FFFFFF"),
      }),
    ),
  };
}

/**
 * Null is left out too, since its typeof is "object".
 */
const isScalar = (value: unknown) => value !== undefined && typeof value !== "object";

/** The number 2 matches the text "2". */
export function sameAsText(one: unknown, other: unknown): boolean {
  return isScalar(one) && isScalar(other) && String(one) === String(other);
}

export interface ConnectState {
  position: number;
  /** The last chip dropped for this question, and its verdict. */
  drop: { option: ConnectOption; right: boolean } | null;
  /**
   * withDrop adds one for a right drop without looking at earlier ones, so this stays within the
   * total only while a question takes no drop after its right one.
   */
  rightCount: number;
  finished: boolean;
  /** By the position of the question. This is what the chapter's record stores. */
  answerStats: Record<number, { firstAnswer: unknown; tries: number }>;
}

/**
 * Review starts at the end: a total of 3 gives position 2, rightCount 3 and finished. With a total
 * of 0 the position is held at 0 instead of -1.
 */
export function startConnect(total: number, reviewMode: boolean): ConnectState {
  return {
    position: reviewMode ? Math.max(0, total - 1) : 0,
    drop: null,
    rightCount: reviewMode ? total : 0,
    finished: reviewMode,
    answerStats: {},
  };
}

export function withDrop(state: ConnectState, option: ConnectOption, right: boolean): ConnectState {
  // The defaults apply to undefined alone, so a first answer of 0 survives. Dropping 0 and then 1
  // stores firstAnswer 0 with tries 1, then firstAnswer 0 with tries 2.
  const { firstAnswer = option.value, tries = 0 } = state.answerStats[state.position] ?? {};
  return {
    ...state,
    drop: { option, right },
    rightCount: state.rightCount + Number(right),
    answerStats: { ...state.answerStats, [state.position]: { firstAnswer, tries: tries + 1 } },
  };
}

export function movedOn(state: ConnectState, total: number): ConnectState {
  // With a total of 2, position 0 moves to 1 and loses its drop. From position 1 only finished
  // changes, so the last chip and its verdict stay in the state.
  if (state.position + 1 < total) return { ...state, position: state.position + 1, drop: null };
  return { ...state, finished: true };
}
