import type { ResumePoint } from "../program/progressRecord";

const COMPLETED_FROM = 90;
/** They happen on the class's dates, wherever the user has got to. */
const NEVER_LOCKED = ["live", "assignment"];

/** The program's own outline has no progress; a module read for the user does. */
export interface GridLesson {
  id: string;
  title: string | null;
  type: string | null;
  duration?: string;
  viewedProducts?: { items: readonly { percentage: number | null }[] };
}

export interface Lecture {
  id: string;
  title: string | null;
  lessons: { items: readonly GridLesson[] };
}

export interface DashboardModule extends Lecture {
  subModules: { items: readonly Lecture[] };
}

/** `lecture` is absent where modules hold their lessons themselves. */
export interface LessonPlace {
  module: number;
  lecture?: number;
  lesson: number;
}

/** The first module decides for the whole program. */
export const hasSimpleLayout = ({ subModules, lessons }: DashboardModule) =>
  subModules.items.length === 0 && lessons.items.length > 0;

/** Everything up to the resume point is open, and everything after it locked. */
export function isLessonBlocked(type: string | null, place: LessonPlace, resume: ResumePoint | false): boolean {
  if (!resume || NEVER_LOCKED.includes(type ?? "")) return false;
  const modulesAhead = place.module - (resume.modulePosition ?? 0);
  const lecturesAhead = place.lecture === undefined ? 0 : place.lecture - (resume.subModulePosition ?? 0);
  return (modulesAhead || lecturesAhead || place.lesson - (resume.position ?? 0)) > 0;
}

/** A user may have several records of a lesson, of which some are blank. */
const percentageOf = ({ viewedProducts }: GridLesson) =>
  Math.max(0, ...(viewedProducts?.items ?? []).map(({ percentage }) => percentage ?? 0));
const isCompleted = (lesson: GridLesson) => percentageOf(lesson) >= COMPLETED_FROM;

export function getCompletionStatus(lesson: GridLesson, place: LessonPlace, resume: ResumePoint | false) {
  return {
    percentage: percentageOf(lesson),
    completed: isCompleted(lesson),
    isBlocked: isLessonBlocked(lesson.type, place, resume),
  };
}

export const isNextLessonToWatch = (lesson: GridLesson, resume: ResumePoint | false) =>
  resume !== false && resume.id === lesson.id;

export const calculateLectureProgress = (lecture: Lecture) => lecture.lessons.items.filter(isCompleted).length;

export function lessonCount({ lessons, subModules }: DashboardModule, isSimpleStructure: boolean): number {
  if (isSimpleStructure) return lessons.items.length;
  return subModules.items.reduce((sum, lecture) => sum + lecture.lessons.items.length, 0);
}

/** The module and lecture of the resume point, or else the first. */
export function getInitialIndices(modules: readonly DashboardModule[], resume: ResumePoint | false) {
  const module = resume ? modules.findIndex(({ id }) => id === resume.moduleId) : -1;
  const lecture = resume ? modules[module]?.subModules.items.findIndex(({ id }) => id === resume.subModuleId) : -1;
  return { module: Math.max(0, module), lecture: Math.max(0, lecture ?? 0) };
}
