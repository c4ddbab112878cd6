import { mentions } from "../../text";
import { anaphylaxis } from "./anaphylaxis";
import { appendicitis } from "./appendicitis";
import { asthma } from "./asthma";
import { ectopicPregnancy } from "./ectopicPregnancy";
import { infarction } from "./infarction";
import { ketoacidosis } from "./ketoacidosis";
import { kidneyInjury } from "./kidneyInjury";
import { pancreatitis } from "./pancreatitis";
import { pneumonia } from "./pneumonia";
import { stroke } from "./stroke";
import type { Topic } from "./topic";

/** One for each specialty of the virtual patient. */
export const TOPICS = [
  appendicitis,
  ketoacidosis,
  asthma,
  ectopicPregnancy,
  anaphylaxis,
  infarction,
  pneumonia,
  pancreatitis,
  stroke,
  kidneyInjury,
];

const FACT_HEADINGS = [
  ["definition", "Qué es"],
  ["presentation", "Cuadro clínico"],
  ["diagnosis", "Diagnóstico"],
  ["treatment", "Tratamiento"],
  ["warning", "Datos de alarma"],
] as const;

/** The topic that the text names first. */
export function topicIn(text: string): Topic | undefined {
  for (const word of text.split(/\s+/)) {
    const topic = TOPICS.find(({ stems }) => mentions(word, stems));
    if (topic) return topic;
  }
  return undefined;
}

/** Any topic, always the same one for the same number. */
export function topicAt(number: number, among = TOPICS): Topic {
  return among[Math.abs(number) % among.length] ?? appendicitis;
}

/** The topic's name as it stands inside a sentence. */
export const inSentence = ({ name }: Topic) => name.toLowerCase();

/** The topic as a page of study notes. */
export function studyNotes(topic: Topic): [heading: string, text: string][] {
  return FACT_HEADINGS.map(([fact, heading]) => [heading, topic.facts[fact]]);
}
