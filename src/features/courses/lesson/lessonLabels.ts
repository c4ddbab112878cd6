import { twoDigits } from "@/lib/time";
import { type Course, isModular, type Lesson, type Place } from "../state/course";

export const chapterLine = (lesson: Lesson, place: Place) =>
  `Cap. ${twoDigits(place.lessonIndex + 1)} / ${lesson.duration} min.`;

export function subtitleLesson(course: Course, lesson: Lesson, place: Place): string {
  const module = isModular(course) ? `Módulo. ${twoDigits(place.moduleIndex + 1)} ` : "";
  return `${module}${chapterLine(lesson, place)} `;
}

/** Names the lesson in the viewing events. */
export function lessonWebPath(course: Course, { moduleIndex, lessonIndex }: Place): string {
  return `/curso/${course.id}?${isModular(course) ? `modulo=${moduleIndex}&` : ""}leccion=${lessonIndex}`;
}

export function lessonScreenName(course: Course, { moduleIndex, lessonIndex }: Place): string {
  return `LessonScreen/${course.id}/${isModular(course) ? `${moduleIndex}:` : ""}${lessonIndex}`;
}
