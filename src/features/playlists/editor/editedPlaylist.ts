import { z } from "zod";
import { isSafePlaylistId } from "@/backend/playlists/playlists";
import { parseJson } from "@/lib/json";

const text = z.string().nullish();
const item = z.object({ title: text }).nullish();

const entry = z.object({
  id: z.string(),
  productType: z.string(),
  position: z.number().nullable().default(null),
  talk: item,
  product: item,
  course: item,
  surgery: item,
  quiz: item,
  lesson: item,
  article: item,
});

const playlist = z.object({
  id: z.string().refine(isSafePlaylistId),
  userId: z.string().min(1),
  title: text,
  description: text,
  status: z.number().nullish(),
  thumbnail_img: z.object({ key: z.string() }).nullish(),
  products: z.object({ items: z.array(entry) }),
});

export type EditedPlaylist = z.infer<typeof playlist>;
export type EditedEntry = z.infer<typeof entry>;

/** The playlist's own fields, as the editor's form holds them. */
export const formOf = ({ title, description, status }: EditedPlaylist) => ({
  title: title ?? "",
  description: description ?? "",
  isPublic: status === 1,
});

/**
 * What the editor and the search read of a playlist, as their parameter. All of it would keep a phone busy for seconds,
 * since the router reads parameters letter by letter and a lesson's entry holds its whole course.
 */
export const playlistParameter = (read: unknown) => JSON.stringify(playlist.safeParse(read).data ?? null);

/** Null unless it is a playlist, and that of the user with this e-mail. */
export function readOwnPlaylist(playListData: string, email: string | null): EditedPlaylist | null {
  const { data } = playlist.safeParse(parseJson(playListData));
  return data?.userId === email ? data : null;
}
