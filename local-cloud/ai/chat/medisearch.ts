/*
 * Answers a chat question from prepared texts, chosen by the words in it. chatAnswer first settles
 * the topic, then tries the special requests in a fixed order, and otherwise writes about the
 * topic; medisearch streams the resulting text after a pause, with the extras as its record.
 */
import { z } from "zod";
import type { Cloud } from "../../cloud";
import { outsideLink } from "../../site/links";
import { mentions } from "../../text";
import { aiPath, textStream, userTurns } from "../protocol";
import { kidneyInjury } from "../topics/kidneyInjury";
import type { Topic } from "../topics/topic";
import { inSentence, topicAt, topicIn } from "../topics/topics";
import {
  EVERY_ELEMENT,
  GREETING,
  keyFigures,
  OFF_SCRIPT,
  overviewOf,
  quoteSources,
  READING_LIST,
  workedCase,
} from "./answers";
import { longBibliography, referencesOn } from "./references";
import { oddVideos, videosOn } from "./videos";

const THINKING_MS = 700;
const LONG_THINKING_MS = 6500;

const question = z.object({
  prompt: z.string().min(1),
  history: userTurns,
  context: z.string().default(""),
});

export function extrasOn(cloud: Cloud, topic: Topic) {
  return {
    references: referencesOn(cloud, topic),
    followups: [`Dame un caso clínico de ${inSentence(topic)}`, `¿Qué cifras debo recordar de ${inSentence(topic)}?`],
    videos: videosOn(cloud, topic),
  };
}

/** The text of an answer, and the record that follows it. */
function chatAnswer(cloud: Cloud, { prompt, history, context }: z.infer<typeof question>) {
  const asks = (stems: string) => mentions(prompt, stems);
  // The first text that names a topic wins: the prompt, then the sources, then the history from
  // its latest turn back. A follow-up that names no illness so stays on the subject.
  const known = [prompt, context, ...history.toReversed()].map(topicIn).find(Boolean);
  // The extras need a topic even when none is known, so the length of the prompt picks one. The
  // text then comes from OFF_SCRIPT.
  const topic = known ?? topicAt(prompt.length);
  const extras = extrasOn(cloud, topic);
  if (asks("videos")) extras.videos.push(...oddVideos(cloud));

  if (asks("markdown")) {
    const text = EVERY_ELEMENT.replace("LINK", outsideLink(cloud, "Guía de lesión renal aguda"));
    return { text, extras: extrasOn(cloud, kidneyInjury) };
  }
  if (asks("bibliografia")) return { text: READING_LIST, extras: { ...extras, references: longBibliography(cloud) } };
  // A greeting that also names an illness, such as "Hola, ¿qué es la apendicitis?", goes on to the
  // full answer.
  if (asks("hola gracias") && !topicIn(prompt))
    return { text: GREETING, extras: { references: [], followups: [], videos: [] } };

  // With both words in the prompt, the case wins over the figures.
  const write = asks("caso") ? workedCase : asks("cifras") ? keyFigures : overviewOf;
  return { text: (known ? write(known) : OFF_SCRIPT) + quoteSources(context), extras };
}

export const medisearch = aiPath(question, (request, { cloud }) => {
  const { text, extras } = chatAnswer(cloud, request);
  const thinkingMs = mentions(request.prompt, "despacio") ? LONG_THINKING_MS : THINKING_MS;
  return textStream(text, { thinkingMs, record: extras });
});
