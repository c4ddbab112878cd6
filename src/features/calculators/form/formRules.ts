import type { CalculatorDefinition, CalculatorInput, CalculatorValues } from "../engine/model";

type Value = CalculatorValues[string];

const isEmpty = (value: Value) => value === undefined || value === null || value === "";

/**
 * Dropping a comma would turn 1,2 into 12. It is the decimal point where the keypad has no other; elsewhere it might
 * group thousands, so it stays and the entry is refused.
 */
export function cleanNumericText(text: string, decimalSeparator: string): string {
  return (decimalSeparator === "," ? text.replace(/,/g, ".") : text).replace(/[^0-9.,]/g, "");
}

/** Why the form cannot compute with this input's value, or undefined when it can. */
export function inputProblem(input: CalculatorInput, values: CalculatorValues): string | undefined {
  if (isEmpty(values[input.id])) return input.required ? "Requerido" : undefined;
  if (input.type !== "numeric") return undefined;
  const { min, max, below } = input;
  const number = Number(values[input.id]);
  if (Number.isNaN(number) || number < min || number > max) return `Entre ${min} y ${max}`;
  if (below && !isEmpty(values[below.id]) && number >= Number(values[below.id])) return below.problem;
  return undefined;
}

/** The inputs whose rule reads this one's value. */
export function dependentsOf({ id }: CalculatorInput, inputs: CalculatorInput[]): string[] {
  return inputs.filter((other) => other.type === "numeric" && other.below?.id === id).map((other) => other.id);
}

export function visibleInputs({ inputs, isPecarn }: CalculatorDefinition, ageGroup: Value): CalculatorInput[] {
  return isPecarn ? inputs.filter(({ showWhen }) => !showWhen || showWhen === ageGroup) : inputs;
}

export function initialValues({ inputs }: CalculatorDefinition): CalculatorValues {
  return Object.fromEntries(
    inputs.map(({ id, type }) => [id, type === "numeric" ? "" : type === "binary" ? false : null]),
  );
}
