import { createRecentWrites } from "../graphql/recentWrites";

interface Entry {
  id: string;
  position: number | null;
}

interface Playlist {
  id: string;
  updatedAt: string;
}

/** A playlist as the backend has confirmed it; without `updatedAt` it is deleted. */
type PlaylistChange = Pick<Playlist, "id"> & { updatedAt?: string; status?: number | null; isNew?: boolean };

/** An entry as the backend has confirmed it; without a position it is deleted. A new one names its playlist. */
type EntryChange = Entry & { playlistID?: string };

const playlists = createRecentWrites<PlaylistChange>();
const entries = createRecentWrites<EntryChange>();

export const notePlaylistChange = (change: PlaylistChange) =>
  playlists.add(change.id, { ...playlists.get(change.id), ...change });
export const noteEntryChange = (change: EntryChange) =>
  entries.add(change.id, { ...entries.get(change.id), ...change });

/** Whether the first page of a list, newest first, shows the playlists as they were last changed here. */
export function showsPlaylists(page: readonly Playlist[], isPublic: boolean): boolean {
  return playlists.all().every(({ id, updatedAt, status, isNew }) => {
    const shown = page.find((playlist) => playlist.id === id);
    const isListed = updatedAt !== undefined && (!isPublic || status === 1);
    if (!isListed) return !shown;
    return shown ? shown.updatedAt >= updatedAt : !isNew;
  });
}

/** Whether the playlists hold their entries as they were last changed here. */
export function showsEntries(read: readonly { id: string; products: { items: readonly Entry[] } }[]): boolean {
  const held = read.flatMap(({ products }) => products.items);
  return entries.all().every(({ id, position, playlistID }) => {
    const shown = held.find((entry) => entry.id === id);
    return shown ? shown.position === position : position === null || !read.some((one) => one.id === playlistID);
  });
}
