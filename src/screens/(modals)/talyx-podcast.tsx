import { TalyxPodcastModal } from "@/features/ai/studio/player/TalyxPodcastModal";
import { useRouteParams } from "@/navigation/useRouteParams";

export default function TalyxPodcastRoute() {
  const { id } = useRouteParams<"/(modals)/talyx-podcast">();
  return <TalyxPodcastModal key={id} id={id} />;
}
