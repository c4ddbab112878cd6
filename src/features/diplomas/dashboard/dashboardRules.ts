import { isDone } from "../lesson/lessonRules";
import { lessonKind } from "../program/lessonKinds";
import { holdsLesson } from "../program/lessonOrder";

/** The program's own outline has no progress; a module read for the user does. */
export interface GridLesson {
  id: string;
  title: string | null;
  type: string | null;
  duration?: string;
  viewedProducts?: { items: readonly { percentage: number | null; finished: boolean | null }[] };
}

export interface Lecture {
  id: string;
  title: string | null;
  lessons: { items: readonly GridLesson[] };
}

export interface DashboardModule extends Lecture {
  subModules: { items: readonly Lecture[] };
}

/** A module's lectures. Lessons that it holds beside them are shown as one more, under its own title. */
export function lecturesOf(module: DashboardModule): readonly Lecture[] {
  const lectures = module.subModules.items;
  return lectures.length > 0 && module.lessons.items.length > 0 ? [module, ...lectures] : lectures;
}

/** Everything up to the resume point is open, and everything after it locked. `order` has the program's lesson ids. */
export function isLessonBlocked({ id, type }: Pick<GridLesson, "id" | "type">, order: string[], resume: string | null) {
  const reached = order.indexOf(resume ?? "");
  return reached >= 0 && !lessonKind(type).onClassDates && order.indexOf(id) > reached;
}

/** A user may have several records of a lesson, of which some are blank. */
const recordsOf = ({ viewedProducts }: GridLesson) => viewedProducts?.items ?? [];

export const isCompleted = (lesson: GridLesson) => recordsOf(lesson).some(isDone);

/** A rewatch lowers a finished lesson's own percentage. */
export const percentageOf = (lesson: GridLesson) =>
  isCompleted(lesson) ? 100 : Math.max(0, ...recordsOf(lesson).map(({ percentage }) => percentage ?? 0));

export const calculateLectureProgress = (lecture: Lecture) => lecture.lessons.items.filter(isCompleted).length;

export const lessonCount = ({ lessons, subModules }: DashboardModule) =>
  subModules.items.reduce((sum, lecture) => sum + lecture.lessons.items.length, lessons.items.length);

/** The module and lecture of the resume point, or else the first. */
export function getInitialIndices(modules: readonly DashboardModule[], resume: string | null) {
  const module = modules.findIndex((entry) => holdsLesson(entry, resume ?? ""));
  const lectures = modules[module] ? lecturesOf(modules[module]) : [];
  const lecture = lectures.findIndex(({ lessons }) => lessons.items.some(({ id }) => id === resume));
  return { module: Math.max(0, module), lecture: Math.max(0, lecture) };
}
