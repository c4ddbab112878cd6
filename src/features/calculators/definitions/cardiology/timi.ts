/*
 * Describes the TIMI score for unstable angina and NSTEMI: seven yes/no criteria, the texts around
 * them and the risk ranges. It is data for the shared path in computeResult, where computeFn names
 * the scoring function and the interpretations translate its total into a label and a severity.
 */
import type { CalculatorDefinition } from "../../engine/model";

/**
 * With one point per criterion the total runs from 0 to 7, and the ranges cover each whole number
 * in it once. Age, aspirin use and an ST change make 3, which reads as intermediate risk, 13.2%.
 * The percentages exist only inside the labels, so a changed range needs its label checked as
 * well. Totals of 4 and 5 share the severity "high" and differ just in their label, while 0 and 1,
 * like 6 and 7, share a whole range.
 */
export const timi: CalculatorDefinition = {
  id: "timi-ua-nstemi",
  name: "TIMI para Angina Inestable / NSTEMI",
  shortName: "TIMI UA/NSTEMI",
  description: "Estratifica el riesgo de eventos adversos en síndrome coronario agudo sin elevación del ST.",
  specialty: "cardiologia",
  icon: "heart-broken",
  iconFamily: "MaterialCommunityIcons",
  inputs: [
    { id: "age65", type: "binary", label: "Edad >= 65 años", points: 1 },
    {
      id: "riskFactors3",
      type: "binary",
      label: ">= 3 factores de riesgo coronario",
      description: "HTA, DM, dislipidemia, tabaquismo, historia familiar de enfermedad coronaria",
      points: 1,
    },
    { id: "knownStenosis", type: "binary", label: "Estenosis coronaria conocida >= 50%", points: 1 },
    { id: "aspirinUse", type: "binary", label: "Uso de aspirina en los últimos 7 días", points: 1 },
    { id: "anginaEpisodes", type: "binary", label: ">= 2 episodios de angina en 24 horas", points: 1 },
    {
      id: "stDeviation",
      type: "binary",
      label: "Cambios ST >= 0.5 mm",
      description: "Depresión o elevación transitoria del ST",
      points: 1,
    },
    {
      id: "elevatedBiomarkers",
      type: "binary",
      label: "Biomarcadores cardíacos elevados",
      description: "Troponina o CK-MB elevados",
      points: 1,
    },
  ],
  computeFn: "timiUaNstemi",
  resultUnit: "puntos",
  resultLabel: "Puntaje TIMI",
  interpretations: [
    { min: 0, max: 1, label: "Riesgo bajo (4.7%)", severity: "low" },
    { min: 2, max: 2, label: "Riesgo bajo-intermedio (8.3%)", severity: "mild" },
    { min: 3, max: 3, label: "Riesgo intermedio (13.2%)", severity: "moderate" },
    { min: 4, max: 4, label: "Riesgo moderado-alto (19.9%)", severity: "high" },
    { min: 5, max: 5, label: "Riesgo alto (26.2%)", severity: "high" },
    { min: 6, max: 7, label: "Riesgo muy alto (40.9%)", severity: "critical" },
  ],
  about: {
    formula: "Suma de 7 criterios binarios (0-7 puntos).",
    usage: "Estratificar el riesgo en el síndrome coronario agudo sin elevación del ST y orientar el manejo invasivo.",
    limitations: "No sustituye el juicio clínico. Validado únicamente para NSTEMI y angina inestable.",
    references: [
      "Antman EM, Cohen M, Bernink PJ, et al. JAMA. 2000;284(7):835-842.",
      "Rao SS, Agasthi P. Thrombolysis In Myocardial Infarction Risk Score. StatPearls. 2023.",
    ],
  },
};
