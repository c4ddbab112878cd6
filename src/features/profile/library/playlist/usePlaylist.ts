import { useIsFocused } from "expo-router";
import { useEffect, useState } from "react";
import { getPlaylist } from "@/backend/generated/operations/playlists";
import { queryGraphQLData } from "@/backend/graphql/authMode";
import { required } from "@/backend/graphql/required";
import { getBannerImages, getPlaylistImagesForOne } from "@/backend/playlists/playlistImages";
import { useUser } from "@/session/UserContext";

async function fetchPlaylist(id: string) {
  const playlist = required((await queryGraphQLData(getPlaylist, { id })).data.getPlaylist);
  return { ...getPlaylistImagesForOne(playlist), products: { items: getBannerImages(playlist.products.items) } };
}

export type Playlist = Awaited<ReturnType<typeof fetchPlaylist>>;
export type Entry = Playlist["products"]["items"][number];

/**
 * The playlist, read again whenever its screen comes back to the front, so that what the editor or the search did
 * shows. A read that fails keeps what is there.
 */
export function usePlaylist(id: string) {
  const { userIsLogged } = useUser();
  const focused = useIsFocused();
  const [playlist, setPlaylist] = useState<Playlist | null>(null);
  const [failed, setFailed] = useState(false);
  const [attempt, setAttempt] = useState(0);

  useEffect(() => {
    if (!focused) return;
    let wanted = true;
    setFailed(false);
    fetchPlaylist(id).then(
      (found) => wanted && setPlaylist(found),
      () => wanted && setFailed(true),
    );
    return () => {
      wanted = false;
    };
  }, [id, focused, userIsLogged, attempt]);

  return { playlist, failed, retry: () => setAttempt(attempt + 1) };
}
