/*
 * Describes a seven-question anxiety screening in which each answer is worth 0 to 3 points. The
 * questions share one frequency scale, and the sumScoreInputs entry of scoringFunctions passes
 * this definition to gradeSum to get the total.
 */
import type { CalculatorDefinition, Option } from "../../engine/model";

/**
 * The seven inputs hold a reference to this same array, so a change here alters every question and
 * the maximum of 21 with it.
 */
const FREQUENCY: Option[] = [
  { value: 0, label: "Nunca" },
  { value: 1, label: "Varios días" },
  { value: 2, label: "Más de la mitad de los días" },
  { value: 3, label: "Casi todos los días" },
];

/**
 * Three answers of 2 and four of 1 make 10, the first total in "Ansiedad moderada" and the point
 * from which the usage text advises a deeper evaluation, so keep the band and that text in
 * agreement. Despite its general name, sumScoreInputs is bound to this definition: another
 * questionnaire that used the same computeFn would be summed over these inputs.
 */
export const gad: CalculatorDefinition = {
  id: "gad-7",
  name: "Escala de Ansiedad Generalizada (GAD-7)",
  shortName: "GAD-7",
  description: "Escala de tamizaje de trastorno de ansiedad generalizada de 7 items.",
  intro: "Pregunta al paciente: ¿con qué frecuencia le han molestado los siguientes síntomas en las últimas 2 semanas?",
  specialty: "psiquiatria",
  icon: "head-question-outline",
  iconFamily: "MaterialCommunityIcons",
  inputs: [
    { id: "q1", type: "score", label: "Sentirse nervioso/a, ansioso/a", options: FREQUENCY },
    { id: "q2", type: "score", label: "No poder dejar de preocuparse", options: FREQUENCY },
    { id: "q3", type: "score", label: "Preocuparse demasiado por diferentes cosas", options: FREQUENCY },
    { id: "q4", type: "score", label: "Dificultad para relajarse", options: FREQUENCY },
    { id: "q5", type: "score", label: "Estar tan inquieto/a que es difícil quedarse quieto/a", options: FREQUENCY },
    { id: "q6", type: "score", label: "Molestarse o irritarse fácilmente", options: FREQUENCY },
    { id: "q7", type: "score", label: "Sentir miedo de que algo terrible pueda pasar", options: FREQUENCY },
  ],
  computeFn: "sumScoreInputs",
  resultUnit: "puntos",
  resultLabel: "Puntaje total GAD-7",
  interpretations: [
    { min: 0, max: 4, label: "Ansiedad mínima", severity: "low" },
    { min: 5, max: 9, label: "Ansiedad leve", severity: "mild" },
    { min: 10, max: 14, label: "Ansiedad moderada", severity: "moderate" },
    { min: 15, max: 21, label: "Ansiedad severa", severity: "critical" },
  ],
  about: {
    formula: "Suma de los 7 items (0-3 cada uno). Puntaje máximo: 21.",
    usage:
      "Tamizaje de ansiedad generalizada y seguimiento de la respuesta al tratamiento. A partir de 10 puntos se recomienda una evaluación más profunda: entrevista diagnóstica, examen del estado mental y considerar la referencia a un profesional de salud mental.",
    limitations: "No sustituye una evaluación clínica completa.",
    references: ["Spitzer RL, Kroenke K, Williams JB, Löwe B. Arch Intern Med. 2006;166(10):1092-1097."],
  },
};
