/*
 * Describes the HAS-BLED bleeding score as plain data: nine yes/no criteria, the result texts and
 * the ranges that give a total its meaning. No arithmetic happens here. computeResult uses
 * computeFn as a key into scoringFunctions, runs the function found there on the entered values,
 * and matches a numeric answer against the interpretations below.
 */
import type { CalculatorDefinition } from "../../engine/model";

/**
 * Each criterion is worth one point, so totals run from 0 to 9. The acronym has seven letters but
 * there are nine inputs, because kidney and liver disease count separately, and so do drugs and
 * alcohol. Hypertension plus age over 65 makes 2, which is moderate; a labile INR on top makes 3
 * and moves the result to the critical range. That last range has no max and so covers 3 to 9. A
 * new criterion would also change the maximum quoted in the formula text.
 */
export const bleedingRisk: CalculatorDefinition = {
  id: "has-bled",
  name: "HAS-BLED",
  shortName: "HAS-BLED",
  description: "Estima el riesgo de sangrado mayor en pacientes con fibrilación auricular bajo anticoagulación.",
  specialty: "cardiologia",
  icon: "water-alert",
  iconFamily: "MaterialCommunityIcons",
  inputs: [
    { id: "hypertension", type: "binary", label: "Hipertensión", description: "PAS > 160 mmHg", points: 1 },
    {
      id: "renalDisease",
      type: "binary",
      label: "Función renal anormal",
      description: "Diálisis, trasplante renal, Cr > 2.26 mg/dL",
      points: 1,
    },
    {
      id: "liverDisease",
      type: "binary",
      label: "Función hepática anormal",
      description: "Cirrosis, bilirrubina > 2× normal, AST/ALT/FA > 3× normal",
      points: 1,
    },
    { id: "strokeHistory", type: "binary", label: "Antecedente de ACV", points: 1 },
    {
      id: "bleedingHistory",
      type: "binary",
      label: "Sangrado previo o predisposición",
      description: "Sangrado mayor previo, anemia, trombocitopenia",
      points: 1,
    },
    {
      id: "labileINR",
      type: "binary",
      label: "INR lábil",
      description: "TTR < 60% (tiempo en rango terapéutico)",
      points: 1,
    },
    { id: "elderly", type: "binary", label: "Edad > 65 años", points: 1 },
    {
      id: "drugs",
      type: "binary",
      label: "Fármacos",
      description: "Antiplaquetarios o AINEs concomitantes",
      points: 1,
    },
    { id: "alcohol", type: "binary", label: "Consumo de alcohol", description: ">= 8 bebidas por semana", points: 1 },
  ],
  computeFn: "hasBled",
  resultUnit: "puntos",
  resultLabel: "Puntuación HAS-BLED",
  interpretations: [
    { min: 0, max: 0, label: "Riesgo bajo de sangrado", severity: "low" },
    { min: 1, max: 2, label: "Riesgo moderado de sangrado", severity: "moderate" },
    { min: 3, label: "Riesgo alto de sangrado", severity: "critical" },
  ],
  about: {
    formula:
      "Suma de 9 criterios clínicos (1 punto cada uno). Acrónimo: Hypertension, Abnormal renal/liver function, Stroke, Bleeding, Labile INR, Elderly, Drugs/alcohol. Puntaje máximo: 9.",
    usage:
      "Valorar el riesgo de sangrado mayor en fibrilación auricular antes de iniciar o continuar la anticoagulación. Un puntaje de 3 o más indica riesgo alto: exige precaución y seguimiento estrecho, pero no contraindica la anticoagulación.",
    limitations:
      "No debe usarse para excluir a un paciente de la anticoagulación. Deben corregirse los factores de riesgo modificables.",
    references: ["Pisters R, Lane DA, Nieuwlaat R, de Vos CB, Crijns HJ, Lip GY. Chest. 2010;138(5):1093-1100."],
  },
};
