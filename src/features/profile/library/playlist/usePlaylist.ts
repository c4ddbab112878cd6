import { useIsFocused } from "expo-router";
import { getPlaylist } from "@/backend/generated/operations/playlists";
import { queryGraphQLData } from "@/backend/graphql/authMode";
import { readCaughtUp } from "@/backend/graphql/recentWrites";
import { required } from "@/backend/graphql/required";
import { getBannerImages, getPlaylistImagesForOne } from "@/backend/playlists/playlistImages";
import { showsEntries } from "@/backend/playlists/recentChanges";
import { useUser } from "@/session/UserContext";
import { loadedValue, useRequest } from "@/ui/useRequest";

async function fetchPlaylist(id: string) {
  const playlist = await readCaughtUp(
    async () => required((await queryGraphQLData(getPlaylist, { id })).data.getPlaylist),
    (read) => showsEntries([read]),
  );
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
  const refresh = { enabled: useIsFocused(), refreshKey: userIsLogged };
  const { outcome, retry } = useRequest(() => fetchPlaylist(id), id, refresh);
  return { playlist: loadedValue(outcome), failed: outcome.status === "failed", retry };
}
