import { useState } from "react";
import { fetchPlaylist } from "@/backend/playlists/playlists";
import { useOnEveryReturn } from "@/navigation/useOnReturn";
import { useUser } from "@/session/UserContext";
import { loadedValue, useRequest } from "@/ui/useRequest";

export type Playlist = NonNullable<Awaited<ReturnType<typeof fetchPlaylist>>>;
export type Entry = Playlist["products"]["items"][number];

/**
 * The playlist, read again whenever its screen or the app comes back to the front, so that what the editor, the search
 * or another device did shows. A read that fails keeps what is there, while a playlist that was deleted elsewhere is no
 * longer shown.
 */
export function usePlaylist(id: string) {
  const { userIsLogged } = useUser();
  const [returns, setReturns] = useState(0);
  useOnEveryReturn(() => setReturns(returns + 1));
  const { outcome, retry } = useRequest(() => fetchPlaylist(id), id, { refreshKey: `${returns} ${userIsLogged}` });
  const playlist = loadedValue(outcome);
  return { playlist, failed: !playlist && outcome.status !== "loading", retry };
}
