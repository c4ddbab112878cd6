import type { Topic } from "../topics/topic";
import { TOPICS } from "../topics/topics";
import { SUBJECTS } from "./interview";

export const examsOf = ({ simulation }: Topic) =>
  simulation.exams.map(([name, category, result], index) => ({ id: `exam_${index}`, name, category, result }));

/** The token only names the script, so a saved case goes on after a restart. */
const tokenOf = (topic: Topic) => `case-${topic.id}`;

export const topicOfToken = (token: unknown) => TOPICS.find((topic) => tokenOf(topic) === token);

export function caseOn(topic: Topic, difficulty: string, id: string, generatedAt: number) {
  const { patient, personality, replies, differentials, keyFindings } = topic.simulation;
  const exams = examsOf(topic);
  return {
    id,
    caseToken: tokenOf(topic),
    generatedAt,
    config: { specialty: topic.specialty, difficulty },
    // A hard case keeps the history for the interview.
    patient: difficulty === "hard" ? { ...patient, background: undefined } : patient,
    persona: { personality },
    fullHistory: replies,
    // The service lists exams in three forms: with the result, without it, and by name alone.
    availableExams: exams.map(({ result, ...exam }, index) => {
      if (index === 0) return { ...exam, result };
      return index < exams.length - 1 ? exam : exam.name;
    }),
    evaluation: {
      correctDiagnosis: topic.name,
      acceptableDifferentials: differentials,
      keyFindings,
      criticalQuestions: SUBJECTS.filter(({ isCritical }) => isCritical).map(({ label }) => label),
      criticalExams: exams.slice(0, 2).map(({ name }) => name),
      redFlags: [topic.facts.warning],
    },
  };
}
