/*
 * Estimates how likely a pulmonary embolism is before testing, from seven yes or no criteria of
 * unequal weight. The wellsPE entry of scoringFunctions passes this definition to weightedSum, so
 * changing a weight here changes the score.
 */
import type { CalculatorDefinition } from "../../engine/model";

/**
 * The weights are multiples of 0.5, and so are the totals, which is why bands ending at 1.5 and 6
 * can be followed by ones starting at 2 and 6.5. Leg signs and embolism as the main diagnosis make
 * 6, still moderate; hemoptysis lifts that to 7, high. All seven together reach 12.5.
 */
export const wells: CalculatorDefinition = {
  id: "wells-pe",
  name: "Criterios de Wells para TEP",
  shortName: "Wells TEP",
  description: "Estima la probabilidad clínica pretest de tromboembolismo pulmonar.",
  specialty: "neumologia",
  icon: "lungs",
  iconFamily: "MaterialCommunityIcons",
  inputs: [
    {
      id: "dvtSigns",
      type: "binary",
      label: "Signos y síntomas de TVP",
      description: "Edema, dolor a la palpación de pierna",
      points: 3,
    },
    {
      id: "pePrimaryDx",
      type: "binary",
      label: "TEP como diagnóstico principal",
      description: "Más probable que otro diagnóstico alternativo",
      points: 3,
    },
    { id: "heartRate100", type: "binary", label: "Frecuencia cardíaca > 100 lpm", points: 1.5 },
    {
      id: "immobilization",
      type: "binary",
      label: "Inmovilización >= 3 días o cirugía reciente",
      description: "En las últimas 4 semanas",
      points: 1.5,
    },
    { id: "previousDvtPe", type: "binary", label: "TVP / TEP previo", points: 1.5 },
    { id: "hemoptysis", type: "binary", label: "Hemoptisis", points: 1 },
    {
      id: "malignancy",
      type: "binary",
      label: "Malignidad",
      description: "Tratamiento activo o en los últimos 6 meses",
      points: 1,
    },
  ],
  computeFn: "wellsPE",
  resultUnit: "puntos",
  resultLabel: "Puntaje de Wells",
  interpretations: [
    { min: 0, max: 1.5, label: "Probabilidad baja", severity: "low" },
    { min: 2, max: 6, label: "Probabilidad moderada", severity: "moderate" },
    { min: 6.5, label: "Probabilidad alta", severity: "critical" },
  ],
  about: {
    formula: "Suma de criterios ponderados (0-12.5 puntos posibles).",
    usage: "Estratificar al paciente antes de solicitar estudios confirmatorios de tromboembolismo pulmonar.",
    limitations: "Es una herramienta clínica que debe combinarse con dímero D o angiotomografía.",
    references: ["Wells PS, Anderson DR, Rodger M, et al. Thromb Haemost. 2000;83(3):416-420."],
  },
};
