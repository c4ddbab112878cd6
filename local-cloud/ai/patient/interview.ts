/*
 * Answers a student's question in the patient's words by looking for word stems. A table ties each
 * subject to its stems, and the topic supplies one reply per subject. The same matching tells the
 * evaluation which critical subjects were covered, so a change to the stems alters both the
 * replies and the score.
 */
import { mentions } from "../../text";
import type { Subject, Topic } from "../topics/topic";

const MOST_SUBJECTS_PER_REPLY = 2;

/** What a question can be about. The more particular subjects come first. */
export const SUBJECTS: { subject: Subject; label: string; stems: string; isCritical: boolean }[] = [
  {
    subject: "onset",
    label: "Inicio y evolución",
    stems: "cuando desde inici empez comenz tiempo regla menstru",
    isCritical: true,
  },
  {
    subject: "medication",
    label: "Medicamentos y alergias",
    stems: "medic farmac pastilla tratamiento alergi insulina inhalador anticoncep",
    isCritical: true,
  },
  {
    subject: "history",
    label: "Antecedentes",
    stems: "antecedente enfermedad padec operad cirugia famili antes previ",
    isCritical: true,
  },
  {
    subject: "habits",
    label: "Hábitos",
    stems: "fuma tabaco alcohol bebe droga habito ejercicio mascota pareja",
    isCritical: false,
  },
  {
    subject: "associated",
    label: "Síntomas acompañantes",
    stems: "sintoma fiebre nausea vomit diarrea tos orin sangr mareo aire ademas",
    isCritical: true,
  },
  {
    subject: "symptom",
    label: "Características de la molestia",
    stems: "dolor duele donde intens irradi siente molestia empeora",
    isCritical: false,
  },
];

/**
 * Returns every match in table order, without the limit that replies have, so one question can
 * cover several subjects in the evaluation.
 */
export const subjectsIn = (question: string) => SUBJECTS.filter(({ stems }) => mentions(question, stems));

export function patientReply({ simulation: { patient, replies } }: Topic, question: string): string {
  if (mentions(question, "cuenteme cuentame detalle")) {
    return `Le cuento todo con calma.

- **Cómo empezó:** ${replies.onset}
- **Lo que siento:** ${replies.symptom}
- **Además:** ${replies.associated}

${replies.history}`;
  }
  // Table order decides what is dropped: a question on "desde", "fiebre" and "dolor" matches three
  // subjects and gets the replies on onset and associated symptoms.
  const asked = subjectsIn(question).slice(0, MOST_SUBJECTS_PER_REPLY);
  if (asked.length > 0) return asked.map(({ subject }) => replies[subject]).join(" ");
  // Tried after the subjects, so a greeting that also asks what hurts gets the medical answer.
  if (mentions(question, "hola buen nombre llama edad motivo trae pasa")) {
    return `Hola. Soy ${patient.name} y tengo ${patient.age} años. Vengo por esto: ${patient.chiefComplaint.toLowerCase()}.`;
  }
  return "No sabría decirle. Si quiere, le digo desde cuándo estoy así, qué siento o qué medicinas tomo.";
}
