import type { UnknownRecord } from "@/lib/json";
import { isPresent } from "@/lib/lists";
import { listOf, recordOf, textOf } from "@/lib/looseValues";

// Authors write chapters as loose JSON. To the readers of lib/looseValues, these add what it means in a game, so that
// every kind agrees on that.

export const asArray = listOf;

/** Safe to draw: a text or a number as text, and "" for anything else. */
export function asText(value: unknown): string {
  return textOf(value) ?? "";
}

/** Skips null, absent, false, 0 and "". An empty list is a value. */
export function firstNonEmpty(...values: unknown[]): unknown {
  return values.find(Boolean);
}

/** Skips only null and absent. */
export function firstPresent(...values: unknown[]): unknown {
  return values.find(isPresent);
}

/** The first non-empty value that can be drawn as text, else "". */
export function firstText(...values: unknown[]): string {
  return values.filter(Boolean).map(asText).find(Boolean) ?? "";
}

const isPlain = (option: unknown) => typeof option === "string" || typeof option === "number";

/** What an option shows. */
export function textValue(option: unknown): string {
  if (isPlain(option)) return asText(option);
  const { label, text, title, value } = recordOf(option);
  return firstText(label, text, title, value);
}

/** What identifies an option, as stored. The fallback is normally its position. */
export function optionValue(option: unknown, fallback?: unknown): unknown {
  if (isPlain(option)) return option;
  const { id, value, label } = recordOf(option);
  return firstPresent(id, value, label, fallback);
}

/** As stored, so a numeric id stays a number. */
export function questionId(question: unknown, position: number): unknown {
  const { id, value } = recordOf(question);
  return firstPresent(id, value, String(position));
}

/** Two items with one identity could never both be done, so a repeated one gets its position appended. */
export function withDistinctIds<Item extends { id: unknown }>(items: Item[]): Item[] {
  const taken = new Set<string>();
  return items.map((item, position) => {
    let { id } = item;
    while (taken.has(asText(id))) id = `${asText(id)}-${position}`;
    taken.add(asText(id));
    return { ...item, id };
  });
}

export function isTrue(value: unknown): boolean {
  return value === true || value === "true" || value === 1;
}

/**
 * Marked as right, or strictly equal to the expected answer: the id "2" is not the id 2. An option that is a mere number
 * stands for its text, and the answer may name it in either form.
 */
export function optionIsCorrect(option: unknown, expected: unknown, fallback?: unknown): boolean {
  if (typeof option === "number") return asText(option) === asText(expected);
  const { isCorrect, correct } = recordOf(option);
  return isCorrect === true || correct === true || optionValue(option, fallback) === expected;
}

/** Shallow. A setting wins even when it is null or empty. */
function mergeGameSettings(props: UnknownRecord, settings?: UnknownRecord | null): UnknownRecord {
  return { ...props, ...settings };
}

/** The fields that a chapter reads: its settings, with the chapter's title where they have no `title` of their own. */
export function chapterFields({ title, settings }: { title: string; settings: UnknownRecord }): UnknownRecord {
  return mergeGameSettings({ title }, settings);
}
