import type { fetchCourse } from "@/backend/courses/courses";
import type { ItemOf } from "@/backend/graphql/typedDocument";
import { present } from "@/lib/lists";

export type Course = NonNullable<Awaited<ReturnType<typeof fetchCourse>>>;
export type Lesson = ItemOf<Course["lessons"]>;
export type Module = ItemOf<Course["modules"]>;

/** Places in the course's lists, from 0. A course without modules has only module 0. */
export type Place = { moduleIndex: number; lessonIndex: number };

/** As much of a course as says where its lessons are. */
export type Outline<Item = { id: string }> = {
  courseType: string | null;
  lessons: { items: readonly Item[] };
  modules: { items: readonly { id: string; quiz: object | null; lessons: { items: readonly Item[] } }[] };
};

export const isModular = (course: Pick<Outline, "courseType">) => course.courseType === "modular";

/** The lessons of each module, or the course's one list. */
function lessonLists<Item>(course: Outline<Item>): (readonly Item[])[] {
  return isModular(course) ? course.modules.items.map(({ lessons }) => lessons.items) : [course.lessons.items];
}

/** A whole number within a list of that length. Anything but a whole number from 0 counts as 0. */
function toSafeIndex(value: unknown, length: number): number {
  const index = Number(value);
  return Number.isInteger(index) && index > 0 ? Math.max(0, Math.min(index, length - 1)) : 0;
}

/** The nearest place that has a lesson, in a course that has any. The indexes come from records and links. */
export function safePlace(course: Outline, lessonIndex: unknown, moduleIndex: unknown): Place {
  const lists = lessonLists(course);
  const asked = toSafeIndex(moduleIndex, lists.length);
  const filled = lists.flatMap((lessons, index) => (lessons.length > 0 ? [index] : []));
  const safeModule = filled.find((index) => index >= asked) ?? filled.at(-1) ?? 0;
  const length = safeModule === asked ? (lists[asked]?.length ?? 0) : 0;
  return { moduleIndex: safeModule, lessonIndex: toSafeIndex(lessonIndex, length) };
}

export function lessonAt<Item>(course: Outline<Item>, { moduleIndex, lessonIndex }: Place): Item | undefined {
  return lessonLists(course)[moduleIndex]?.[lessonIndex];
}

/** Where a lesson stands in such lists of ids, or null when none holds it. */
export function findPlace(lists: readonly (readonly string[])[], lessonId: string): Place | null {
  const moduleIndex = lists.findIndex((ids) => ids.includes(lessonId));
  return moduleIndex < 0 ? null : { moduleIndex, lessonIndex: lists[moduleIndex]?.indexOf(lessonId) ?? 0 };
}

/** Null for a lesson that the course has not, or no longer. */
export function placeOf(course: Outline, lessonId: string): Place | null {
  return findPlace(
    lessonLists(course).map((lessons) => lessons.map(({ id }) => id)),
    lessonId,
  );
}

/** Null on the course's last lesson. A module that has no lessons yet is passed over. */
export function nextPlace(course: Outline, { moduleIndex, lessonIndex }: Place): Place | null {
  const following = { moduleIndex, lessonIndex: lessonIndex + 1 };
  if (lessonAt(course, following)) return following;
  const nextModule = lessonLists(course).findIndex((lessons, index) => index > moduleIndex && lessons.length > 0);
  return nextModule < 0 ? null : { moduleIndex: nextModule, lessonIndex: 0 };
}

/** Everyone who teaches a lesson, once, in order of first appearance. */
export function getTeachersFromCourse(course: Course) {
  const links = lessonLists<Lesson>(course).flatMap((lessons) => lessons.flatMap(({ teachers }) => teachers.items));
  return [...new Map(present(links.map((link) => link.teacher)).map((teacher) => [teacher.id, teacher])).values()];
}
