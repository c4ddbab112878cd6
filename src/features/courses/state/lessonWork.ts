import { z } from "zod";
import type { StoredEnrolmentFragment } from "@/backend/generated/types";
import { lessonAt } from "./course";
import {
  alignProgress,
  currentLessonIn,
  entriesToStore,
  entryOf,
  namedLesson,
  placeToContinue,
  withLessonPlayed,
} from "./progress";

const items = <Item extends z.ZodType>(item: Item) => z.object({ items: z.array(item) });
const withId = z.object({ id: z.string() });

/** As much of a course as its entries go by. Parsing one drops the rest. */
export const outlineSchema = z.object({
  id: z.string(),
  courseType: z.string().nullable(),
  lessons: items(withId),
  modules: items(withId.extend({ quiz: z.null().catch(null), lessons: items(withId) })),
});

const lessonPlayed = z.object({
  lessonId: z.string(),
  /** The stored position stays where this is absent. */
  seconds: z.number().optional(),
  finished: z.boolean(),
  /** The lesson's positions that this device has read or sent. */
  seen: z.array(z.string()),
});

export type LessonPlayed = z.infer<typeof lessonPlayed>;

/** Lessons that were played and are not stored yet. */
export const lessonWorkSchema = z.object({
  email: z.string(),
  /** Undefined when they were played before the enrolment could be read. */
  enrolmentId: z.string().optional(),
  /** The course as it was then: the stored entries may name lessons by their place alone. */
  course: outlineSchema,
  /** In the order in which they were played last. */
  lessons: z.array(lessonPlayed),
  /** The lesson that was the current one before them. */
  cameFrom: z.string().optional(),
});

export type LessonWork = z.infer<typeof lessonWorkSchema>;

function playedAgain(earlier: LessonPlayed | undefined, later: LessonPlayed): LessonPlayed {
  if (!earlier) return later;
  const seconds = later.seconds ?? earlier.seconds;
  const seen = [...earlier.seen, String(earlier.seconds), ...later.seen];
  return { ...later, ...(seconds !== undefined && { seconds }), finished: earlier.finished || later.finished, seen };
}

export function combineLessonWork(earlier: LessonWork, later: LessonWork): LessonWork {
  const again = later.lessons.map((lesson) =>
    playedAgain(
      earlier.lessons.find(({ lessonId }) => lessonId === lesson.lessonId),
      lesson,
    ),
  );
  const others = earlier.lessons.filter(({ lessonId }) => !again.some((lesson) => lesson.lessonId === lessonId));
  return { ...later, lessons: [...others, ...again], cameFrom: earlier.cameFrom };
}

/**
 * An enrolment with the lessons played. What is finished stays finished. Of work that has waited, a position counts only
 * where no other device has moved on since.
 */
export function withLessonWork(
  stored: StoredEnrolmentFragment,
  { course, lessons, cameFrom }: LessonWork,
  late: boolean,
): StoredEnrolmentFragment | null {
  const before = alignProgress(course, stored);
  let progress = before;
  for (const { lessonId, seconds, finished, seen } of lessons) {
    const position = entryOf(before, lessonId)?.current_minute ?? "0";
    const overtaken = seconds === undefined || (late && !seen.includes(position));
    progress = withLessonPlayed(progress, lessonId, overtaken ? position : String(seconds), finished);
  }

  const current = lessonAt(course, placeToContinue(course, stored))?.id;
  const known = [cameFrom, ...lessons.map(({ lessonId }) => lessonId)];
  const hasMovedOn = late && !known.includes(current);
  const last = lessons.at(-1)?.lessonId;
  if ((hasMovedOn || last === current) && JSON.stringify(progress) === JSON.stringify(before)) return null;
  const entries = entriesToStore(progress, stored);
  return {
    ...stored,
    ...entries,
    // Another device may have gone on to a lesson that this copy of the course lacks.
    ...currentLessonIn(entries, hasMovedOn ? (namedLesson(course, stored) ?? current) : last),
    ...(!hasMovedOn && { current_minute: entryOf(progress, last)?.current_minute ?? "0" }),
  };
}
