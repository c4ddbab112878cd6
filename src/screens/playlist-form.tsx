import { PlaylistFormScreen } from "@/features/profile/library/playlistEditor/PlaylistFormScreen";
import { useRouteParams } from "@/navigation/useRouteParams";

export default function PlaylistFormRoute() {
  const { playListData, productId, productType } = useRouteParams<"/playlist-form">();
  return <PlaylistFormScreen {...{ playListData, productId, productType }} />;
}
