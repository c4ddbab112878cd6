/*
 * Builds a set of study cards from the user's notes. The notes choose a topic, whose prepared
 * facts give the first cards; gap sentences from the notes, key figures and other topics fill the
 * set up to the requested count. Card making is separate from the request path, which adds the
 * pause, the empty variant and the set's id.
 */
import { randomUUID } from "node:crypto";
import { z } from "zod";
import { sleep } from "../../../src/lib/time";
import { aiPath } from "../protocol";
import { sentencesOf, topicOfSources } from "../sources";
import type { Topic } from "../topics/topic";
import { studyNotes, TOPICS } from "../topics/topics";

const WORKING_MS = 2000;

const request = z.object({
  noteContent: z.string().min(1),
  count: z.int().min(1).max(30).default(10),
  difficulty: z.enum(["basic", "intermediate", "advanced"]).default("intermediate"),
});

type Card = { front: string; back: string };

const CARDS: Record<z.infer<typeof request>["difficulty"], (topic: Topic) => Card[]> = {
  basic: ({ name, facts }) => [
    { front: `${name}: ¿qué es?`, back: facts.definition },
    { front: `${name}: ¿cómo se presenta?`, back: facts.presentation },
  ],
  intermediate: ({ name, facts }) => [
    { front: `${name}: ¿cómo se llega al diagnóstico?`, back: facts.diagnosis },
    { front: `${name}: ¿cuál es el tratamiento?`, back: facts.treatment },
  ],
  // The first option is the right answer; joined with its reason, it makes the back of the card.
  advanced: ({ name, facts, challenge }) => [
    { front: `${challenge.case} ${challenge.question}`, back: challenge.options[0].join(". ") },
    { front: `${name}: ¿qué datos deben alarmarte?`, back: facts.warning },
  ],
};

/** A sentence of the sources with its longest word left out. */
function gapCard(sentence: string): Card[] {
  // Takes the longest word of five letters or more, the earlier one on a tie. "La triptasa sérica
  // puede confirmarlo después." loses "confirmarlo". A sentence without such a word gives no card.
  const [word] = (sentence.match(/\p{L}{5,}/gu) ?? []).sort((a, b) => b.length - a.length);
  return word ? [{ front: `Completa: ${sentence.replace(word, "_____")}`, back: word }] : [];
}

/** Cards on the sources' topic, then on their own sentences, then on other topics. The last one is a long review. */
export function makeFlashcards({ noteContent, count, difficulty }: z.infer<typeof request>) {
  const topic = topicOfSources(noteContent);
  const review = {
    front: `${topic.name}: repasa el tema completo, de la definición a los datos de alarma.`,
    back: studyNotes(topic)
      .map((note) => note.join(": "))
      .join("\n\n"),
  };
  // The order is the priority, since the cut below drops from the end. The Set keeps a repeated
  // sentence from giving the same card twice.
  const cards = [
    ...CARDS[difficulty](topic),
    ...[...new Set(sentencesOf(noteContent))].flatMap(gapCard),
    ...topic.figures.map(([value, meaning]) => ({ front: `${topic.name}. ${meaning}:`, back: value })),
    ...TOPICS.filter((other) => other !== topic).flatMap(CARDS[difficulty]),
  ];
  // One place is kept for the review: a count of 10 takes nine cards and adds it, and a count of 1
  // gives the review alone. Ids are set after the cut, so they run without gaps.
  return [...cards.slice(0, count - 1), review].map((card, index) => ({ id: `card_${index + 1}`, ...card }));
}

export const flashcards = aiPath(request, async (asked, { variant }) => {
  await sleep(WORKING_MS);
  const cards = variant === "empty" ? [] : makeFlashcards(asked);
  const setId = `flashcards_${randomUUID()}`;
  return Response.json({ setId, flashcards: cards, count: cards.length, difficulty: asked.difficulty });
});
