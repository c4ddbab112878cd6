import { isModular, type Outline, type Place } from "./course";

const PASS_MARK = 80;
const FINISHED_SHARE = 80;
/** The stored grade of a module whose quiz has not been taken. */
export const NO_GRADE = "null";

/** `id` is the entry's place in its list, and `current_minute` holds seconds. */
export type LessonProgressEntry = { id: string; lessonId?: string; current_minute: string; finished: boolean };

export type ModuleProgressEntry = {
  id: string;
  moduleId: string;
  grade: string;
  attempts: number;
  finished: boolean;
  lessons: LessonProgressEntry[];
};

/** A user's entries in the shape of the course. It is sent whole with every write. */
export type Progress =
  { lessons: LessonProgressEntry[]; modules?: undefined } | { modules: ModuleProgressEntry[]; lessons?: undefined };

type Stored<Entry> = { [Field in keyof Entry]?: Entry[Field] | null };
type StoredLessons = readonly Stored<LessonProgressEntry>[] | null | undefined;
type StoredModules = readonly (Stored<Omit<ModuleProgressEntry, "lessons">> & { lessons?: StoredLessons })[] | null;

function syncUserLessonsByIndex(stored: StoredLessons, lessons: Outline["lessons"]["items"]): LessonProgressEntry[] {
  const byId = Boolean(stored?.[0]?.lessonId);
  return lessons.map(({ id }, index) => {
    const entry = byId ? stored?.find(({ lessonId }) => lessonId === id) : stored?.[index];
    const { current_minute, finished } = entry ?? {};
    return { id: String(index), lessonId: id, current_minute: current_minute || "0", finished: finished === true };
  });
}

function syncUserModulesByIndex(stored: StoredModules, modules: Outline["modules"]["items"]): ModuleProgressEntry[] {
  const byId = Boolean(stored?.[0]?.moduleId);
  return modules.map(({ id, lessons }, index) => {
    const entry = byId ? stored?.find(({ moduleId }) => moduleId === id) : stored?.[index];
    return {
      id: String(index),
      moduleId: id,
      grade: entry?.grade || NO_GRADE,
      attempts: entry?.attempts ?? 0,
      finished: entry?.finished === true,
      lessons: syncUserLessonsByIndex(entry?.lessons, lessons.items),
    };
  });
}

/** Stored entries laid over the course as it is now: by id where they carry one, else by place. */
export function alignProgress(course: Outline, stored: { lessons?: StoredLessons; modules?: StoredModules }): Progress {
  return isModular(course)
    ? { modules: syncUserModulesByIndex(stored.modules ?? null, course.modules.items) }
    : { lessons: syncUserLessonsByIndex(stored.lessons, course.lessons.items) };
}

/** These entries get their lessons' ids only once they have been read back. */
const createLessonUserItems = ({ items }: Outline["lessons"]) =>
  syncUserLessonsByIndex(null, items).map(({ lessonId, ...entry }) => entry);

const createModularUserItems = ({ items }: Outline["modules"]) => syncUserModulesByIndex(null, items);

/** What an enrolment starts with. */
export function initialProgress(course: Outline): Progress {
  return isModular(course)
    ? { modules: createModularUserItems(course.modules) }
    : { lessons: createLessonUserItems(course.lessons) };
}

export function entryAt(progress: Progress | undefined, { moduleIndex, lessonIndex }: Place) {
  return (progress?.modules?.[moduleIndex] ?? progress)?.lessons?.[lessonIndex];
}

const changeAt = <Entry>(entries: Entry[], place: number, change: (entry: Entry) => Entry) =>
  entries.map((entry, index) => (index === place ? change(entry) : entry));

function updateUserCourseLesson(lessons: LessonProgressEntry[], index: number, position: string, finished: boolean) {
  return changeAt(lessons, index, (entry) => ({
    ...entry,
    current_minute: position,
    finished: entry.finished || finished,
  }));
}

function updateUserCourseModules(modules: ModuleProgressEntry[], place: Place, position: string, finished: boolean) {
  return changeAt(modules, place.moduleIndex, (module) => {
    const lessons = updateUserCourseLesson(module.lessons, place.lessonIndex, position, finished);
    return { ...module, lessons, finished: module.finished || lessons.every((entry) => entry.finished) };
  });
}

/** A finished lesson or module stays finished. */
export function withLessonPlayed(progress: Progress, place: Place, position: string, finished: boolean): Progress {
  return progress.modules
    ? { modules: updateUserCourseModules(progress.modules, place, position, finished) }
    : { lessons: updateUserCourseLesson(progress.lessons, place.lessonIndex, position, finished) };
}

export function withModuleAttempt(modules: ModuleProgressEntry[], moduleIndex: number, grade: string) {
  return changeAt(modules, moduleIndex, (module) => ({ ...module, grade, attempts: module.attempts + 1 }));
}

/** Counts lessons, or in a modular course whole modules. */
export function completedCourse(progress: Progress | undefined): boolean {
  const entries = progress?.modules ?? progress?.lessons ?? [];
  const finished = entries.filter((entry) => entry.finished).length;
  return entries.length > 0 && finished * 100 >= entries.length * FINISHED_SHARE;
}

export const isPassingGrade = (grade: string) => Number.parseInt(grade, 10) >= PASS_MARK;

/** A module without a quiz has nothing to pass. */
export function moduleApproved(module: { quiz: object | null }, entry: { grade: string } | undefined): boolean {
  return !module.quiz || isPassingGrade(entry?.grade ?? NO_GRADE);
}

/** The mean of the graded modules to two decimals; 100 for a course without quizzes. */
export function getModularCourseGrade(modules: readonly { grade: string }[]): number {
  const grades = modules.map(({ grade }) => Number.parseInt(grade, 10)).filter(Number.isFinite);
  if (grades.length === 0) return 100;
  const mean = grades.reduce((sum, grade) => sum + grade) / grades.length;
  return Math.round((mean + Number.EPSILON) * 100) / 100;
}
