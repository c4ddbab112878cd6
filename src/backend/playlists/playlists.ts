import { randomUUID } from "expo-crypto";
import { createPlaylist, playlistByUser, updatePlaylist } from "../generated/operations/playlists";
import type { SavedEntryFragment } from "../generated/types";
import { getClient } from "../graphql/client";
import { required } from "../graphql/required";
import type { ItemOf, RecordOf } from "../graphql/typedDocument";
import { getUserEmail } from "../identity/currentUser";
import { withImageUrl } from "../storage/addresses";
import { saveImgInS3 } from "../storage/objects";
import { addProductToPlaylist } from "./playlistEntries";
import { type PlaylistResult, resultOf } from "./playlistResult";

export type OwnPlaylist = ItemOf<RecordOf<typeof playlistByUser>>;

export interface PlaylistForm {
  title: string;
  description?: string;
  isPublic: boolean;
  /** The bytes of a newly chosen cover. */
  photo?: Uint8Array | null;
}

const NOT_CREATED = "Error al crear la playlist";

/** An id goes into the storage key of a cover, and it can come from a link. */
export function isSafePlaylistId(id: string): boolean {
  return id !== "" && !id.includes("/") && !id.includes("..");
}

/** What a creation and an update both send. The cover goes up first, and nothing is saved if that fails. */
async function playlistInput(id: string, form: PlaylistForm, coverName: string) {
  const userId = await getUserEmail();
  const cover = form.photo ? required(await saveImgInS3(form.photo, `playlist/${id}/${coverName}.webp`)) : undefined;
  return { id, userId, title: form.title, status: form.isPublic ? 1 : 0, thumbnail_img: cover };
}

/** The user's playlists, newest first: as many as the backend's first page holds. */
export function getMyPlaylists() {
  return resultOf("Error al obtener tus playlist", async (): Promise<OwnPlaylist[]> => {
    const variables = { userId: await getUserEmail(), sortDirection: "DESC" } as const;
    return (await getClient().graphql({ query: playlistByUser, variables })).data.playlistByUser.items;
  });
}

export function createPlaylist_(form: PlaylistForm) {
  return resultOf(NOT_CREATED, async () => {
    const shared = await playlistInput(randomUUID(), form, "thumbnail_img");
    const input = { ...shared, type: "Playlist", description: form.description || undefined };
    return required((await getClient().graphql({ query: createPlaylist, variables: { input } })).data.createPlaylist);
  });
}

export function updatePlaylist_({ id, ...form }: PlaylistForm & { id: string }) {
  return resultOf("Error al actualizar la playlist", async () => {
    if (!isSafePlaylistId(id)) throw new Error("Not the id of a playlist");
    // A new key for every cover, because the image CDN and the device cache by key.
    const shared = await playlistInput(id, form, `thumbnail_img_${id}_${randomUUID()}`);
    const input = { ...shared, description: form.description === "" ? null : form.description };
    const { data } = await getClient().graphql({ query: updatePlaylist, variables: { input } });
    const playlist = required(data.updatePlaylist);
    return { ...playlist, thumbnail_img: withImageUrl(playlist.thumbnail_img) };
  });
}

/** When only the entry fails, the failure names the playlist that now exists, so that a retry makes no second one. */
export async function createPlaylistAndAddProduct(
  form: PlaylistForm,
  productID: string,
  productType: string,
  position: number,
): Promise<PlaylistResult<SavedEntryFragment, typeof NOT_CREATED> & { createdPlaylistId?: string }> {
  const playlist = await createPlaylist_(form);
  if (playlist.error) return playlist;
  const entry = await addProductToPlaylist(playlist.data.id, productID, productType, position);
  return entry.error ? { error: NOT_CREATED, createdPlaylistId: playlist.data.id } : entry;
}
