import { LessonIndexScreen } from "@/features/diplomas/lesson/LessonIndexScreen";
import { useRouteParams } from "@/navigation/useRouteParams";

export default function DiplomaLessonDynamic() {
  const { id = "", lessonId } = useRouteParams<"/diploma/[id]/lesson/[lessonId]">();
  return <LessonIndexScreen itemId={id} lessonId={lessonId} />;
}
