import type { StoredEnrolmentFragment } from "@/backend/generated/types";
import { highestBy } from "@/lib/lists";
import { findPlace, isModular, type Outline, type Place, placeOf, safePlace } from "./course";

const PASS_MARK = 80;
const FINISHED_SHARE = 80;
/** The stored grade of a module whose quiz has not been taken. */
export const NO_GRADE = "null";

/** `id` is the entry's place in its list, and `current_minute` holds seconds. */
export type LessonProgressEntry = { id: string; lessonId: string; current_minute: string; finished: boolean };

export type ModuleProgressEntry = {
  id: string;
  moduleId: string;
  grade: string;
  attempts: number;
  finished: boolean;
  lessons: LessonProgressEntry[];
};

/** A user's entries in the shape of the course. */
export type Progress =
  { lessons: LessonProgressEntry[]; modules?: undefined } | { modules: ModuleProgressEntry[]; lessons?: undefined };

type Stored<Entry> = { [Field in keyof Entry]?: Entry[Field] | null };
type StoredLesson = Stored<LessonProgressEntry>;
type StoredModule = Stored<Omit<ModuleProgressEntry, "lessons">> & { lessons?: readonly StoredLesson[] | null };

export type StoredProgress = { lessons?: readonly StoredLesson[] | null; modules?: readonly StoredModule[] | null };

type CurrentLesson = { current_lesson?: string | null; current_module?: string | null };

/** By id wherever an entry carries one. Those of the first enrolments carry none, and go by their place. */
function syncUserLessonsByIndex(
  lessons: Outline["lessons"]["items"],
  inPlace: StoredProgress["lessons"],
  all: readonly StoredLesson[],
): LessonProgressEntry[] {
  return lessons.map(({ id }, index) => {
    const entry = all.find(({ lessonId }) => lessonId === id) ?? (inPlace?.[index]?.lessonId ? null : inPlace?.[index]);
    const { current_minute, finished } = entry ?? {};
    return { id: String(index), lessonId: id, current_minute: current_minute || "0", finished: finished === true };
  });
}

function syncUserModulesByIndex(
  modules: Outline["modules"]["items"],
  stored: StoredProgress["modules"],
  all: readonly StoredLesson[],
): ModuleProgressEntry[] {
  return modules.map(({ id, lessons }, index) => {
    const entry =
      stored?.find(({ moduleId }) => moduleId === id) ?? (stored?.[index]?.moduleId ? null : stored?.[index]);
    return {
      id: String(index),
      moduleId: id,
      grade: entry?.grade || NO_GRADE,
      attempts: entry?.attempts ?? 0,
      finished: entry?.finished === true,
      lessons: syncUserLessonsByIndex(lessons.items, entry?.lessons, all),
    };
  });
}

/** Stored entries laid over the course as it is now. A lesson keeps its own when it has changed modules. */
export function alignProgress(course: Outline, { lessons, modules }: StoredProgress): Progress {
  const inModules = (modules ?? []).flatMap((module) => module.lessons ?? []);
  return isModular(course)
    ? { modules: syncUserModulesByIndex(course.modules.items, modules, inModules) }
    : { lessons: syncUserLessonsByIndex(course.lessons.items, lessons, lessons ?? []) };
}

/** The lesson that a record names as the current one, whether or not the course has it. */
export function namedLesson(
  course: Outline,
  { current_lesson, current_module, lessons, modules }: StoredProgress & CurrentLesson,
) {
  const listed = isModular(course) ? modules?.[Number(current_module)]?.lessons : lessons;
  return listed?.[Number(current_lesson)]?.lessonId;
}

/** Where the user goes on: the lesson that the record names, wherever the course has it now. */
export function placeToContinue(course: Outline, record: StoredProgress & CurrentLesson): Place {
  const lessonId = namedLesson(course, record);
  return (lessonId && placeOf(course, lessonId)) || safePlace(course, record.current_lesson, record.current_module);
}

const lessonsIn = (progress: Progress | undefined) =>
  progress?.modules?.map((module) => module.lessons) ?? (progress?.lessons ? [progress.lessons] : []);

export const entryOf = (progress: Progress | undefined, lessonId: string | undefined) =>
  lessonsIn(progress)
    .flat()
    .find((entry) => entry.lessonId === lessonId);

export const moduleEntryOf = (progress: Progress | undefined, moduleId: string | undefined) =>
  progress?.modules?.find((entry) => entry.moduleId === moduleId);

/** How a record names its current lesson: by its place among the entries. */
export function currentLessonIn({ lessons, modules }: StoredProgress, lessonId: string | undefined) {
  const lists = modules ? modules.map((module) => module.lessons ?? []) : [lessons ?? []];
  const ids = lists.map((entries) => entries.map((entry) => entry.lessonId ?? ""));
  const { moduleIndex, lessonIndex } = findPlace(ids, lessonId ?? "") ?? { moduleIndex: 0, lessonIndex: 0 };
  return { ...(modules && { current_module: String(moduleIndex) }), current_lesson: String(lessonIndex) };
}

function updateUserCourseLesson(lessons: LessonProgressEntry[], id: string, position: string, finished: boolean) {
  return lessons.map((entry) =>
    entry.lessonId === id ? { ...entry, current_minute: position, finished: entry.finished || finished } : entry,
  );
}

