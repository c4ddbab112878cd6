import { StudioOfNotebook } from "@/features/ai/studio/state/StudioOfNotebook";
import { TalyxInfographicModal } from "@/features/ai/studio/viewers/TalyxInfographicModal";
import { useRouteParams } from "@/navigation/useRouteParams";

export default function TalyxInfographicRoute() {
  const { id, notebookId } = useRouteParams<"/talyx-infographic-viewer">();
  return (
    <StudioOfNotebook id={notebookId}>
      <TalyxInfographicModal key={id} id={id} />
    </StudioOfNotebook>
  );
}
