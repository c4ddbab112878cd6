import type { CalculatorDefinition, CalculatorInput, CalculatorValues } from "../engine/model";

type Value = CalculatorValues[string];

/** Digits and points only. Where the keypad's decimal key is a comma, dropping it would turn 1,2 into 12. */
export function cleanNumericText(text: string, decimalSeparator: string): string {
  return (decimalSeparator === "," ? text.replace(/,/g, ".") : text).replace(/[^0-9.]/g, "");
}

/** Why the form cannot compute with this value, or undefined when it can. */
export function inputProblem(input: CalculatorInput, value: Value): string | undefined {
  if (value === undefined || value === null || value === "") return input.required ? "Requerido" : undefined;
  if (input.type !== "numeric") return undefined;
  const number = Number(value);
  return number >= input.min && number <= input.max ? undefined : `Entre ${input.min} y ${input.max}`;
}

export function visibleInputs({ inputs, isPecarn }: CalculatorDefinition, ageGroup: Value): CalculatorInput[] {
  return isPecarn ? inputs.filter(({ showWhen }) => !showWhen || showWhen === ageGroup) : inputs;
}

export function initialValues({ inputs }: CalculatorDefinition): CalculatorValues {
  return Object.fromEntries(
    inputs.map(({ id, type }) => [id, type === "numeric" ? "" : type === "binary" ? false : null]),
  );
}
