/*
 * Runs a calculator's scoring function on the entered values and turns its answer into a
 * displayable result. Numbers are matched against the calculator's ranges, while tables and
 * labelled risks carry their own meaning.
 */
import { scoringFunctions } from "./definitions/scoringFunctions";
import type {
  CalculatorDefinition,
  CalculatorResult,
  CalculatorValues,
  Interpretation,
  InterpretationRange,
  Risk,
  Severity,
} from "./engine/model";
import { findBracket } from "./engine/scoring";

const SEVERITY_OF_RISK: Record<Risk, Severity> = { bajo: "low", intermedio: "moderate", alto: "critical" };

export function getInterpretation(score: number, ranges: InterpretationRange[]): Interpretation | null {
  const range = findBracket(ranges, ({ min }) => min, score);
  // NaN gets no interpretation, even if a range was found for it.
  return range && !Number.isNaN(score) ? { label: range.label, severity: range.severity } : null;
}

export function computeResult(calculator: CalculatorDefinition, values: CalculatorValues): CalculatorResult {
  const answer = scoringFunctions[calculator.computeFn](values);
  // A null answer shows score 0, but the null interpretation sets it apart from a real 0.
  if (answer === null) return { score: 0, interpretation: null };
  if (typeof answer === "number")
    return { score: answer, interpretation: getInterpretation(answer, calculator.interpretations) };
  if ("isSteroidTable" in answer) return answer;
  const { label, risk, detail } = answer;
  // The label serves as both score and interpretation, since this answer has no number.
  return { isPecarn: true, score: label, interpretation: { label, severity: SEVERITY_OF_RISK[risk] }, detail };
}
