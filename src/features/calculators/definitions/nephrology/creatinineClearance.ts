/*
 * Estimates creatinine clearance in mL/min from age, weight, serum creatinine and sex. The
 * definition declares the inputs with their limits, and cockcroftGault relies on those limits for
 * a positive, finite result.
 */
import type { CalculatorDefinition, CalculatorValues } from "../../engine/model";
import { enteredNumber, roundTo } from "../../engine/scoring";

/**
 * Two limits matter to the arithmetic. Age stops at 120, which keeps 140 - age at 20 or more, and
 * creatinine starts at 0.1, which keeps the divisor above zero. Widening either range needs a look
 * at the formula first.
 */
export const creatinineClearance: CalculatorDefinition = {
  id: "cockcroft-gault",
  name: "Depuración de Creatinina (Cockcroft-Gault)",
  shortName: "CrCl",
  description: "Estima la depuración de creatinina a partir de edad, peso, creatinina sérica y sexo.",
  specialty: "nefrologia",
  icon: "water",
  iconFamily: "MaterialCommunityIcons",
  inputs: [
    {
      id: "age",
      type: "numeric",
      label: "Edad",
      unit: "años",
      placeholder: "Ej. 55",
      min: 1,
      max: 120,
      required: true,
    },
    {
      id: "weight",
      type: "numeric",
      label: "Peso",
      unit: "kg",
      placeholder: "Ej. 70",
      min: 1,
      max: 300,
      required: true,
    },
    {
      id: "creatinine",
      type: "numeric",
      label: "Creatinina sérica",
      unit: "mg/dL",
      placeholder: "Ej. 1.2",
      min: 0.1,
      max: 30,
      step: 0.1,
      required: true,
    },
    { id: "sex", type: "sex", label: "Sexo", required: true },
  ],
  computeFn: "cockcroftGault",
  resultUnit: "mL/min",
  resultLabel: "Depuración de creatinina estimada",
  interpretations: [
    { min: 90, label: "Normal", severity: "low" },
    { min: 60, max: 89, label: "Deterioro leve", severity: "mild" },
    { min: 30, max: 59, label: "Deterioro moderado", severity: "moderate" },
    { min: 15, max: 29, label: "Deterioro severo", severity: "high" },
    { min: 0, max: 14, label: "Falla renal", severity: "critical" },
  ],
  about: {
    formula: "CrCl = ((140 - edad) × peso) / (72 × Cr). Se multiplica por 0.85 en mujeres.",
    usage: "Ajuste de dosis de fármacos y valoración de la función renal.",
    limitations: "Imprecisa en pacientes con peso corporal extremo, edema o embarazo.",
    references: [
      "Cockcroft DW, Gault MH. Prediction of creatinine clearance from serum creatinine. Nephron. 1976;16:31-41.",
    ],
  },
};

export function cockcroftGault({ age, weight, creatinine, sex }: CalculatorValues): number {
  // At 55 years, 70 kg and creatinine 1.2 this is 85 × 70 / 86.4, about 68.87.
  const clearance = ((140 - enteredNumber(age)) * enteredNumber(weight)) / (72 * enteredNumber(creatinine));
  // The factor is applied before rounding, so the example returns 68.9 for a man and 58.5 for a
  // woman. Only "female" is reduced; a different or absent value keeps the full figure.
  return roundTo(sex === "female" ? clearance * 0.85 : clearance, 1);
}
