import {
  type DiplomaLesson,
  fetchModuleAndUserViews,
  getDiplomadoLesson,
  type Program,
} from "@/backend/diplomas/programs";
import { required } from "@/backend/graphql/required";
import { warnAs } from "@/lib/log";
import { lessonsOf } from "../program/lessonOrder";
import type { DiplomaClass } from "../program/progressRecord";
import { classLessonOf, hasNothingLeft, isDone } from "./lessonRules";

/** Whether each lesson is done or has nothing left to do, as one that the user is leaving is. False when unread. */
export async function isProgramOver(
  program: Program,
  classes: DiplomaClass | null,
  leftLessonId?: string,
): Promise<boolean> {
  const now = new Date();
  const over = (lesson: Parameters<typeof hasNothingLeft>[0] & Pick<DiplomaLesson, "id">) =>
    hasNothingLeft(lesson, classLessonOf(classes, lesson.id), now);

  try {
    const modules = await Promise.all(program.modules.items.map(({ id }) => fetchModuleAndUserViews(id)));
    const undone = modules
      .flatMap((module) => lessonsOf(required(module)))
      .filter(({ id, viewedProducts }) => id !== leftLessonId && !viewedProducts.items.some(isDone));
    for (const lesson of undone) {
      // A module does not say whether a lesson has its video or its questions.
      if (!over(lesson) && !over(required(await getDiplomadoLesson(lesson.id)))) return false;
    }
    return true;
  } catch (failure) {
    warnAs("[Diploma] it is unknown whether the program is over")(failure);
    return false;
  }
}
