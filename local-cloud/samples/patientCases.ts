/*
 * Builds the saved sessions with virtual patients for the sample notebook. A sample names a topic,
 * a difficulty and the step reached; the case, the patient's replies and the evaluation are then
 * made by the functions under `ai/patient`. Nothing is stored here: the caller saves the returned
 * list.
 */
import { caseOn } from "../ai/patient/cases";
import { evaluate } from "../ai/patient/evaluation";
import { patientReply } from "../ai/patient/interview";
import { appendicitis } from "../ai/topics/appendicitis";
import { asthma } from "../ai/topics/asthma";
import { ketoacidosis } from "../ai/topics/ketoacidosis";
import { pancreatitis } from "../ai/topics/pancreatitis";
import { pneumonia } from "../ai/topics/pneumonia";
import { stroke } from "../ai/topics/stroke";
import type { Topic } from "../ai/topics/topic";

const HOUR_MS = 3_600_000;
/**
 * Asked when a sample leaves `questions` out. The asthma sample passes an empty list, which the
 * default doesn't replace, so its chat has no turns.
 */
const QUESTIONS = ["¿Desde cuándo se siente así?", "¿Toma algún medicamento?"];

/**
 * `diagnosis` decides whether there is feedback: without one, `feedback` is null.
 */
type Sample = { topic: Topic; difficulty: string; step: string; questions?: string[]; diagnosis?: string };

/** One of each status, then one in each score band. */
const SAMPLES: Sample[] = [
  { topic: appendicitis, difficulty: "medium", step: "chat" },
  { topic: stroke, difficulty: "hard", step: "diagnosis" },
  { topic: asthma, difficulty: "easy", step: "chat", questions: [] },
  { topic: pneumonia, difficulty: "easy", step: "feedback", diagnosis: pneumonia.name },
  { topic: pancreatitis, difficulty: "medium", step: "feedback", diagnosis: pancreatitis.simulation.differentials[0] },
  { topic: ketoacidosis, difficulty: "hard", step: "feedback", diagnosis: "Migraña" },
];

/** The newest was last changed at `latest`. */
export function savedPatientCases(latest: number) {
  return SAMPLES.map(({ topic, difficulty, step, questions = QUESTIONS, diagnosis }, index) => {
    // Sessions are three hours apart: index 0 falls on `latest`, and index 5 is 15 hours earlier.
    const time = latest - 3 * index * HOUR_MS;
    const rawCaseData = caseOn(topic, difficulty, `case_${topic.id}`, time);
    const { name, age, sex, chiefComplaint } = rawCaseData.patient;
    const described = { patientName: name, patientAge: age, patientSex: sex, chiefComplaint };
    // A question becomes two turns, so the two default questions give four messages, with ids from
    // `pmsg_${time}` to `pmsg_${time + 3}`.
    const turns = questions.flatMap((question) => [
      { role: "user", content: question },
      { role: "assistant", content: patientReply(topic, question) },
    ]);
    // In `currentCase` the later spreads win: the config over the raw case, and the patient's
    // details over both. The raw case is also kept whole under its own key.
    return {
      sessionId: `patient_${topic.id}`,
      createdAt: time,
      updatedAt: time,
      step,
      currentCase: { ...rawCaseData, ...rawCaseData.config, ...described, rawCaseData },
      chatHistory: turns.map((turn, at) => ({ ...turn, id: `pmsg_${time + at}`, timestamp: time + at })),
      diagnosis,
      feedback: diagnosis ? evaluate(topic, diagnosis, questions, []) : null,
    };
  });
}
