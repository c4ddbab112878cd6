import {
  getProductUserLike,
  getQuizUserLike,
  getSurgeryUserLike,
  getTalkUserLike,
} from "../generated/operations/likes";
import { getClient } from "../graphql/client";
import { createRecentWrites } from "../graphql/recentWrites";
import type { TypedDocument } from "../graphql/typedDocument";
import { getUserEmail } from "../identity/currentUser";

export interface UserLike {
  id: string;
}

type LikeableKind = "Surgery" | "Talk" | "Webinar" | "Quiz";
type LikeDocument = TypedDocument<
  Record<string, { likes_of_products: { items: UserLike[] } } | null>,
  { id: string; userId: string }
>;

const LIKE_DOCUMENTS: Record<LikeableKind, { query: LikeDocument; rootField: string }> = {
  Surgery: { query: getSurgeryUserLike, rootField: "getSurgery" },
  Talk: { query: getTalkUserLike, rootField: "getTalk" },
  Webinar: { query: getProductUserLike, rootField: "getProduct" },
  Quiz: { query: getQuizUserLike, rootField: "getQuiz" },
};

/** By item; null for a like that was taken back. */
export const recentLikes = createRecentWrites<UserLike | null>();

/** Null when the user has not liked the item, nobody is signed in, or the read fails. */
export async function getUserLikeByProduct(id: string, kind: LikeableKind): Promise<UserLike | null> {
  const recent = recentLikes.get(id);
  if (recent !== undefined) return recent;
  const { query, rootField } = LIKE_DOCUMENTS[kind];
  try {
    const { data } = await getClient().graphql({ query, variables: { id, userId: await getUserEmail() } });
    return data[rootField]?.likes_of_products.items[0] ?? null;
  } catch {
    return null;
  }
}
