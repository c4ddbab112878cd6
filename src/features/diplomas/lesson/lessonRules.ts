/*
 * Rules that the lesson screens share: how a lesson is numbered and labelled, where it stands in
 * its class schedule, whether it is done or can still be done, and where its PDF is stored. Those
 * that depend on time take `now` from the caller, so one decision uses one instant throughout.
 * hasNothingLeft builds on scheduleOf, and buildCandidateKeys on the search through the places
 * where a key may be.
 */
import { quizCases } from "@/backend/catalog/quizCases";
import type { DiplomaLesson } from "@/backend/diplomas/programs";
import { parseNestedJson } from "@/lib/json";
import { recordOf } from "@/lib/looseValues";
import { safeWebAddress } from "@/lib/safeAddress";
import { instantOf } from "../calendar/classEvents";
import { isLessonType, lessonKind } from "../program/lessonKinds";
import type { DiplomaClass } from "../program/progressRecord";

/**
 * Percentage from which a lesson counts as done even without its finished flag.
 */
const DONE_FROM = 90;

export type ClassLesson = DiplomaClass["classLessons"]["items"][number];

/**
 * Undefined without a class, or when the class does not list the lesson. scheduleOf accepts that
 * as a lesson without dates.
 */
export const classLessonOf = (classes: DiplomaClass | null, lessonId: string): ClassLesson | undefined =>
  classes?.classLessons.items.find(({ lesson }) => lesson?.id === lessonId);

/**
 * Positions count from 0, so position 2 is lesson 3; a missing position gives 1.
 */
export const lessonNumber = ({ position }: Pick<DiplomaLesson, "position">) => (position ?? 0) + 1;

/**
 * Without a name for the type the bar is left out too, as in "LECCION 3".
 */
export function lessonLabel(lesson: Pick<DiplomaLesson, "position" | "type">): string {
  const { name } = lessonKind(lesson.type);
  return `LECCION ${lessonNumber(lesson)}${name ? ` | ${name}` : ""}`;
}

/** Names the lesson in the player's viewing events. */
export const lessonWebPath = (lessonId: string) => `/leccion/${lessonId}`;

/** Where a class lesson stands. Without dates it has neither begun nor ended. */
export function scheduleOf(dates: Pick<ClassLesson, "startDate" | "endDate"> | undefined, now: Date) {
  const start = instantOf(dates?.startDate);
  const end = instantOf(dates?.endDate);
  // Both limits are inclusive: at the very start the lesson is no longer upcoming, and at the very
  // end it is still open.
  return { start, end, upcoming: !start || start > now, open: !end || now <= end };
}

/**
 * Unfinished at 90 is done, at 89 it is not, and a null percentage counts as 0.
 */
export const isDone = ({ finished, percentage }: { finished: boolean | null; percentage: number | null }) =>
  finished === true || (percentage ?? 0) >= DONE_FROM;

/** A lesson, or what the program's outline says of it. */
type Task = Pick<DiplomaLesson, "type"> & Partial<Pick<DiplomaLesson, "video" | "quiz" | "liveSession">>;

/** True of an unfinished lesson that cannot be finished any more, or not as the editors have left it. */
export function hasNothingLeft(lesson: Task, dates: ClassLesson | undefined, now: Date): boolean {
  const { start, upcoming, open } = scheduleOf(dates, now);
  // Also narrows the type, so that the switch below covers each kind without a default.
  if (!isLessonType(lesson.type)) return true;
  switch (lesson.type) {
    // A session that has ended is lost. One to come is waited for if it has a start; one that is
    // on needs a usable address, unless the address was not read (undefined).
    case "live":
      return (
        !open || (upcoming ? !start : lesson.liveSession !== undefined && !safeWebAddress(lesson.liveSession?.url))
      );
    case "assignment":
      return !open;
    // Only null means that there is no video; undefined is the outline, which does not say.
    case "video":
    case "qia":
      return lesson.video === null;
    case "quiz":
      return lesson.quiz !== undefined && quizCases(lesson.quiz).length === 0;
    // These do not look at the schedule, so they can still be finished after the class dates.
    case "text":
    case "foro":
    case "download":
      return false;
  }
}

export const LONG_DATE = {
  weekday: "long",
  day: "numeric",
  month: "long",
  year: "numeric",
  hour: "2-digit",
  minute: "2-digit",
} as const;

type Material = Pick<DiplomaLesson, "id" | "s3_content" | "reference" | "infographic" | "settings">;

/**
 * The order is the precedence: an earlier name wins when several hold a key.
 */
const FILE_SETTINGS = ["pdf", "file", "download", "s3_content", "attachment", "document", "material"];

/** Editors have filed a lesson's PDF in many places. */
function extractExplicitKey({ s3_content, reference, infographic, settings: stored }: Material): string | undefined {
  // The settings may be JSON encoded more than once, and unreadable text yields no key.
  const settings = recordOf(parseNestedJson(stored));
  const files = [s3_content, reference, infographic, ...FILE_SETTINGS.map((name) => settings[name])];
  // Keys inside objects come before bare strings. With a url of "plain.pdf" and a material key of
  // "material.pdf", the latter is found first. Empty strings are passed over.
  const keys = [...files.map((file) => recordOf(file).key), settings.pdf, settings.file, settings.url];
  return keys.find((key): key is string => typeof key === "string" && key !== "");
}

/**
 * Gives a list of one: the key that the editors filed, or else the default path made from the
 * lesson's id.
 */
export const buildCandidateKeys = (lesson: Material) => [
  extractExplicitKey(lesson) ?? `lesson/${lesson.id}/content.pdf`,
];
