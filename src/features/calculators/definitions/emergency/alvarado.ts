/*
 * Sets out the Alvarado score for suspected appendicitis: eight yes/no findings with their points,
 * the explanatory texts and four result ranges. computeResult finds the scoring function through
 * computeFn and picks the advice to show from the total, so the clinical wording lives here and
 * not in the code that scores.
 */
import type { CalculatorDefinition } from "../../engine/model";

/**
 * Six findings are worth one point; tenderness in the right iliac fossa and leukocytosis are worth
 * two, which brings the maximum to 10, the end of the last range. Migrating pain, tenderness and
 * leukocytosis make 1 + 2 + 2 = 5, a possible appendicitis. Rebound and a raised temperature lift
 * that to 7, the first total in the probable range. The ranges follow on without gaps for whole
 * numbers, so altering any points means checking the last max and the formula text too.
 */
export const alvarado: CalculatorDefinition = {
  id: "alvarado",
  name: "Puntuación de Alvarado (Apendicitis)",
  shortName: "Alvarado",
  description: "Estima la probabilidad de apendicitis aguda basada en síntomas, signos y laboratorio.",
  specialty: "emergencias",
  icon: "stomach",
  iconFamily: "MaterialCommunityIcons",
  inputs: [
    { id: "migratoryPain", type: "binary", label: "Migración del dolor a fosa ilíaca derecha", points: 1 },
    { id: "anorexia", type: "binary", label: "Anorexia", points: 1 },
    { id: "nausea", type: "binary", label: "Náusea o vómito", points: 1 },
    { id: "rlqTenderness", type: "binary", label: "Dolor a la palpación en fosa ilíaca derecha", points: 2 },
    { id: "rebound", type: "binary", label: "Rebote (Blumberg)", points: 1 },
    { id: "elevatedTemp", type: "binary", label: "Temperatura > 37.3 °C", points: 1 },
    { id: "leukocytosis", type: "binary", label: "Leucocitosis > 10,000/μL", points: 2 },
    { id: "leftShift", type: "binary", label: "Desviación a la izquierda (neutrofilia > 75%)", points: 1 },
  ],
  computeFn: "alvaradoScore",
  resultUnit: "puntos",
  resultLabel: "Puntuación de Alvarado",
  interpretations: [
    {
      min: 0,
      max: 4,
      label: "Apendicitis poco probable: se recomienda explorar diagnósticos alternativos",
      severity: "low",
    },
    {
      min: 5,
      max: 6,
      label: "Apendicitis posible: se sugiere observación clínica y/o estudios de imagen",
      severity: "moderate",
    },
    {
      min: 7,
      max: 8,
      label: "Probable: valorar estudio de imagen complementario y solicitar evaluación por cirugía",
      severity: "high",
    },
    {
      min: 9,
      max: 10,
      label:
        "Muy probable: considerar valoración quirúrgica y posible tratamiento sin necesidad de más estudios de imagen",
      severity: "critical",
    },
  ],
  about: {
    formula:
      "Suma de criterios clínicos y de laboratorio. Mnemónico MANTRELS: Migration, Anorexia, Nausea, Tenderness, Rebound, Elevation, Leukocytosis, Shift. Puntaje máximo: 10.",
    usage: "Apoyar la decisión clínica ante la sospecha de apendicitis aguda en el servicio de urgencias.",
    limitations:
      "Su sensibilidad es menor en mujeres, niños y adultos mayores. No sustituye el juicio clínico ni los estudios de imagen.",
    references: [
      "Alvarado A. A practical score for the early diagnosis of acute appendicitis. Ann Emerg Med. 1986;15(5):557-564.",
    ],
  },
};
