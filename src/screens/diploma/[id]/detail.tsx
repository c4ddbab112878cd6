import { DiplomadoDetailScreen } from "@/features/diplomas/DiplomadoDetailScreen";
import { useRouteParams } from "@/navigation/useRouteParams";

export default function DiplomaDetail() {
  return <DiplomadoDetailScreen itemId={useRouteParams().id ?? ""} />;
}
