/*
 * Builds the podcasts, infographics and flashcard sets of the sample notebook. The functions
 * return plain descriptions for the caller to save; audio and images go into the cloud's objects,
 * under the folder the caller passes. The infographics and flashcards are both made from the text
 * of `notesOn`.
 */
import { audioOf, PODCAST } from "../ai/speech";
import { makeFlashcards } from "../ai/studio/flashcards";
import { drawInfographic } from "../ai/studio/infographic";
import { appendicitis } from "../ai/topics/appendicitis";
import { asthma } from "../ai/topics/asthma";
import { ketoacidosis } from "../ai/topics/ketoacidosis";
import type { Topic } from "../ai/topics/topic";
import { studyNotes } from "../ai/topics/topics";
import type { Cloud } from "../cloud";
import { daysAgo } from "./builders/time";

// The study material of the full sample notebook, from a few hours to two weeks old.

export const notesOn = (topic: Topic) => [topic.name, ...studyNotes(topic).map((note) => note.join("\n"))].join("\n\n");

/**
 * Turns an age in days into milliseconds since the epoch; 0.2 days is 4.8 hours before `now`.
 */
const madeAt = (now: Date, days: number) => Date.parse(daysAgo(now, days));

export function samplePodcasts(cloud: Cloud, folder: string, now: Date) {
  // The second podcast uses only the last recording, so it has a single segment, with index 0.
  const podcasts = [
    { id: "podcast_sample", title: appendicitis.name, recordings: PODCAST, days: 1 },
    { id: "podcast_summary", title: "Tres ideas sobre la apendicitis", recordings: PODCAST.slice(-1), days: 3 },
  ];
  return podcasts.map(({ id, title, recordings, days }) => {
    const segments = recordings.map((recording, index) => {
      // The podcast's id appears twice in the file name, as in
      // `podcast_sample_podcast_sample_0.mp3`, but once in the segment's id.
      const audioS3Key = `${folder}/podcasts/${id}_${id}_${index}.mp3`;
      // The object is stored under `public/`, while the segment keeps the key without that prefix.
      // Whoever reads the audio has to add it. The content is given as a function that makes it,
      // not as bytes.
      cloud.objects.put(`public/${audioS3Key}`, () => audioOf(recording), { contentType: "audio/mpeg" });
      return { id: `${id}_${index}`, speaker: recording.speaker, text: recording.text, audioS3Key };
    });
    const script = recordings.map(({ speaker, text }) => `${speaker}: ${text}`).join("\n\n");
    return {
      id,
      title,
      script,
      transcript: script,
      duration: "short",
      hasAudio: true,
      segments,
      createdAt: madeAt(now, days),
    };
  });
}

/**
 * The fields besides `id`, `topic` and `days` are passed on to the drawing as they are.
 */
const POSTERS = [
  {
    id: "infographic_sample",
    topic: appendicitis,
    days: 1,
    template: "sections",
    colorScheme: "teal",
    aspectRatio: "1:1",
  },
  { id: "infographic_asthma", topic: asthma, days: 14, template: "stats", colorScheme: "orange", aspectRatio: "3:4" },
] as const;

/** Drawing is slow, and every reset would ask for the same pictures. */
const drawn = new Map<string, Promise<Buffer>>();

export function sampleInfographics(cloud: Cloud, folder: string, now: Date) {
  return POSTERS.map(({ id, topic, days, ...look }) => {
    const imageS3Key = `${folder}/images/${id}.png`;
    const draw = () => {
      // The map keeps the promise rather than the finished picture, so a second request made while
      // the first is still drawing waits for the same result. The id is the only key, so two
      // posters must not share one.
      const picture = drawn.get(id) ?? drawInfographic({ ...look, noteContent: notesOn(topic) }).then(({ png }) => png);
      drawn.set(id, picture);
      return picture;
    };
    cloud.objects.put(`public/${imageS3Key}`, draw, { contentType: "image/png" });
    const description = topic.facts.definition;
    return { id, title: topic.name, description, imageS3Key, mimeType: "image/png", createdAt: madeAt(now, days) };
  });
}

export function sampleFlashcardSets(now: Date) {
  const sets = [
    { id: "flashcards_sample", topic: appendicitis, days: 0.2, count: 5, difficulty: "intermediate" },
    { id: "flashcards_asthma", topic: asthma, days: 3, count: 10, difficulty: "basic" },
    { id: "flashcards_ketoacidosis", topic: ketoacidosis, days: 14, count: 15, difficulty: "advanced" },
  ] as const;
  // `asked` holds the count and the difficulty. It goes both to the maker and into the returned
  // set, so the set states what was requested.
  return sets.map(({ id, topic, days, ...asked }) => {
    const flashcards = makeFlashcards({ ...asked, noteContent: notesOn(topic) });
    return { id, flashcards, ...asked, createdAt: madeAt(now, days) };
  });
}
