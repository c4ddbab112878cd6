import { useIsFocused } from "expo-router";
import { useRef, useState } from "react";
import { required } from "@/backend/graphql/required";
import { addProductToPlaylist, productInPlaylist } from "@/backend/playlists/playlistEntries";
import { getMyPlaylists, type OwnPlaylist } from "@/backend/playlists/playlists";
import { useUser } from "@/session/UserContext";
import { colors } from "@/ui/theme/colors";
import { showErrorToast, showToast } from "@/ui/toast/toast";
import { useRequest } from "@/ui/useRequest";

type Playlist = OwnPlaylist & { holdsItem: boolean };

const inform = (message: string) => showToast(message, { duration: "long", background: colors.scrim });

/** The user's playlists, read again whenever the sheet comes to the front, and the adding of one item to them. */
export function usePlaylistMenu(productId: string | undefined, productType: string | undefined) {
  const { email } = useUser();
  const focused = useIsFocused();
  const adding = useRef(new Set<string>());
  const { outcome, retry } = useRequest(
    async () => (email && focused ? required((await getMyPlaylists()).data) : []),
    `${email} ${focused}`,
  );
  const read = outcome.status === "loaded" ? outcome.value : [];
  /** The ids of the playlists that have taken the item from this sheet. */
  const [filled, setFilled] = useState<string[]>([]);

  const playlists = read.map((playlist) => ({
    ...playlist,
    holdsItem:
      filled.includes(playlist.id) || productInPlaylist(playlist.products.items, productId ?? "", productType ?? ""),
  }));

  async function addNewProductToPlaylist({ id, title, products, holdsItem }: Playlist) {
    if (!productId || !productType) return showErrorToast("Error al agregar el contenido en la playlist");
    if (holdsItem) return inform("El contenido ya existe en la playlist seleccionada.");
    // The check above sees an entry only once it is stored.
    if (adding.current.has(id)) return;
    adding.current.add(id);
    const added = await addProductToPlaylist(id, productId, productType, products.items.length);
    adding.current.delete(id);
    if (added.error) return showErrorToast(added.error);
    setFilled((ids) => [...ids, id]);
    inform(`Contenido agregado a ${title ?? ""}`);
  }

  return { playlists, failed: outcome.status === "failed", retry, addNewProductToPlaylist };
}
