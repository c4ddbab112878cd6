import { PlaylistScreen } from "@/features/playlists/page/PlaylistScreen";
import { useRouteParams } from "@/navigation/useRouteParams";

export default function PlaylistRoute() {
  const { id = "" } = useRouteParams<"/playlist/[id]">();
  return <PlaylistScreen key={id} itemId={id} />;
}
