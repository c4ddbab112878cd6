import { useIsFocused } from "expo-router";
import { useEffect, useRef, useState } from "react";
import { addProductToPlaylist, productInPlaylist } from "@/backend/playlists/playlistEntries";
import { getMyPlaylists } from "@/backend/playlists/playlists";
import { useUser } from "@/session/UserContext";
import { colors } from "@/ui/theme/colors";
import { showErrorToast, showToast } from "@/ui/toast/toast";

type Playlist = { id: string; title: string; entries: { productID: string; productType: string }[] };

const inform = (message: string) => showToast(message, { duration: "long", background: colors.scrim });

/** The user's playlists, read again whenever the sheet comes to the front, and the adding of one item to them. */
export function usePlaylistMenu(productId: string | undefined, productType: string | undefined) {
  const { userIsLogged } = useUser();
  const focused = useIsFocused();
  const [playlists, setPlaylists] = useState<Playlist[]>([]);
  const adding = useRef(new Set<string>());

  useEffect(() => {
    if (!userIsLogged || !focused) return;
    let wanted = true;
    void getMyPlaylists().then(({ data = [] }) => {
      if (wanted)
        setPlaylists(data.map(({ id, title, products }) => ({ id, title: title ?? "", entries: products.items })));
    });
    return () => {
      wanted = false;
    };
  }, [userIsLogged, focused]);

  async function addNewProductToPlaylist({ id, title, entries }: Playlist) {
    if (!productId || !productType) return showErrorToast("Error al agregar el contenido en la playlist");
    if (productInPlaylist(entries, productId, productType)) {
      return inform("El contenido ya existe en la playlist seleccionada.");
    }
    // The check above sees an entry only once it is stored.
    if (adding.current.has(id)) return;
    adding.current.add(id);
    const added = await addProductToPlaylist(id, productId, productType, entries.length);
    adding.current.delete(id);
    if (added.error) return showErrorToast(added.error);
    setPlaylists((current) =>
      current.map((list) => (list.id === id ? { ...list, entries: [...list.entries, added.data] } : list)),
    );
    inform(`Contenido agregado a ${title}`);
  }

  return { playlists: userIsLogged ? playlists : [], addNewProductToPlaylist };
}
