import { DiplomadoQIAScreen } from "@/features/diplomas/lesson/DiplomadoQIAScreen";
import { useRouteParams } from "@/navigation/useRouteParams";

export default function DiplomaQIA() {
  const { id = "", productDataId, lessonId } = useRouteParams();
  return <DiplomadoQIAScreen itemId={id} lessonId={productDataId || lessonId} />;
}
