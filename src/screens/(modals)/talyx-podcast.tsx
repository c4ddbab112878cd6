import { TalyxPodcastModal } from "@/features/ai/studio/player/TalyxPodcastModal";
import { useRouteParams } from "@/navigation/useRouteParams";

export default function TalyxPodcastRoute() {
  const { id } = useRouteParams();
  return <TalyxPodcastModal id={id} />;
}
