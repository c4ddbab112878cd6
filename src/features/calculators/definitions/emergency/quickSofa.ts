/*
 * Describes the qSOFA bedside score for patients with a suspected infection: three yes/no signs,
 * the texts shown with them and two result ranges. The total comes from the function that
 * computeFn names, and the ranges decide which message appears.
 */
import type { CalculatorDefinition } from "../../engine/model";

/**
 * The cut lies between 1 and 2 points, with no severity in between: a systolic pressure of 100 or
 * less alone is low risk, and adding a respiratory rate of 22 or more makes 2 and gives the
 * critical message. The limits of each sign are stated only in its label or description, because
 * the user judges them and enters yes or no.
 */
export const quickSofa: CalculatorDefinition = {
  id: "qsofa",
  name: "qSOFA (Quick SOFA)",
  shortName: "qSOFA",
  description:
    "Identificación de pacientes con alto riesgo de mortalidad intrahospitalaria en el contexto de infección sospechada fuera de la unidad de cuidados intensivos.",
  specialty: "emergencias",
  icon: "alert-circle-outline",
  iconFamily: "MaterialCommunityIcons",
  inputs: [
    { id: "sbpLow", type: "binary", label: "Presión sistólica <= 100 mmHg", points: 1 },
    { id: "rrHigh", type: "binary", label: "Frecuencia respiratoria >= 22 rpm", points: 1 },
    {
      id: "alteredMental",
      type: "binary",
      label: "Alteración del estado mental",
      description: "GCS (Escala de Coma de Glasgow) < 15 o alteración aguda de consciencia",
      points: 1,
    },
  ],
  computeFn: "qsofa",
  resultUnit: "puntos",
  resultLabel: "Puntaje qSOFA",
  interpretations: [
    { min: 0, max: 1, label: "Bajo riesgo de mortalidad intrahospitalaria", severity: "low" },
    {
      min: 2,
      max: 3,
      label:
        "Alto riesgo de mortalidad intrahospitalaria. Un puntaje qSOFA de 2 a 3 se asocia con un incremento de 3 a 14 veces en el riesgo de mortalidad intrahospitalaria. Se recomienda evaluar la presencia de disfunción orgánica mediante pruebas de laboratorio, incluyendo la medición de lactato sérico y el cálculo del puntaje SOFA completo.",
      severity: "critical",
    },
  ],
  about: {
    formula: "Suma de 3 criterios binarios (0-3 puntos).",
    usage: "Herramienta para estimar el riesgo de muerte; no es un criterio diagnóstico de sepsis.",
    limitations: "No diagnostica sepsis. Debe complementarse con el puntaje SOFA completo y el lactato sérico.",
    references: ["Seymour CW, Liu VX, Iwashyna TJ, et al. JAMA. 2016;315(8):762-774."],
  },
};
