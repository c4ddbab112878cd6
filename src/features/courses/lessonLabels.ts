import { twoDigits } from "@/lib/time";
import { type Course, isModular, type Lesson, type Place } from "./state/course";

const lengthOf = ({ duration }: Lesson, unit: string) => (duration === null ? "" : ` / ${duration} ${unit}`);

export const chapterLine = (lesson: Lesson, index: number) => `Cap. ${twoDigits(index + 1)}${lengthOf(lesson, "min.")}`;

/** For the rows of a course without modules. */
export const shortChapterLine = (lesson: Lesson, index: number) =>
  `Cap.${twoDigits(index + 1)}${lengthOf(lesson, "min")}`;

export function subtitleLesson(course: Course, lesson: Lesson, place: Place): string {
  const module = isModular(course) ? `Módulo. ${twoDigits(place.moduleIndex + 1)} ` : "";
  return `${module}${chapterLine(lesson, place.lessonIndex)} `;
}

/** Names the lesson in the viewing events. */
export function lessonWebPath(course: Course, { moduleIndex, lessonIndex }: Place): string {
  return `/curso/${course.id}?${isModular(course) ? `modulo=${moduleIndex}&` : ""}leccion=${lessonIndex}`;
}

export function lessonScreenName(course: Course, { moduleIndex, lessonIndex }: Place): string {
  return `LessonScreen/${course.id}/${isModular(course) ? `${moduleIndex}:` : ""}${lessonIndex}`;
}
