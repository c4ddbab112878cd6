import type { Topic } from "./topics/topic";
import { topicAt, topicIn } from "./topics/topics";

/** The sentences of the user's sources, without the lines that name each source and without headings. */
export function sentencesOf(sources: string): string[] {
  return sources
    .replace(/^--- .* ---$/gm, "")
    .split(/(?<=[.?!])\s+|\n+/)
    .map((sentence) => sentence.trim())
    .filter((sentence) => sentence.split(" ").length >= 6);
}

export function topicOfSources(sources: string): Topic {
  return topicIn(sources) ?? topicAt(sources.length);
}
