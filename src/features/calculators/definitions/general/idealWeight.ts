/*
 * Estimates a reference body weight in kg from height and sex. The definition describes the form
 * and its texts, and its computeFn matches the key under which scoringFunctions registers the
 * function below, which does the arithmetic on the entered values.
 */
import type { CalculatorDefinition, CalculatorValues } from "../../engine/model";
import { enteredNumber, roundTo } from "../../engine/scoring";

export const idealWeight: CalculatorDefinition = {
  id: "ideal-body-weight",
  name: "Peso Ideal (Devine)",
  shortName: "Peso Ideal",
  description: "Estima el peso corporal ideal según fórmula de Devine.",
  specialty: "general",
  icon: "scale-bathroom",
  iconFamily: "MaterialCommunityIcons",
  inputs: [
    {
      id: "height",
      type: "numeric",
      label: "Estatura",
      unit: "cm",
      placeholder: "Ej. 170",
      // Four feet. The formula is a straight line, which goes on down to no weight at all near one metre.
      min: 122,
      max: 250,
      required: true,
    },
    { id: "sex", type: "sex", label: "Sexo", required: true },
  ],
  computeFn: "idealBodyWeight",
  resultUnit: "kg",
  resultLabel: "Peso corporal ideal",
  interpretations: [],
  about: {
    formula: "Hombres: 50 + 0.91 × (altura_cm − 152.4). Mujeres: 45.5 + 0.91 × (altura_cm − 152.4).",
    usage: "Dosificación de fármacos y programación del ventilador mecánico.",
    limitations: "No aplica a estaturas menores de 152 cm y no representa la composición corporal real.",
    references: ["Devine BJ. Drug Intell Clin Pharm. 1974;8:650-655."],
  },
};

export function idealBodyWeight({ height, sex }: CalculatorValues): number {
  // Sex picks the weight at 152.4 cm and each centimetre above or below shifts it by 0.91 kg: at
  // 170 cm a man gets 50 + 0.91 × 17.6 = 66.0, a woman 61.5. Whatever is not "male" takes the 45.5
  // base.
  return roundTo((sex === "male" ? 50 : 45.5) + 0.91 * (enteredNumber(height) - 152.4), 1);
}
