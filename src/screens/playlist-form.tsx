import { PlaylistFormScreen } from "@/features/playlists/editor/PlaylistFormScreen";
import { useRouteParams } from "@/navigation/useRouteParams";

export default function PlaylistFormRoute() {
  const { playListData, productId, productType } = useRouteParams<"/playlist-form">();
  return <PlaylistFormScreen {...{ playListData, productId, productType }} />;
}
