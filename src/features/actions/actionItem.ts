/** A backend record or a feed entry, as far as the action row reads it. */
export type ActionItem = {
  id: string;
  type?: string | null;
  views?: number | string | null;
  likes?: number | string | null;
};