function updateUserCourseModules(modules: ModuleProgressEntry[], id: string, position: string, finished: boolean) {
  return modules.map((module) => {
    const lessons = updateUserCourseLesson(module.lessons, id, position, finished);
    // A module that is still empty may get lessons yet.
    return {
      ...module,
      lessons,
      finished: lessons.length > 0 ? moduleFinished({ ...module, lessons }) : module.finished,
    };
  });
}

/** A finished lesson or module stays finished. */
export function withLessonPlayed(progress: Progress, lessonId: string, position: string, finished: boolean): Progress {
  return progress.modules
    ? { modules: updateUserCourseModules(progress.modules, lessonId, position, finished) }
    : { lessons: updateUserCourseLesson(progress.lessons, lessonId, position, finished) };
}

type Entries = Pick<StoredEnrolmentFragment, "lessons" | "modules">;
type LessonEntries = NonNullable<Entries["lessons"]>;

const numbered = <Entry extends { id: string }>(entries: readonly Entry[]): Entry[] =>
  entries.map((entry, index) => ({ ...entry, id: String(index) }));

/** The stored entries of lessons that are not among these. */
const lacking = (entries: readonly LessonProgressEntry[], stored: LessonEntries | null | undefined) =>
  (stored ?? []).filter(({ lessonId }) => lessonId && !entries.some((entry) => entry.lessonId === lessonId));

/** The entries to write: this copy of the course may lack lessons that another device's has, and their entries follow. */
export function entriesToStore({ lessons, modules }: Progress, stored: Entries): Partial<Entries> {
  if (lessons) return { lessons: numbered<LessonEntries[number]>([...lessons, ...lacking(lessons, stored.lessons)]) };
  const all = modules.flatMap((module) => module.lessons);
  const known = modules.map((module) => {
    const same = stored.modules?.find(({ moduleId }) => moduleId === module.moduleId);
    const others = lacking(all, same?.lessons);
    return { ...module, lessons: numbered<LessonEntries[number]>([...module.lessons, ...others]) };
  });
  // A lesson that has changed modules must not stand in both, or its older entry may be the one that is found.
  const isElsewhere = ({ lessonId }: LessonEntries[number]) => !all.some((entry) => entry.lessonId === lessonId);
  const others = (stored.modules ?? [])
    .filter(({ moduleId }) => moduleId && !modules.some((module) => module.moduleId === moduleId))
    .map((module) => ({ ...module, lessons: module.lessons?.filter(isElsewhere) ?? null }));
  return { modules: numbered([...known, ...others]) };
}

/** An evaluation's attempt. Its number is fixed when it begins, so that one that is sent twice counts once. */
export type Attempt = { grade: string; attempts: number };

/** Of two attempts, a pass counts, else the later one. */
export function bestAttempt(stored: Attempt, next: Attempt): Attempt {
  const better = highestBy([stored, next], ({ grade, attempts }) => [
    isPassingGrade(grade) ? 1 : 0,
    isPassingGrade(grade) ? 0 : attempts,
    Number.parseFloat(grade) || 0,
  ]);
  return { grade: better?.grade ?? next.grade, attempts: Math.max(stored.attempts, next.attempts) };
}

export const withModuleAttempt = (modules: ModuleProgressEntry[], moduleId: string, attempt: Attempt) =>
  modules.map((module) => (module.moduleId === moduleId ? { ...module, ...bestAttempt(module, attempt) } : module));

/** True of an empty module too, whose quiz is open. */
export const moduleFinished = ({ finished, lessons }: Pick<ModuleProgressEntry, "finished" | "lessons">) =>
  finished || lessons.every((entry) => entry.finished);

/** Counts lessons, or in a modular course the modules that have any. */
export function completedCourse(progress: Progress | undefined): boolean {
  const entries =
    progress?.modules?.filter(({ lessons }) => lessons.length > 0).map(moduleFinished) ??
    progress?.lessons?.map(({ finished }) => finished) ??
    [];
  return entries.length > 0 && entries.filter(Boolean).length * 100 >= entries.length * FINISHED_SHARE;
}

/** Whoever has taken the evaluation had finished the course, and keeps that when it gains lessons. */
export const courseFinished = (enrolment: { progress: Progress; certification: object | null } | null | undefined) =>
  Boolean(enrolment?.certification) || completedCourse(enrolment?.progress);

export const isPassingGrade = (grade: string) => Number.parseInt(grade, 10) >= PASS_MARK;

/** A module without a quiz has nothing to pass. */
export function moduleApproved(module: { quiz: object | null }, entry: { grade: string } | undefined): boolean {
  return !module.quiz || isPassingGrade(entry?.grade ?? NO_GRADE);
}

/** The mean of the passed modules to two decimals; 100 for a course without quizzes. One may have failed a quiz that is gone. */
export function getModularCourseGrade(modules: readonly { grade: string }[]): number {
  const grades = modules.map(({ grade }) => Number.parseInt(grade, 10)).filter((grade) => grade >= PASS_MARK);
  if (grades.length === 0) return 100;
  const mean = grades.reduce((sum, grade) => sum + grade) / grades.length;
  return Math.round((mean + Number.EPSILON) * 100) / 100;
}
