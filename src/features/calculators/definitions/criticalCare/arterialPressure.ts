/*
 * Defines the form for mean arterial pressure and computes the value from the systolic and
 * diastolic readings. The function returns mmHg with one decimal, which the ranges of the
 * definition then classify.
 */
import type { CalculatorDefinition, CalculatorValues } from "../../engine/model";
import { enteredNumber, roundTo } from "../../engine/scoring";

/**
 * The diastolic input must stay below the systolic one, otherwise the formula would give a mean at
 * or under the diastolic pressure. Unlike in the other definitions, the ranges run from the
 * highest min to the lowest.
 */
export const arterialPressure: CalculatorDefinition = {
  id: "mean-arterial-pressure",
  name: "Presión Arterial Media (PAM)",
  shortName: "PAM",
  description: "Calcula la presión arterial media a partir de presiones sistólica y diastólica.",
  specialty: "medicina_critica",
  icon: "heart",
  iconFamily: "MaterialCommunityIcons",
  inputs: [
    {
      id: "sbp",
      type: "numeric",
      label: "Presión sistólica",
      unit: "mmHg",
      placeholder: "Ej. 120",
      min: 40,
      max: 300,
      required: true,
    },
    {
      id: "dbp",
      type: "numeric",
      label: "Presión diastólica",
      unit: "mmHg",
      placeholder: "Ej. 80",
      min: 20,
      max: 200,
      below: { id: "sbp", problem: "Debe ser menor que la presión sistólica" },
      required: true,
    },
  ],
  computeFn: "meanArterialPressure",
  resultUnit: "mmHg",
  resultLabel: "Presión Arterial Media",
  interpretations: [
    { min: 70, label: "Normal", severity: "low" },
    { min: 65, max: 69, label: "Límite", severity: "moderate" },
    { min: 0, max: 64, label: "Hipoperfusión", severity: "critical" },
  ],
  about: {
    formula: "PAM = PAD + (PAS - PAD) / 3",
    usage: "Valorar la perfusión de los órganos y orientar el manejo hemodinámico.",
    limitations: "Es una estimación; pierde precisión con frecuencias cardíacas extremas.",
    references: ["DeMers D, Wachs D. Physiology, Mean Arterial Pressure. StatPearls. 2023."],
  },
};

export function meanArterialPressure({ sbp, dbp }: CalculatorValues): number {
  // The mean lies a third of the way from diastolic to systolic: 120/80 gives 80 + 40 / 3 = 93.3,
  // which is normal, and 90/40 gives 56.7, which is hypoperfusion.
  return roundTo(enteredNumber(dbp) + (enteredNumber(sbp) - enteredNumber(dbp)) / 3, 1);
}
