/*
 * Opens the audio player modal with the address, title and subtitle that the route carries,
 * without fallbacks.
 */
import { TalyxAudioModal } from "@/features/ai/studio/player/TalyxAudioModal";
import { useRouteParams } from "@/navigation/useRouteParams";

export default function TalyxAudioRoute() {
  const { uri, title, subtitle } = useRouteParams<"/(modals)/talyx-audio">();
  return <TalyxAudioModal uri={uri} title={title} subtitle={subtitle} />;
}
