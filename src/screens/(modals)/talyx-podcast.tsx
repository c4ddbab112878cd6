/*
 * Shows the podcast with the route's `id` inside the studio of its notebook. Another `id` remounts
 * the modal, so playback state is not carried over.
 */
import { TalyxPodcastModal } from "@/features/ai/studio/player/TalyxPodcastModal";
import { StudioOfNotebook } from "@/features/ai/studio/state/StudioOfNotebook";
import { useRouteParams } from "@/navigation/useRouteParams";

export default function TalyxPodcastRoute() {
  const { id, notebookId } = useRouteParams<"/(modals)/talyx-podcast">();
  return (
    <StudioOfNotebook id={notebookId}>
      <TalyxPodcastModal key={id} id={id} />
    </StudioOfNotebook>
  );
}
