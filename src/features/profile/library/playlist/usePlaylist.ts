import { useIsFocused } from "expo-router";
import { fetchPlaylist } from "@/backend/playlists/playlists";
import { useUser } from "@/session/UserContext";
import { loadedValue, useRequest } from "@/ui/useRequest";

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
