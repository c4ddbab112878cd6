/*
 * Opens a lesson by its place, a lesson index and a module index, both passed on as the route
 * gives them.
 */
import { LessonScreen } from "@/features/courses/lesson/LessonScreen";
import { useRouteParams } from "@/navigation/useRouteParams";

export default function Lesson() {
  const { lessonIndex, moduleIndex } = useRouteParams<"/course/[id]/lesson">();
  return <LessonScreen lessonIndex={lessonIndex} moduleIndex={moduleIndex} />;
}
