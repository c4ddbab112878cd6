/*
 * Describes a cirrhosis score in which each answer already carries its grade from 1 to 3. No
 * formula lives here: the childPugh entry of scoringFunctions hands this definition to gradeSum
 * together with the entered values, and the total is read against the three bands in
 * interpretations.
 */
import type { CalculatorDefinition } from "../../engine/model";

/**
 * Five grades of 1 to 3 give totals from 5 to 15, which the bands cover without gap or overlap.
 * Bilirubin 2.5 (2), albumin 3.0 (2), INR 1.5 (1), mild ascites (2) and no encephalopathy (1) make
 * 8, class B. Albumin runs the other way from bilirubin and INR, since a lower value earns the
 * higher grade. Adding or dropping an input moves the possible totals, so the bands and the
 * formula text must change with it.
 */
export const cirrhosisClass: CalculatorDefinition = {
  id: "child-pugh",
  name: "Clasificación de Child-Pugh",
  shortName: "Child-Pugh",
  description: "Clasifica la gravedad de la cirrosis hepática.",
  specialty: "hepatologia",
  icon: "stomach",
  iconFamily: "MaterialCommunityIcons",
  inputs: [
    {
      id: "bilirubin",
      type: "select",
      label: "Bilirrubina total",
      required: true,
      options: [
        { value: 1, label: "< 2 mg/dL" },
        { value: 2, label: "2 - 3 mg/dL" },
        { value: 3, label: "> 3 mg/dL" },
      ],
    },
    {
      id: "albumin",
      type: "select",
      label: "Albúmina sérica",
      required: true,
      options: [
        { value: 1, label: "> 3.5 g/dL" },
        { value: 2, label: "2.8 - 3.5 g/dL" },
        { value: 3, label: "< 2.8 g/dL" },
      ],
    },
    {
      id: "inr",
      type: "select",
      label: "INR",
      required: true,
      options: [
        { value: 1, label: "< 1.7" },
        { value: 2, label: "1.7 - 2.3" },
        { value: 3, label: "> 2.3" },
      ],
    },
    {
      id: "ascites",
      type: "select",
      label: "Ascitis",
      required: true,
      options: [
        { value: 1, label: "Ausente" },
        { value: 2, label: "Leve" },
        { value: 3, label: "Moderada - Severa" },
      ],
    },
    {
      id: "encephalopathy",
      type: "select",
      label: "Encefalopatía hepática",
      required: true,
      options: [
        { value: 1, label: "Ninguna" },
        { value: 2, label: "Grado I - II" },
        { value: 3, label: "Grado III - IV" },
      ],
    },
  ],
  computeFn: "childPugh",
  resultUnit: "puntos",
  resultLabel: "Puntaje Child-Pugh",
  interpretations: [
    { min: 5, max: 6, label: "Clase A - Bien compensada", severity: "low" },
    { min: 7, max: 9, label: "Clase B - Compromiso funcional", severity: "moderate" },
    { min: 10, max: 15, label: "Clase C - Descompensada", severity: "critical" },
  ],
  about: {
    formula: "Suma de 5 parámetros (1-3 cada uno). Puntaje de 5 a 15.",
    usage: "Graduar la severidad de la cirrosis y estimar el pronóstico.",
    limitations: "La graduación de la ascitis y de la encefalopatía es subjetiva.",
    references: ["Pugh RN, Murray-Lyon IM, Dawson JL, Pietroni MC, Williams R. Br J Surg. 1973;60(8):646-649."],
  },
};
