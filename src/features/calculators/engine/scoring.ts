import type { CalculatorDefinition, CalculatorValues } from "./model";

/** Halves go up. The product is trimmed first, or a value such as 1.005 would round by its binary error. */
export function roundTo(value: number, decimals: number): number {
  const scale = 10 ** decimals;
  return Math.round(Number((value * scale).toPrecision(12))) / scale;
}

/** An input left empty counts 0. */
export const enteredNumber = (value: CalculatorValues[string]) => Number(value ?? 0);

/**
 * The entry with the greatest lower bound that is not above the value; below all of them, the lowest.
 * Going by lower bounds alone leaves no gap for a value such as 14.5 to fall into.
 */
export function findBracket<Entry>(entries: readonly Entry[], lowerBound: (entry: Entry) => number, value: number) {
  const rising = [...entries].sort((a, b) => lowerBound(a) - lowerBound(b));
  return rising.filter((entry) => lowerBound(entry) <= value).pop() ?? rising[0];
}

/** Each bracket runs from its lower bound up to the next one's. */
export type Brackets = readonly (readonly [from: number, points: number])[];

export function lookupPts(table: Brackets, value: number): number {
  return findBracket(table, ([from]) => from, value)?.[1] ?? 0;
}

/** The points of every toggle that is on. */
export function weightedSum({ inputs }: CalculatorDefinition, values: CalculatorValues): number {
  return inputs.reduce(
    (sum, input) => sum + (input.type === "binary" && values[input.id] ? (input.points ?? 0) : 0),
    0,
  );
}

/** The values of the chosen grades. An unanswered item counts 0. */
export function gradeSum({ inputs }: CalculatorDefinition, values: CalculatorValues): number {
  return inputs.reduce((sum, input) => sum + (enteredNumber(values[input.id]) || 0), 0);
}
