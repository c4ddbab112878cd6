import {
  addProductToPlaylist,
  deleteProductsInPlaylist,
  updateAllProductsPositionInPlaylist,
} from "@/backend/playlists/playlistEntries";
import {
  createPlaylist_,
  createPlaylistAndAddProduct,
  type PlaylistForm,
  updatePlaylist_,
} from "@/backend/playlists/playlists";
import { present } from "@/lib/lists";

type Entry = { id: string; position: number | null };
export type FirstItem = { productId: string; productType: string };

/**
 * Stores the editor's form and its entries in the order shown, and gives the messages of what failed. It remembers
 * what got through, so that saving again only does the rest.
 */
export type PlaylistSaver = (form: PlaylistForm, entries: readonly Entry[]) => Promise<string[]>;

export function editSaver(id: string, original: readonly Entry[]): PlaylistSaver {
  /** The entries that the backend still holds, with their positions there. */
  const stored = new Map(original.map((entry) => [entry.id, entry.position]));

  return async (form, entries) => {
    const removed = original.filter((entry) => stored.has(entry.id) && !entries.some((kept) => kept.id === entry.id));
    try {
      await deleteProductsInPlaylist(removed, (entry) => stored.delete(entry.id));
    } catch {
      return ["Error al guardar el contenido. Inténtelo más tarde."];
    }

    const order = await updateAllProductsPositionInPlaylist(
      entries.map((entry) => ({ id: entry.id, position: stored.get(entry.id) ?? null })),
    );
    for (const entry of order.entries) stored.set(entry.id, entry.position);
    const record = await updatePlaylist_({ ...form, id });
    return present([order.error, record.error]);
  };
}

export function creationSaver(item: FirstItem | null): PlaylistSaver {
  /** Set when the playlist was made but its first entry was not. */
  let createdId: string | undefined;

  return async (form) => {
    if (!item) return present([(await createPlaylist_(form)).error]);
    if (!createdId) {
      const result = await createPlaylistAndAddProduct(form, item.productId, item.productType, 0);
      createdId = result.createdPlaylistId;
      return present([result.error]);
    }
    const record = await updatePlaylist_({ ...form, id: createdId });
    if (record.error) return [record.error];
    return present([(await addProductToPlaylist(createdId, item.productId, item.productType, 0)).error]);
  };
}
