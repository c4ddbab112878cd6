/*
 * Holds the teaching content on anaphylaxis as plain data, without logic of its own. The facts and
 * figures supply flashcards, posters and the explanation after an evaluation. The challenge gives
 * the advanced cards and the comparison poster, and the simulation gives the virtual patient's
 * replies, exam results and grading terms. An edit here therefore shows up in several features at
 * once.
 */
import type { Topic } from "./topic";

/**
 * Several values work as keys or by position. The id forms the case token "case-anafilaxia", so
 * changing it cuts off saved cases, and the name must equal the diagnosis that the fallback
 * evaluation receives. The first challenge option has to stay the right answer. The first exam is
 * sent with its result, and the first two count as key exams in the score. The entry in
 * diagnosisNames is a stem, tested before the differentials, so a diagnosis naming both
 * anaphylaxis and urticaria counts as right.
 */
export const anaphylaxis: Topic = {
  id: "anafilaxia",
  name: "Anafilaxia",
  specialty: "Urgencias",
  stems: "anafila adrenalina epinefrina urticaria",
  facts: {
    definition:
      "Es una reacción de hipersensibilidad sistémica, de inicio rápido y potencialmente mortal, casi siempre a alimentos, fármacos o picaduras.",
    presentation: "En minutos aparecen urticaria y angioedema, junto con broncoespasmo, vómito o hipotensión.",
    diagnosis: "El diagnóstico es clínico y no espera a ningún estudio. La triptasa sérica puede confirmarlo después.",
    treatment:
      "El tratamiento es adrenalina intramuscular en el muslo, 0.01 mg/kg hasta 0.5 mg, con el paciente acostado, oxígeno y líquidos.",
    warning:
      "El estridor y la voz ronca anuncian el cierre de la vía aérea. Los síntomas pueden volver horas después, en una reacción bifásica.",
  },
  figures: [
    ["0.5 mg", "Adrenalina intramuscular en el adulto"],
    ["5 min", "Espera antes de repetir la dosis"],
    ["20 mL/kg", "Carga de cristaloide si hay hipotensión"],
    ["10 a 20 %", "Cursa sin lesiones en la piel"],
  ],
  challenge: {
    case: "Hombre de 42 años que, diez minutos después de recibir ceftriaxona, presenta ronchas generalizadas, sibilancias y TA de 80/50 mmHg.",
    question: "¿Qué administras primero?",
    options: [
      [
        "Adrenalina 0.5 mg intramuscular",
        "Revierte la vasodilatación, el edema y el broncoespasmo. Retrasarla aumenta la mortalidad.",
      ],
      ["Hidrocortisona intravenosa", "Tarda horas en actuar y no corrige el choque."],
      ["Difenhidramina intravenosa", "Solo alivia la comezón y las ronchas."],
      [
        "Adrenalina 1 mg en bolo intravenoso",
        "Es la dosis del paro cardiaco; con pulso puede causar arritmias e isquemia.",
      ],
    ],
  },
  simulation: {
    patient: {
      name: "Julián Arreola",
      age: 34,
      sex: "Masculino",
      occupation: "Fotógrafo",
      background: "Rinitis alérgica",
      chiefComplaint: "Ronchas y falta de aire después de comer",
    },
    personality: "Asustado; habla deprisa",
    replies: {
      onset: "Hace como veinte minutos, apenas terminé un coctel de camarón.",
      symptom: "Siento que se me cierra la garganta y me pica todo el cuerpo. Va muy rápido.",
      associated: "Se me hincharon los labios, me silba el pecho y me mareo al pararme. También vomité.",
      history: "Tengo rinitis. Una vez me dio comezón en la boca con unos mariscos, pero se me quitó sola.",
      medication:
        "No tomo nada a diario y, que yo sepa, no soy alérgico a medicinas. En el camino me dieron una loratadina.",
      habits: "No fumo. Hoy solo tomé agua mineral.",
    },
    exams: [
      ["Signos vitales", "exploración", "TA **82/48 mmHg**, FC 126 lpm, FR 28 rpm, saturación 91 %."],
      [
        "Exploración física",
        "exploración",
        "**Urticaria generalizada**, edema de labios y úvula, y sibilancias difusas.",
      ],
      ["Triptasa sérica", "laboratorio", "**38 ng/mL** (normal: menos de 11.4)."],
      ["Electrocardiograma", "gabinete", "Taquicardia sinusal, sin datos de isquemia."],
    ],
    diagnosisNames: ["anafila"],
    differentials: ["Angioedema", "Urticaria aguda", "Crisis asmática"],
    keyFindings: ["Inicio minutos después de comer mariscos", "Urticaria con broncoespasmo", "Hipotensión"],
  },
};
