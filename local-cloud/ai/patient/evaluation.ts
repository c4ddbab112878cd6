/*
 * Grades a finished interview: the diagnosis, the questions put to the patient and the exams
 * requested. The diagnosis gives a base score, and a checklist of critical subjects and key exams
 * adds points. The same checklist then supplies both the strengths and the improvements, so points
 * and wording cannot disagree.
 */
import { mentions, plainWords } from "../../text";
import type { Topic } from "../topics/topic";
import { inSentence } from "../topics/topics";
import { examsOf } from "./cases";
import { SUBJECTS, subjectsIn } from "./interview";

/** The diagnosis alone decides the band; the interview and the exams add up to 18 points within it. */
const VERDICTS = {
  right: { score: 82, opening: "Llegaste al diagnóstico correcto." },
  differential: { score: 55, opening: "Tu hipótesis es un diferencial razonable, pero no explica todo el cuadro." },
  wrong: { score: 20, opening: "Tu hipótesis no corresponde con los datos del caso." },
};
/**
 * Four critical subjects and two exams make six steps, hence 6 × 3 = 18. The bands stay apart: 20
 * to 38, 55 to 73 and 82 to 100.
 */
const POINTS_PER_STEP = 3;

function verdictOn({ simulation }: Topic, diagnosis: string): keyof typeof VERDICTS {
  // Words under three letters are skipped; all the others must be mentioned, so "Crisis asmática"
  // needs both of its words.
  const isNamed = (name: string) => plainWords(name).every((word) => word.length < 3 || mentions(diagnosis, word));
  if (simulation.diagnosisNames.some(isNamed)) return "right";
  // Reached only when no right name matched. Dropping " aguda" lets "urticaria" count for
  // "Urticaria aguda".
  return simulation.differentials.some((name) => isNamed(name.replace(/ aguda$/, ""))) ? "differential" : "wrong";
}

export function evaluate(topic: Topic, diagnosis: string, questions: string[], examsRequested: string[]) {
  const verdict = verdictOn(topic, diagnosis);
  // Holds the very objects of SUBJECTS, which the identity check in includes below relies on.
  const asked = questions.flatMap(subjectsIn);
  const steps = [
    ...SUBJECTS.filter(({ isCritical }) => isCritical).map((subject) => ({
      isDone: asked.includes(subject),
      done: `Preguntaste por ${subject.label.toLowerCase()}.`,
      missed: `Faltó preguntar por ${subject.label.toLowerCase()}.`,
    })),
    ...examsOf(topic)
      .slice(0, 2)
      .map(({ id, name }) => ({
        isDone: examsRequested.includes(id) || examsRequested.includes(name),
        done: `Revisaste un estudio clave: ${name}.`,
        missed: `Faltó un estudio clave: ${name}.`,
      })),
  ];
  const done = steps.filter(({ isDone }) => isDone);
  const findings = topic.simulation.keyFindings.map((finding) => `- ${finding}`).join("\n");
  return {
    score: VERDICTS[verdict].score + done.length * POINTS_PER_STEP,
    correctDiagnosis: topic.name,
    feedback: `${VERDICTS[verdict].opening} Estos datos apuntan a **${inSentence(topic)}**:\n\n${findings}`,
    explanation: `${topic.facts.diagnosis} ${topic.facts.treatment}`,
    strengths: [
      ...(verdict === "right" ? ["Reconociste el diagnóstico principal."] : []),
      ...done.map((step) => step.done),
    ],
    improvements: [
      ...steps.filter(({ isDone }) => !isDone).map((step) => step.missed),
      `Ten presente: ${topic.facts.warning}`,
    ],
  };
}
