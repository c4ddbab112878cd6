import type { IconName } from "../Icon";

export type Question = [text: string, icon: IconName];

const QUESTIONS: Question[] = [
  ["¿Cómo diferencio una neumonía típica de una atípica?", "stethoscope"],
  ["Explícame paso a paso el manejo de cetoacidosis diabética", "needle"],
  ["¿Qué estudios pido primero si sospecho TEP?", "clipboard-text-outline"],
  ["Hazme un resumen de las guías de hipertensión", "file-document-outline"],
  ["¿Cuáles son las banderas rojas de cefalea?", "alert-outline"],
  ["¿Cómo interpreto una gasometría arterial?", "water-outline"],
  ["Diferencial de dolor torácico en urgencias", "heart-pulse"],
  ["¿Qué antibiótico elijo para una IVU no complicada?", "pill"],
  ["Explícame la clasificación de Child-Pugh", "stomach"],
  ["¿Cuándo intubo a un paciente con EPOC exacerbado?", "lungs"],
  ["¿Cómo calculo la osmolaridad sérica?", "calculator-variant-outline"],
  ["Criterios de SIRS vs qSOFA, ¿cuál uso?", "thermometer"],
];

const OFFERED = 4;

export function pickRandomQuestions(): Question[] {
  const left = [...QUESTIONS];
  return Array.from({ length: OFFERED }, () => left.splice(Math.floor(Math.random() * left.length), 1)).flat();
}
