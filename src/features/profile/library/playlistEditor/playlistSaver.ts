import { randomUUID } from "expo-crypto";
import { deleteProductsInPlaylist, updateAllProductsPositionInPlaylist } from "@/backend/playlists/playlistEntries";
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
 * Stores the editor's form and its entries in the order shown, and gives the messages of what failed. Saving again
 * after a failure finishes the job, however much of it had got through.
 */
export type PlaylistSaver = (form: PlaylistForm, entries: readonly Entry[]) => Promise<string[]>;

export function editSaver(id: string, original: readonly Entry[]): PlaylistSaver {
  /** The entries' positions on the backend. */
  const stored = new Map(original.map((entry) => [entry.id, entry.position]));

  return async (form, entries) => {
    const removed = original.filter((entry) => !entries.some((kept) => kept.id === entry.id));
    try {
      await deleteProductsInPlaylist(removed);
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
  const id = randomUUID();

  return async (form) => {
    const { error } = item
      ? await createPlaylistAndAddProduct({ ...form, id }, item.productId, item.productType, 0)
      : await createPlaylist_({ ...form, id });
    return present([error]);
  };
}
