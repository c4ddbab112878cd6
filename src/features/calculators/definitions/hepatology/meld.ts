/*
 * Scores the severity of chronic liver disease from three laboratory values. The definition sets
 * the accepted ranges and the risk bands, and meldScore limits the values, combines their
 * logarithms and returns a whole number from 6 to 40, the span the bands cover.
 */
import type { CalculatorDefinition, CalculatorValues } from "../../engine/model";
import { enteredNumber } from "../../engine/scoring";

export const meld: CalculatorDefinition = {
  id: "meld-score",
  name: "Puntuación MELD",
  shortName: "MELD",
  description: "Estima la gravedad de enfermedad hepática crónica y prioridad de trasplante.",
  specialty: "hepatologia",
  icon: "stomach",
  iconFamily: "MaterialCommunityIcons",
  inputs: [
    {
      id: "bilirubin",
      type: "numeric",
      label: "Bilirrubina total",
      unit: "mg/dL",
      placeholder: "Ej. 1.5",
      min: 0.1,
      max: 50,
      step: 0.1,
      required: true,
    },
    {
      id: "creatinine",
      type: "numeric",
      label: "Creatinina sérica",
      unit: "mg/dL",
      placeholder: "Ej. 1.0",
      min: 0.1,
      max: 15,
      step: 0.1,
      required: true,
    },
    {
      id: "inr",
      type: "numeric",
      label: "INR",
      unit: "",
      placeholder: "Ej. 1.2",
      min: 0.5,
      max: 10,
      step: 0.1,
      required: true,
    },
  ],
  computeFn: "meldScore",
  resultUnit: "puntos",
  resultLabel: "Puntuación MELD",
  interpretations: [
    { min: 6, max: 9, label: "Bajo riesgo", severity: "low" },
    { min: 10, max: 19, label: "Riesgo moderado", severity: "moderate" },
    { min: 20, max: 29, label: "Riesgo alto", severity: "high" },
    { min: 30, max: 40, label: "Muy alto (mortalidad a 90 días > 50%)", severity: "critical" },
  ],
  about: {
    formula: "MELD = 3.78 × ln(Bilirrubina) + 11.2 × ln(INR) + 9.57 × ln(Creatinina) + 6.43",
    usage: "Priorizar a los candidatos a trasplante hepático y estimar la mortalidad a 90 días.",
    limitations:
      "Los valores de laboratorio menores de 1.0 se elevan a 1.0, y una creatinina mayor de 4.0 mg/dL cuenta como 4.0. No pregunta por diálisis: si el paciente tuvo dos o más sesiones en la última semana, ingresa una creatinina de 4.0. No incluye el sodio sérico; la alternativa que sí lo considera es MELD-Na.",
    references: ["Kamath PS, Wiesner RH, Malinchoc M, et al. Hepatology. 2001;33:464-470."],
  },
};

/**
 * Bilirubin 3, INR 1.5 and creatinine 2 give 4.15 + 4.54 + 6.63 + 6.43 = 21.76, returned as 22,
 * which is in the "Riesgo alto" band.
 */
export function meldScore(values: CalculatorValues): number {
  // The form accepts values down to 0.1, whose logarithm is negative. Raising them to 1 makes the
  // term zero, so a low result can't offset a high one.
  const bilirubin = Math.max(enteredNumber(values.bilirubin), 1);
  const inr = Math.max(enteredNumber(values.inr), 1);
  // The cap of 4 applies to creatinine alone, so an entry of 15 weighs the same as 4.
  const creatinine = Math.min(Math.max(enteredNumber(values.creatinine), 1), 4);
  const raw = 3.78 * Math.log(bilirubin) + 11.2 * Math.log(inr) + 9.57 * Math.log(creatinine) + 6.43;
  // Extreme entries overshoot the scale: bilirubin 50, INR 10 and creatinine 4 come to about 60
  // and return 40. Rounding to a whole number also suits the bands, which meet at whole points
  // such as 19 and 20.
  return Math.round(Math.min(Math.max(raw, 6), 40));
}
