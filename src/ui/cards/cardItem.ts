type Picture = { url?: string | null } | null;

/** A content or search record whose pictures already carry their address. */
export type CardItem = {
  id: string;
  type?: string | null;
  title?: string | null;
  feed_mobile_img?: Picture;
  thumbnail_img?: Picture;
  /** How much of it the user has seen, from 0 to 100. */
  percentage?: number | null;
  /** Despite its name, in seconds. */
  current_minute?: number | string | null;
};

/** A dark blur that shows until a picture has loaded. */
export const PICTURE_PLACEHOLDER = { blurhash: "L02$Hd?bRjt7%Mt7j[ay00IUofWB" };
