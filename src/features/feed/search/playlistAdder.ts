/*
 * Builds the function that appends search hits to one playlist, keeping count of the entries and
 * reporting each outcome in a toast.
 */
import { z } from "zod";
import { addProductToPlaylist } from "@/backend/playlists/playlistEntries";
import { ignore } from "@/lib/errors";
import { parseJson } from "@/lib/json";
import { createTurns } from "@/lib/turns";
import { colors } from "@/ui/theme/colors";
import { showErrorToast, showToast } from "@/ui/toast/toast";

/**
 * Only the number of products is used, so their contents go unchecked.
 */
const playlistSchema = z.object({
  id: z.string(),
  title: z.string().nullish(),
  products: z.object({ items: z.array(z.unknown()) }),
});

export type PlaylistAdder = (item: { id: string; type: string }) => Promise<void>;

/** Adds items to the end of the playlist given as JSON, one after another, so that no two take the same position. */
export function createPlaylistAdder(playlistText: string): PlaylistAdder {
  const playlist = playlistSchema.safeParse(parseJson(playlistText)).data;
  let entries = playlist?.products.items.length ?? 0;
  const inTurn = createTurns();

  const add: PlaylistAdder = async ({ id, type }) => {
    if (!playlist) return showErrorToast("Error al agregar el contenido", colors.error);
    // With three entries at the start, the first add is sent with 3 and the next with 4. A failed
    // add leaves the count alone, so its number is used again.
    const result = await addProductToPlaylist(playlist.id, id, type, entries);
    if (result.error !== null) return showErrorToast(result.error, colors.error);
    entries += 1;
    showToast(`Contenido agregado a ${playlist.title ?? ""}`, { duration: "long" });
  };

  // The count is read inside the turn, after earlier adds have raised it. Failures are swallowed,
  // so callers never see a rejection.
  return (item) => inTurn(() => add(item)).catch(ignore);
}
