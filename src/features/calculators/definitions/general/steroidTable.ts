/*
 * Converts a dose of one glucocorticoid into the matching dose of each drug in a fixed table. The
 * entered dose becomes a multiple of the source drug's equivalent, and that single ratio then
 * scales the rows.
 */
import type { CalculatorValues, ConversionResult } from "../../engine/model";
import { enteredNumber, roundTo } from "../../engine/scoring";

/** `equivalent` is the dose in mg that equals 20 mg of hydrocortisone; the potencies are relative to it too. */
export const steroidTable = [
  { name: "Hidrocortisona", equivalent: 20, potenciaRelativa: 1, potenciaMineralocorticoide: 1 },
  { name: "Cortisona", equivalent: 25, potenciaRelativa: 0.8, potenciaMineralocorticoide: 0.8 },
  { name: "Prednisona", equivalent: 5, potenciaRelativa: 4, potenciaMineralocorticoide: 0.8 },
  { name: "Prednisolona", equivalent: 5, potenciaRelativa: 4, potenciaMineralocorticoide: 0.8 },
  { name: "Metilprednisolona", equivalent: 4, potenciaRelativa: 5, potenciaMineralocorticoide: 0.5 },
  { name: "Triamcinolona", equivalent: 4, potenciaRelativa: 5, potenciaMineralocorticoide: 0 },
  { name: "Dexametasona", equivalent: 0.75, potenciaRelativa: 25, potenciaMineralocorticoide: 0 },
  { name: "Betametasona", equivalent: 0.6, potenciaRelativa: 25, potenciaMineralocorticoide: 0 },
];

export function steroidConversion({ drug, dose }: CalculatorValues): ConversionResult | null {
  // The match is on the exact name, so renaming a row also changes the value that drug has to
  // carry.
  const source = steroidTable.find(({ name }) => name === drug);
  if (!source) return null;
  // 40 mg of Prednisona gives 40 / 5 = 8, hence 160 mg of Hidrocortisona and 6 mg of Dexametasona.
  const ratio = enteredNumber(dose) / source.equivalent;
  // The source drug stays in the list and gets its own dose back.
  const conversions = steroidTable.map(({ name, equivalent, potenciaRelativa }) => ({
    name,
    dose: roundTo(ratio * equivalent, 2),
    potenciaRelativa,
  }));
  return { conversions, isSteroidTable: true };
}
