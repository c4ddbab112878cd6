/*
 * Opens the infographic modal by the route's `id` alone, with no `StudioOfNotebook` around it
 * here.
 */
import { TalyxInfographicModal } from "@/features/ai/studio/viewers/TalyxInfographicModal";
import { useRouteParams } from "@/navigation/useRouteParams";

export default function TalyxInfographicRoute() {
  const { id } = useRouteParams<"/(modals)/talyx-infographic">();
  return <TalyxInfographicModal id={id} />;
}
