import { useIsFocused } from "expo-router";
import { fetchPlaylist } from "@/backend/playlists/playlists";
import { useUser } from "@/session/UserContext";
import { loadedValue, useRequest } from "@/ui/useRequest";

export type Playlist = NonNullable<Awaited<ReturnType<typeof fetchPlaylist>>>;
export type Entry = Playlist["products"]["items"][number];

/**
 * The playlist, read again whenever its screen comes back to the front, so that what the editor or the search did
 * shows. A read that fails keeps what is there, while a playlist that was deleted elsewhere is no longer shown.
 */
export function usePlaylist(id: string) {
  const { userIsLogged } = useUser();
  const refresh = { enabled: useIsFocused(), refreshKey: userIsLogged };
  const { outcome, retry } = useRequest(() => fetchPlaylist(id), id, refresh);
  const playlist = loadedValue(outcome);
  return { playlist, failed: !playlist && outcome.status !== "loading", retry };
}
