import { percentRight } from "../percentRight";
import type { Classification, Concept } from "./classification";

/** The values in each category, in the order of the categories. */
export type Placement = unknown[][];

export function withoutValue(placement: Placement, value: unknown): Placement {
  return placement.map((values) => values.filter((other) => other !== value));
}

/** From wherever it lay. In single mode a category that is taken refuses it. */
export function place(
  placement: Placement,
  value: unknown,
  target: number,
  multiple: boolean,
): Placement | "alreadyThere" | "taken" {
  const held = placement[target] ?? [];
  if (held.includes(value)) return "alreadyThere";
  if (!multiple && held.length > 0) return "taken";
  return withoutValue(placement, value).map((values, position) => (position === target ? [...values, value] : values));
}

export function unplaced(concepts: Concept[], placement: Placement): Concept[] {
  const placed = placement.flat();
  return concepts.filter(({ value }) => !placed.includes(value));
}

/** Also when nothing more can be placed, for want of concepts or of categories. */
export function isReady({ concepts, multiple }: Classification, placement: Placement): boolean {
  if (placement.length === 0 || unplaced(concepts, placement).length === 0) return true;
  return !multiple && placement.every((values) => values.length > 0);
}

/** This is also what the chapter's record stores. Values are compared strictly. */
export function gradePlacement({ categories, multiple }: Classification, placement: Placement) {
  const categoryResults = categories.map(({ id, expected }, position) => {
    const placed = placement[position] ?? [];
    const isCorrect = placed.length === expected.length && placed.every((value) => expected.includes(value));
    return multiple
      ? { id, isCorrect, userAnswers: placed, correctAnswers: expected }
      : { id, isCorrect, userAnswer: placed[0] ?? null, correctAnswer: expected[0] };
  });
  const right = categoryResults.filter(({ isCorrect }) => isCorrect).length;
  return { categoryResults, grade: percentRight(right, categories.length) };
}
