/*
 * Turns loose settings into the concepts and categories of the sorting game. A concept is known by
 * its `value`, compared strictly, and its label is only for display. In multiple mode the expected
 * answers go through the same `conceptValue` as the concepts, so both reduce to comparable values;
 * single mode takes its answer as stored.
 */
import { normalizeMiniGameColor } from "@/features/interactive-kit/colors";
import {
  asArray,
  asText,
  firstNonEmpty,
  firstPresent,
  firstText,
  questionId,
  textValue,
} from "@/features/interactive-kit/content";
import type { UnknownRecord } from "@/lib/json";
import { present } from "@/lib/lists";
import { recordOf } from "@/lib/looseValues";

export type Concept = { value: unknown; label: string };
/** In single mode `expected` holds one value at most. */
export type Category = { id: unknown; title: string; expected: unknown[] };
export type Classification = ReturnType<typeof readClassification>;

/**
 * Texts and numbers stand for themselves. A record without `value`, `id` or `label` falls back to
 * its position, so { text: "C" } in third place gets the value 2.
 */
function conceptValue(concept: unknown, position: number): unknown {
  if (typeof concept === "string" || typeof concept === "number") return concept;
  const { value, id, label } = recordOf(concept);
  return firstPresent(value, id, label, position);
}

function readCategory(entry: unknown, position: number, multiple: boolean): Category {
  const { title, label, question, text, correctAnswer, answer, correctAnswerMultiple, correctAnswers } =
    recordOf(entry);
  // Single mode wraps its one answer in a list, so that grading can treat both modes alike.
  const expected = multiple
    ? asArray(firstNonEmpty(correctAnswerMultiple, correctAnswers)).map(conceptValue)
    : present([firstPresent(correctAnswer, answer)]);
  return { id: questionId(entry, position), title: firstText(title, label, question, text), expected };
}

/**
 * Any mode other than "multiple" is read as single. Repeated concepts are dropped only after
 * values are assigned, so fallback positions stay the stored ones: ["A", "A", { text: "C" }] gives
 * the values "A" and 2, not 1.
 */
export function readClassification(settings: UnknownRecord) {
  const multiple = settings.mode === "multiple";
  const instruction = multiple
    ? "Arrastra cada concepto a una categoría. Puedes poner varios."
    : "Arrastra cada concepto a su categoría.";
  return {
    multiple,
    title: firstText(settings.title),
    subtitle: firstText(settings.subtitle, instruction),
    titleContainer: firstText(settings.titleContainer),
    feedback: firstText(settings.feedback),
    backgroundColor: normalizeMiniGameColor(settings.backgroundColor, "#F8FAFC"),
    concepts: asArray(firstNonEmpty(settings.text_array, settings.options_array))
      .map((concept, position): Concept => ({ value: conceptValue(concept, position), label: textValue(concept) }))
      .filter(({ value }, position, all) => all.findIndex((other) => other.value === value) === position),
    categories: asArray(settings.questions_array).map((entry, position) => readCategory(entry, position, multiple)),
  };
}

/** An expected value that is no concept shows as its own text. */
export function conceptOf(concepts: Concept[], value: unknown): Concept {
  return concepts.find((concept) => concept.value === value) ?? { value, label: asText(value) };
}
