/*
 * Turns a backend comment into the flat shape that the rows draw, and decides whether a viewer may
 * still change it.
 */
import type { ListedCommentFragment } from "@/backend/generated/types";
import { getOptimizedCloudFrontImage, type StoredImage } from "@/backend/storage/addresses";

/** A comment as it is drawn. The author's fields are null when the account is gone. */
export type FormattedComment = {
  id: string;
  body: string;
  username: string | null;
  lastName: string | null;
  pais: string | null;
  grado: string | null;
  photo: StoredImage | "";
  /** The author's e-mail. */
  userId: string | null;
  createdAt: string;
  totalReports: number | null;
};

type BackendComment = Pick<ListedCommentFragment, "id" | "content" | "userId" | "createdAt" | "totalReports" | "user">;

const AVATAR = { resize: { width: 400, height: 400, fit: "cover" } } as const;
const EDITABLE_FOR_MS = 50 * 60_000;

export function getCommentFormat({
  id,
  content,
  userId,
  createdAt,
  totalReports,
  user,
}: BackendComment): FormattedComment {
  // A missing account and an account without a photo both end here without a key. The photo is
  // then "", which is falsy, so the row passes no address to its avatar.
  const key = user?.photo?.key;
  return {
    id,
    body: content ?? "",
    username: user?.first_name ?? null,
    lastName: user?.last_name ?? null,
    pais: user?.country ?? null,
    grado: user?.academic_grade ?? null,
    photo: key ? { key, url: getOptimizedCloudFrontImage(key, AVATAR) } : "",
    userId,
    createdAt,
    totalReports,
  };
}

/**
 * The age may be exactly 50 minutes. A null author never equals the viewer's string, and a date
 * that does not parse gives NaN, which fails the comparison, so both refuse.
 */
export function canChangeComment(comment: Pick<FormattedComment, "userId" | "createdAt">, viewer: string, now: number) {
  return viewer !== "" && viewer === comment.userId && now - Date.parse(comment.createdAt) <= EDITABLE_FOR_MS;
}
