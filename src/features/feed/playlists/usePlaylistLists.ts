import { getMyPlaylists, getPlaylists, type ListedPlaylist } from "@/backend/catalog/playlistLists";
import { useOnReturn } from "@/navigation/useOnReturn";
import { useUser } from "@/session/UserContext";
import { usePagedList } from "@/ui/paging/usePagedList";

async function fetchMyPlaylists(nextToken?: string) {
  const page = await getMyPlaylists(nextToken);
  if ("error" in page) throw new Error(page.error);
  return page;
}

/** The public playlists and the user's own, fresh again whenever the user comes back from editing one. */
export function usePlaylistLists() {
  const { email, profileStatus } = useUser();
  const own = usePagedList<ListedPlaylist>(email, fetchMyPlaylists);
  // Until the profile has been read, a signed-in user looks like a guest, who has none.
  const isUserUnknown = email === null && profileStatus !== "none";
  const lists = [
    usePagedList<ListedPlaylist>("public", getPlaylists),
    { ...own, loading: own.loading || isUserUnknown },
  ];

  useOnReturn(() => {
    for (const list of lists) list.reload();
  });

  return lists;
}
