import { randomUUID } from "expo-crypto";
import { createPlaylist, getPlaylist, playlistByUser, updatePlaylist } from "../generated/operations/playlists";
import { deletePlaylist } from "../generated/operations/standard";
import type { UpdatePlaylistInput } from "../generated/types";
import { queryGraphQLData } from "../graphql/authMode";
import { getClient } from "../graphql/client";
import { isConditionFailure } from "../graphql/failures";
import { readAllPages } from "../graphql/paging";
import { readCaughtUp } from "../graphql/recentWrites";
import { required } from "../graphql/required";
import type { ItemOf, RecordOf } from "../graphql/typedDocument";
import { getUserEmail } from "../identity/currentUser";
import { withImageUrl } from "../storage/addresses";
import { saveImgInS3 } from "../storage/objects";
import { addProductToPlaylist } from "./playlistEntries";
import { getBannerImages, getPlaylistImagesForOne } from "./playlistImages";
import { resultOf } from "./playlistResult";
import { notePlaylistChange, showsEntries, showsPlaylists } from "./recentChanges";

type ListedPlaylist = ItemOf<RecordOf<typeof playlistByUser>>;
export type OwnPlaylist = Omit<ListedPlaylist, "products"> & {
  products: { items: Pick<ItemOf<ListedPlaylist["products"]>, "id" | "productID" | "productType" | "position">[] };
};

export interface PlaylistForm {
  title: string;
  description?: string;
  isPublic: boolean;
  /** The bytes of a newly chosen cover. */
  photo?: Uint8Array | null;
}

type NewPlaylist = PlaylistForm & { id?: string };

const NOT_CREATED = "Error al crear la playlist";

/** An id goes into the storage key of a cover, and it can come from a link. */
export function isSafePlaylistId(id: string): boolean {
  return id !== "" && !id.includes("/") && !id.includes("..");
}

/** What a creation and an update both send. The cover goes up first, and nothing is saved if that fails. */
async function playlistInput(id: string, { isPublic, photo, ...texts }: Partial<PlaylistForm>, coverName: string) {
  const cover = photo ? required(await saveImgInS3(photo, `playlist/${id}/${coverName}.webp`)) : undefined;
  return { ...texts, id, status: isPublic === undefined ? undefined : Number(isPublic), thumbnail_img: cover };
}

/** The playlist with the entries of all pages, or null when there is none. */
async function readWhole(id: string) {
  const pages: RecordOf<typeof getPlaylist>[] = [];
  const items = await readAllPages(async (nextToken) => {
    const page = (await queryGraphQLData(getPlaylist, { id, nextToken })).data.getPlaylist;
    if (page) pages.push(page);
    return page?.products ?? { items: [], nextToken: null };
  });
  return pages[0] ? { ...pages[0], products: { items } } : null;
}

/** A list holds only the first entries of a long playlist, and may still hold one that was deleted. */
async function withAllEntries(playlist: ListedPlaylist): Promise<OwnPlaylist> {
  const whole = playlist.products.nextToken ? await readWhole(playlist.id) : null;
  return whole ? { ...playlist, products: whole.products } : playlist;
}

/** The user's playlists with all their entries, newest first: as many as the backend's first page holds. */
export function getMyPlaylists() {
  return resultOf("Error al obtener tus playlist", async () => {
    const variables = { userId: await getUserEmail(), sortDirection: "DESC" } as const;
    return readCaughtUp(
      async () => {
        const { data } = await getClient().graphql({ query: playlistByUser, variables });
        return Promise.all(data.playlistByUser.items.map(withAllEntries));
      },
      (playlists) => showsPlaylists(playlists, false) && showsEntries(playlists),
    );
  });
}

/** Any playlist that the user, or a guest, may read. Null when there is none; a failure rejects. */
export async function fetchPlaylist(id: string) {
  const playlist = await readCaughtUp(
    () => readWhole(id),
    (read) => !read || showsEntries([read]),
  );
  return (
    playlist && { ...getPlaylistImagesForOne(playlist), products: { items: getBannerImages(playlist.products.items) } }
  );
}

async function sendUpdate(input: UpdatePlaylistInput) {
  const { data } = await getClient().graphql({ query: updatePlaylist, variables: { input } });
  const playlist = required(data.updatePlaylist);
  notePlaylistChange(playlist);
  return playlist;
}

/** Creating the same `id` again makes no second playlist: the one that is there takes the form's values. */
export function createPlaylist_({ id = randomUUID(), ...form }: NewPlaylist) {
  return resultOf(NOT_CREATED, async () => {
    const userId = await getUserEmail();
    const shared = { ...(await playlistInput(id, form, "thumbnail_img")), userId };
    try {
      const input = { ...shared, type: "Playlist", description: form.description || undefined };
      const { data } = await getClient().graphql({ query: createPlaylist, variables: { input } });
      const playlist = required(data.createPlaylist);
      notePlaylistChange({ ...playlist, isNew: true });
      return playlist;
    } catch (error) {
      if (!isConditionFailure(error)) throw error;
      const input = { ...shared, description: form.description || null, thumbnail_img: shared.thumbnail_img ?? null };
      const playlist = await sendUpdate(input);
      notePlaylistChange({ ...playlist, isNew: true });
      return playlist;
    }
  });
}

/** Changes only what is given. */
export function updatePlaylist_({ id, ...form }: Partial<PlaylistForm> & { id: string }) {
  return resultOf("Error al actualizar la playlist", async () => {
    if (!isSafePlaylistId(id)) throw new Error("Not the id of a playlist");
    // A new key for every cover, because the image CDN and the device cache by key.
    const shared = await playlistInput(id, form, `thumbnail_img_${id}_${randomUUID()}`);
    const input = { ...shared, description: form.description === "" ? null : form.description };
    const playlist = await sendUpdate(input);
    return { ...playlist, thumbnail_img: withImageUrl(playlist.thumbnail_img) };
  });
}

/** One that is gone already counts as deleted. A failure rejects. */
export async function removePlaylist(id: string): Promise<void> {
  await getClient().graphql({ query: deletePlaylist, variables: { input: { id } } });
  notePlaylistChange({ id, updatedAt: undefined });
}

/** After a failure, asking again with the same `id` does only what is missing. */
export function createPlaylistAndAddProduct(
  form: NewPlaylist,
  productID: string,
  productType: string,
  position: number,
) {
  return resultOf(NOT_CREATED, async () => {
    const { id } = required((await createPlaylist_(form)).data);
    return required((await addProductToPlaylist(id, productID, productType, position)).data);
  });
}
