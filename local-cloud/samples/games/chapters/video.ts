/*
 * Describes two video chapters, one with a clip and one without.
 */
import type { SampleChapter } from "../gameRecords";

/**
 * The clip makes `chapterRecords` add a `videoObject` and a `videoID`.
 */
export const briefVideo = { type: "GameVideo", title: "En la sala", video: "brief" } satisfies SampleChapter;

/**
 * Without `video`, the lesson is stored with no `videoID`.
 */
export const missingVideo = { type: "GameVideo", title: "Entrevista al alta" } satisfies SampleChapter;
