import { DiplomadoDetailScreen } from "@/features/diplomas/DiplomadoDetailScreen";
import { useRouteParams } from "@/navigation/useRouteParams";

export default function DiplomaDetail() {
  return <DiplomadoDetailScreen itemId={useRouteParams<"/diploma/[id]/detail">().id ?? ""} />;
}
