import type { getPlaylist } from "../generated/operations/playlists";
import type { ItemOf, RecordOf } from "../graphql/typedDocument";
import { getStaticUrlImg, type StorageReference, type StoredImage, withImageUrl } from "../storage/addresses";

const LINKS = ["surgery", "lesson", "article", "course", "product", "quiz", "talk"] as const;

type LinkedItem = { id?: string; square_thumbnail?: StorageReference | null };
type Entry = { productType: string } & Record<(typeof LINKS)[number], LinkedItem | null>;

interface PlaylistPictures {
  thumbnail_img: StorageReference | null;
  products: { items: readonly Entry[] };
}

export type WithPlaylistImages<Playlist> = Omit<Playlist, "thumbnail_img"> & {
  thumbnail_img: StoredImage | null;
  /** The picture of the first entry, which stands in for a missing cover. */
  thumbnails: string[];
};

export function getPlaylistImagesForOne<Playlist extends PlaylistPictures>(
  playlist: Playlist,
): WithPlaylistImages<Playlist> {
  const [first] = playlist.products.items;
  const thumbnails = LINKS.flatMap((link) => {
    const picture = first?.[link]?.square_thumbnail;
    return picture ? getStaticUrlImg(picture.key) : [];
  });
  return { ...playlist, thumbnail_img: withImageUrl(playlist.thumbnail_img), thumbnails };
}

export function getPlaylistImages<Playlist extends PlaylistPictures>(playlists: readonly Playlist[]) {
  return playlists.map((playlist) => getPlaylistImagesForOne(playlist));
}

type Thumbnail = (StorageReference & { url?: string }) | null;

function withThumbnail<Item extends LinkedItem>(
  item: Item | null,
  named: boolean,
): (Omit<Item, "square_thumbnail"> & { square_thumbnail: Thumbnail }) | null {
  if (!item) return null;
  const { square_thumbnail: picture = null, ...rest } = item;
  return { ...rest, square_thumbnail: named ? withImageUrl(picture) : picture };
}

/** An entry as `getPlaylist` reads it. */
export type PlaylistEntry = ItemOf<RecordOf<typeof getPlaylist>["products"]>;

/** The entries, with the address of the small picture of the item that each one's kind names. Lessons get none. */
export function getBannerImages(entries: readonly PlaylistEntry[]) {
  return entries.map((entry) => ({
    ...entry,
    talk: withThumbnail(entry.talk, entry.productType === "Talk"),
    product: withThumbnail(entry.product, entry.productType === "Webinar"),
    course: withThumbnail(entry.course, entry.productType === "Course"),
    surgery: withThumbnail(entry.surgery, entry.productType === "Surgery"),
    quiz: withThumbnail(entry.quiz, entry.productType === "Quiz"),
    article: withThumbnail(entry.article, entry.productType === "Article"),
  }));
}
