import type { InterpretationRange } from "../engine/model";

/** A range from 0 shows its upper bound alone. */
export function rangeText({ min, max }: Pick<InterpretationRange, "min" | "max">): string {
  if (min === 0) return String(max ?? "");
  return max === undefined ? `${min}+` : `${min} - ${max}`;
}
