import { type Course, isModular } from "../state/course";
import type { Enrolment } from "../state/enrolments";
import { courseFinished, moduleEntryOf, moduleFinished, NO_GRADE } from "../state/progress";

export type Result = { grade: string; attempts: number };

/** The quiz of a course, or of one of its modules. */
export type Evaluation = {
  /** Null for the course's own quiz. */
  moduleId: string | null;
  quizId: string | undefined;
  title: string | null;
  /** The last stored attempt. */
  result: Result | null;
};

/** The evaluation that the user has reached, or null for one who may not take any. */
export function openEvaluation(
  course: Course,
  enrolment: Enrolment | null | undefined,
  moduleIndex: number | null,
): Evaluation | null {
  if (!enrolment) return null;
  const { progress, certification } = enrolment;
  if (!isModular(course)) {
    if (!courseFinished(enrolment)) return null;
    const result = certification && { grade: String(certification.grade ?? 0), attempts: certification.attempts ?? 0 };
    return { moduleId: null, quizId: course.quiz?.id, title: course.title, result };
  }

  if (moduleIndex === null) return null;
  const module = course.modules.items[moduleIndex];
  const entry = moduleEntryOf(progress, module?.id);
  if (!module || !entry || !moduleFinished(entry)) return null;
  return {
    moduleId: module.id,
    quizId: module.quiz?.id,
    title: module.title,
    result: entry.grade === NO_GRADE ? null : entry,
  };
}
