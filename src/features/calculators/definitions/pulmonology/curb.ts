/*
 * Describes a pneumonia severity score of five yes or no criteria. The curb65 entry of
 * scoringFunctions passes this definition to weightedSum, which works from the points given here.
 */
import type { CalculatorDefinition } from "../../engine/model";

/**
 * Each criterion is worth one point, so totals run from 0 to 5 and the bands cover them all.
 * Confusion in a patient aged 70 makes 2, the single total in the middle band. Blood pressure is
 * one criterion: low systolic and low diastolic together still earn one point.
 */
export const curb: CalculatorDefinition = {
  id: "curb-65",
  name: "CURB-65",
  shortName: "CURB-65",
  description: "Evalúa la gravedad de la neumonía adquirida en la comunidad.",
  specialty: "neumologia",
  icon: "lungs",
  iconFamily: "MaterialCommunityIcons",
  inputs: [
    {
      id: "confusion",
      type: "binary",
      label: "Confusión",
      description: "Abbreviated Mental Test Score ≤ 8 u orientación < 3 (tiempo, lugar, persona)",
      points: 1,
    },
    {
      id: "bun",
      type: "binary",
      label: "BUN ≥ 20 mg/dL",
      description: "Nitrógeno ureico en sangre elevado",
      points: 1,
    },
    { id: "respiratoryRate", type: "binary", label: "Frecuencia respiratoria >= 30 rpm", points: 1 },
    { id: "bloodPressure", type: "binary", label: "PAS < 90 o PAD <= 60 mmHg", points: 1 },
    { id: "age65", type: "binary", label: "Edad >= 65 años", points: 1 },
  ],
  computeFn: "curb65",
  resultUnit: "puntos",
  resultLabel: "Puntaje CURB-65",
  interpretations: [
    { min: 0, max: 1, label: "Bajo riesgo - manejo ambulatorio", severity: "low" },
    { min: 2, max: 2, label: "Riesgo moderado - considerar hospitalización", severity: "moderate" },
    { min: 3, max: 5, label: "Severo - considerar UCI", severity: "critical" },
  ],
  about: {
    formula: "Suma de 5 criterios binarios: Confusión, BUN, FR, PA, Edad.",
    usage: "Elegir entre manejo ambulatorio y hospitalización en la neumonía adquirida en la comunidad.",
    limitations: "No considera comorbilidades ni hallazgos radiológicos.",
    references: ["Lim WS, van der Eerden MM, Laing R, et al. Thorax. 2003;58(5):377-382."],
  },
};
