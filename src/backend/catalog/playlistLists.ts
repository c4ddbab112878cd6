/*
 * Lists playlists a page at a time, the public ones for everybody and the user's own by email
 * address, and adds pictures to the records of each page. Both lists repeat the same pattern:
 * `readPage` follows the tokens, and a read without a token goes through `readCaughtUp` with a
 * check against recent changes. They differ in failure: the public list rejects, the user's own
 * returns an error text with no data.
 */
import { playlistByStatus, playlistByUser } from "../generated/operations/playlists";
import { queryGraphQLData } from "../graphql/authMode";
import { getClient } from "../graphql/client";
import { type PagedResult, type PageToken, readPage } from "../graphql/paging";
import { readCaughtUp } from "../graphql/recentWrites";
import type { ItemOf, RecordOf } from "../graphql/typedDocument";
import { getUserEmail } from "../identity/currentUser";
import { getPlaylistImages, type WithPlaylistImages } from "../playlists/playlistImages";
import { showsEntries, showsPlaylists } from "../playlists/recentChanges";

/** What a playlist's card needs. The user's own playlists have all of it too. */
export type ListedPlaylist = WithPlaylistImages<ItemOf<RecordOf<typeof playlistByStatus>>>;

/** One page of the public playlists, newest first. A failure rejects. */
export async function getPlaylists(nextToken?: PageToken): Promise<PagedResult<ListedPlaylist>> {
  const page = await readPage(nextToken, async (token) => {
    const variables = { status: 1, sortDirection: "DESC", limit: 50, nextToken: token } as const;
    const read = async () => (await queryGraphQLData(playlistByStatus, variables)).data.playlistByStatus;
    // Only the start of the list is checked for recent changes; a read that continues from a token
    // is taken as it comes.
    return token ? read() : readCaughtUp(read, ({ items }) => showsPlaylists(items, true));
  });
  return { ...page, data: getPlaylistImages(page.data) };
}

/** One page of the user's playlists, newest first. */
export async function getMyPlaylists(nextToken?: PageToken) {
  try {
    // Inside the `try`, so being signed out ends in the same error result as a failed request.
    const userId = await getUserEmail();
    const page = await readPage(nextToken, async (token) => {
      const variables = { userId, sortDirection: "DESC", limit: 10, nextToken: token } as const;
      const read = async () => (await getClient().graphql({ query: playlistByUser, variables })).data.playlistByUser;
      // The user's own list must also reflect recent changes to the entries, since its pictures
      // come from them.
      return token ? read() : readCaughtUp(read, ({ items }) => showsPlaylists(items, false) && showsEntries(items));
    });
    return { ...page, data: getPlaylistImages(page.data) };
  } catch {
    // There is no `nextToken` here, so a caller must look at `error` before paging on.
    return { error: "Error al obtener tus playlist" as const, data: [] };
  }
}
