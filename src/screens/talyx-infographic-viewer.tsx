import { TalyxInfographicModal } from "@/features/ai/studio/viewers/TalyxInfographicModal";
import { useRouteParams } from "@/navigation/useRouteParams";

export default function TalyxInfographicRoute() {
  const { id } = useRouteParams<"/talyx-infographic-viewer">();
  return <TalyxInfographicModal key={id} id={id} />;
}
