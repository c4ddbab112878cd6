import { LessonIndexScreen } from "@/features/diplomas/lesson/LessonIndexScreen";
import { useRouteParams } from "@/navigation/useRouteParams";

export default function DiplomaLessonDynamic() {
  const { id = "", lessonId } = useRouteParams();
  return <LessonIndexScreen itemId={id} lessonId={lessonId} />;
}
