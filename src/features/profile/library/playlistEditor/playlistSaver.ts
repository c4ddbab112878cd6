import { randomUUID } from "expo-crypto";
import { deleteProductsInPlaylist, updateAllProductsPositionInPlaylist } from "@/backend/playlists/playlistEntries";
import {
  createPlaylist_,
  createPlaylistAndAddProduct,
  type PlaylistForm,
  updatePlaylist_,
} from "@/backend/playlists/playlists";
import { differences } from "@/lib/differences";
import { present } from "@/lib/lists";
import { type EditedPlaylist, formOf } from "./editedPlaylist";

type Entry = { id: string; position: number | null };
export type FirstItem = { productId: string; productType: string };

/**
 * Stores the editor's form and its entries in the order shown, and gives the messages of what failed. Saving again
 * after a failure finishes the job, however much of it had got through.
 */
export type PlaylistSaver = (form: PlaylistForm, entries: readonly Entry[]) => Promise<string[]>;

/** Sends only what differs from the playlist that the editor opened with: another device may have changed the rest. */
export function editSaver(playlist: EditedPlaylist): PlaylistSaver {
  const { id } = playlist;
  const original = playlist.products.items;
  let storedForm: PlaylistForm = formOf(playlist);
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
    const changes = differences(storedForm, form);
    const { error } = Object.keys(changes).length > 0 ? await updatePlaylist_({ ...changes, id }) : { error: null };
    if (!error) storedForm = form;
    return present([order.error, error]);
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
