import { randomUUID } from "expo-crypto";
import { required } from "@/backend/graphql/required";
import { deleteProductsInPlaylist, updateAllProductsPositionInPlaylist } from "@/backend/playlists/playlistEntries";
import {
  createPlaylist_,
  createPlaylistAndAddProduct,
  fetchPlaylist,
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

const isIn = (list: readonly Entry[]) => (entry: Entry) => list.some((other) => other.id === entry.id);

const isMoved = (original: readonly Entry[], shown: readonly Entry[]) =>
  original.filter(isIn(shown)).some((entry, index) => entry.id !== shown[index]?.id);

/** The stored entries in the order shown. Those that another device has added follow. */
function inOrderOf(shown: readonly Entry[], stored: readonly Entry[]): Entry[] {
  const kept = shown.flatMap((entry) => stored.find((other) => other.id === entry.id) ?? []);
  return [...kept, ...stored.filter((entry) => !isIn(shown)(entry))];
}

/** Sends only what differs from the playlist that the editor opened with: another device may have changed the rest. */
export function editSaver(playlist: EditedPlaylist): PlaylistSaver {
  const { id } = playlist;
  const original = playlist.products.items;
  let storedForm: PlaylistForm = formOf(playlist);
  /** A save that failed may have stored a part of the user's order, so going back to the first one is to be stored too. */
  let isOrdered = false;

  return async (form, entries) => {
    const removed = original.filter((entry) => !isIn(entries)(entry));
    isOrdered ||= isMoved(original, entries);
    let order: Entry[];
    try {
      await deleteProductsInPlaylist(removed);
      const stored = required(await fetchPlaylist(id)).products.items;
      order = isOrdered ? inOrderOf(entries, stored) : stored;
    } catch {
      return ["Error al guardar el contenido. Inténtelo más tarde."];
    }

    const numbering = await updateAllProductsPositionInPlaylist(order);
    const changes = differences(storedForm, form);
    const { error } = Object.keys(changes).length > 0 ? await updatePlaylist_({ ...changes, id }) : { error: null };
    if (!error) storedForm = form;
    return present([numbering.error, error]);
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
