import { createPlaylistProduct, deletePlaylistProduct, updatePlaylistProduct } from "../generated/operations/playlists";
import { getClient } from "../graphql/client";
import { createOnce, updateUnlessGone } from "../graphql/repeatableWrites";
import type { PlaylistEntry } from "./playlistImages";
import { type PlaylistResult, resultOf } from "./playlistResult";
import { noteEntryChange } from "./recentChanges";

const NOT_RENUMBERED = "Error al actualizar las posciones en la playlist";

/** It does not look for the item among the entries; see `productInPlaylist`. */
export function addProductToPlaylist(playlistID: string, productID: string, productType: string, position: number) {
  return resultOf("Error al agregar el contenido en la playlist", async () => {
    const input = { playlistID, productID, productType, position };
    const { id } = await createOnce(createPlaylistProduct, { input });
    noteEntryChange({ id, playlistID, position });
    return { id, ...input };
  });
}

/** Rejects if any deletion fails, but only when all have ended. An entry that is gone already counts as deleted. */
export async function deleteProductsInPlaylist(entries: readonly { id: string }[]): Promise<void> {
  const outcomes = await Promise.allSettled(
    entries.map(async ({ id }) => {
      await getClient().graphql({ query: deletePlaylistProduct, variables: { input: { id } } });
      noteEntryChange({ id, position: null });
    }),
  );
  if (outcomes.some(({ status }) => status === "rejected")) throw new Error("Error in deleteProductInPlaylist");
}

/**
 * Gives each entry its index as position, writing only those that differ. After a failure, retry with the result's
 * `entries`: the position of one whose write failed is null there, as it may or may not have been stored.
 */
export async function updateAllProductsPositionInPlaylist<Entry extends { id: string; position: number | null }>(
  given: readonly Entry[],
): Promise<PlaylistResult<Entry[], typeof NOT_RENUMBERED> & { entries: Entry[] }> {
  const entries = await Promise.all(
    given.map(async (entry, position): Promise<Entry> => {
      if (entry.position === position) return entry;
      try {
        await updateUnlessGone(updatePlaylistProduct, { input: { id: entry.id, position } });
        noteEntryChange({ id: entry.id, position });
        return { ...entry, position };
      } catch {
        return { ...entry, position: null };
      }
    }),
  );
  const failed = entries.some(({ position }) => position === null);
  return failed ? { error: NOT_RENUMBERED, entries } : { data: entries, error: null, entries };
}

export function productInPlaylist(
  entries: readonly { productID: string; productType: string }[] | null | undefined,
  productID: string,
  productType: string,
): boolean {
  return entries?.some((entry) => entry.productID === productID && entry.productType === productType) ?? false;
}

const KINDS = [
  { productType: "Course", link: "course", label: "Curso" },
  { productType: "Surgery", link: "surgery", label: "Cirugía" },
  { productType: "Talk", link: "talk", label: "Plática Médica" },
  { productType: "Quiz", link: "quiz", label: "Caso Clínico" },
  { productType: "Article", link: "article", label: "Artículo" },
  { productType: "Lesson", link: "lesson", label: "Lección" },
] as const;
const OTHER_KIND = { link: "product", label: "Sesión Académica" } as const;

/**
 * The entries with their item as `productInfo`, whose `type` is the kind's label; none if any item is gone.
 * @public
 */
export function parsePlaylistProducts(entries: readonly PlaylistEntry[]) {
  const parsed = entries.flatMap((entry) => {
    const { link, label } = KINDS.find(({ productType }) => productType === entry.productType) ?? OTHER_KIND;
    const item = entry[link];
    return item ? { ...entry, productInfo: { ...item, type: label } } : [];
  });
  return parsed.length === entries.length ? parsed : [];
}
