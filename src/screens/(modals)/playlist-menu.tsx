/*
 * Opens the playlist menu for the product in the route, passing on its id and type without
 * fallbacks.
 */
import { PlaylistMenuModal } from "@/features/playlists/PlaylistMenuModal";
import { useRouteParams } from "@/navigation/useRouteParams";

export default function PlaylistMenuRoute() {
  const { productId, productType } = useRouteParams<"/(modals)/playlist-menu">();
  return <PlaylistMenuModal productId={productId} productType={productType} />;
}
