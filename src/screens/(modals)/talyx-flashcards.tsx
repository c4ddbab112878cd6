/*
 * Shows the flashcards with the route's `id` inside the studio of the notebook that `notebookId`
 * names.
 */
import { StudioOfNotebook } from "@/features/ai/studio/state/StudioOfNotebook";
import { TalyxFlashcardsModal } from "@/features/ai/studio/viewers/TalyxFlashcardsModal";
import { useRouteParams } from "@/navigation/useRouteParams";

export default function TalyxFlashcardsRoute() {
  const { id, notebookId } = useRouteParams<"/(modals)/talyx-flashcards">();
  return (
    <StudioOfNotebook id={notebookId}>
      <TalyxFlashcardsModal key={id} id={id} />
    </StudioOfNotebook>
  );
}
