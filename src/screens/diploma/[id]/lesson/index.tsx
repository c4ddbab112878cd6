import { LessonIndexScreen } from "@/features/diplomas/lesson/LessonIndexScreen";
import { useRouteParams } from "@/navigation/useRouteParams";

export default function DiplomaLesson() {
  const { id = "", lessonId } = useRouteParams<"/diploma/[id]/lesson">();
  return <LessonIndexScreen itemId={id} lessonId={lessonId} />;
}
