import { DiplomadoQIAScreen } from "@/features/diplomas/lesson/DiplomadoQIAScreen";
import { useRouteParams } from "@/navigation/useRouteParams";

export default function DiplomaQIA() {
  const { id = "", productDataId, lessonId } = useRouteParams<"/diploma/[id]/qia">();
  return <DiplomadoQIAScreen itemId={id} lessonId={productDataId || lessonId} />;
}
