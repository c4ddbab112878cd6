/*
 * Adjusts total serum calcium for an albumin that departs from 4 g/dL. The definition holds the
 * input ranges and the bands for the corrected value, and calciumCorrection computes that value
 * from the two entries.
 */
import type { CalculatorDefinition, CalculatorValues } from "../../engine/model";
import { enteredNumber, roundTo } from "../../engine/scoring";

/**
 * The bands meet one tenth apart, 8.4 to 8.5 and 10.5 to 10.6, which works because the result is
 * rounded to one decimal. The last band has no max, so it is open upwards.
 */
export const correctedCalcium: CalculatorDefinition = {
  id: "calcium-correction",
  name: "Corrección de Calcio por Albúmina",
  shortName: "Ca Corregido",
  description: "Corrige el calcio sérico total en función de la albúmina sérica.",
  specialty: "nefrologia",
  icon: "flask",
  iconFamily: "MaterialCommunityIcons",
  inputs: [
    {
      id: "calcium",
      type: "numeric",
      label: "Calcio sérico",
      unit: "mg/dL",
      placeholder: "Ej. 8.5",
      min: 1,
      max: 20,
      step: 0.1,
      required: true,
    },
    {
      id: "albumin",
      type: "numeric",
      label: "Albúmina sérica",
      unit: "g/dL",
      placeholder: "Ej. 3.5",
      min: 0.5,
      max: 6,
      step: 0.1,
      required: true,
    },
  ],
  computeFn: "calciumCorrection",
  resultUnit: "mg/dL",
  resultLabel: "Calcio corregido",
  interpretations: [
    { min: 8.5, max: 10.5, label: "Normal", severity: "low" },
    { min: 0, max: 8.4, label: "Hipocalcemia", severity: "high" },
    { min: 10.6, label: "Hipercalcemia", severity: "high" },
  ],
  about: {
    formula: "Calcio corregido = Calcio medido + [0.8 × (4.0 - Albúmina medida)]",
    usage: "Estimar el calcio real cuando la albúmina sérica es anormal.",
    limitations: "Es una aproximación; la medición del calcio ionizado es más precisa.",
    references: ["Payne RB, Little AJ, Williams RB, Milner JR. Br Med J. 1973;4:643-646."],
  },
};

export function calciumCorrection({ calcium, albumin }: CalculatorValues): number {
  // Low albumin raises the result and albumin above 4 lowers it: calcium 8.5 with albumin 3 gives
  // 8.5 + 0.8 × 1 = 9.3, and with albumin 5 it gives 7.7.
  return roundTo(enteredNumber(calcium) + 0.8 * (4 - enteredNumber(albumin)), 1);
}
