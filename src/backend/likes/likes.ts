import { ignore } from "@/lib/errors";
import { createUserProduct, deleteUserProduct } from "../generated/operations/standard";
import { getClient } from "../graphql/client";
import { createOnce } from "../graphql/repeatableWrites";
import { postToApi } from "../rest";
import { recentLikes, type UserLike } from "./userLike";

interface LikedItem {
  id: string;
  type: string | null;
}

/** The item's `likes` is kept by the statistics service. A like stands even if it goes uncounted. */
async function updateProductLikesInTheBackend({ id, type }: LikedItem, operation: "+" | "-"): Promise<void> {
  await postToApi("statistics", "/like", { id, type, operation }).catch(ignore);
}

/** Null when the like could not be stored. */
export async function createLike(userId: string, product: LikedItem): Promise<UserLike | null> {
  try {
    const { id } = await createOnce(createUserProduct, { input: { userId, productID: product.id } });
    recentLikes.add(product.id, { id });
    await updateProductLikesInTheBackend(product, "+");
    return { id };
  } catch {
    return null;
  }
}

/** Gives the like that the user then has: null, or the given one when it could not be removed. */
export async function deleteLike(like: UserLike, product: LikedItem): Promise<UserLike | null> {
  try {
    await getClient().graphql({ query: deleteUserProduct, variables: { input: { id: like.id } } });
    recentLikes.add(product.id, null);
    await updateProductLikesInTheBackend(product, "-");
    return null;
  } catch {
    return like;
  }
}
