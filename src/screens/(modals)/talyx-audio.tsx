import { TalyxAudioModal } from "@/features/ai/studio/player/TalyxAudioModal";
import { useRouteParams } from "@/navigation/useRouteParams";

export default function TalyxAudioRoute() {
  const { uri, title, subtitle } = useRouteParams();
  return <TalyxAudioModal uri={uri} title={title} subtitle={subtitle} />;
}
