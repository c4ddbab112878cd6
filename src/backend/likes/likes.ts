import { ignore } from "@/lib/errors";
import { createUserProduct, deleteUserProduct } from "../generated/operations/standard";
import { getClient } from "../graphql/client";
import { isConditionFailure } from "../graphql/failures";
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

/** The writes that have failed. Each may have been stored all the same, and is then still to be counted. */
const doubtful = new Set<string>();

/** Counts the like only if `write` has changed something: another device may have done the same before. */
async function countOnce(product: LikedItem, operation: "+" | "-", id: string, write: () => Promise<boolean>) {
  const key = operation + id;
  const hasChanged = await write().catch((error) => {
    doubtful.add(key);
    throw error;
  });
  const isNews = doubtful.delete(key) || hasChanged;
  recentLikes.add(product.id, operation === "+" ? { id } : null);
  if (isNews) await updateProductLikesInTheBackend(product, operation);
}

/** Null when the like could not be stored. Its id makes those of a user's devices one like. */
export async function createLike(userId: string, product: LikedItem): Promise<UserLike | null> {
  const id = `${product.id} ${userId}`;
  const variables = { input: { id, userId, productID: product.id } };
  const create = () =>
    getClient()
      .graphql({ query: createUserProduct, variables })
      .then(
        () => true,
        (error) => (isConditionFailure(error) ? false : Promise.reject(error)),
      );
  try {
    await countOnce(product, "+", id, create);
    return { id };
  } catch {
    return null;
  }
}

/** Gives the like that the user then has: null, or the given one when it could not be removed. */
export async function deleteLike(like: UserLike, product: LikedItem): Promise<UserLike | null> {
  const request = { query: deleteUserProduct, variables: { input: { id: like.id } } };
  const remove = async () => Boolean((await getClient().graphql(request)).data.deleteUserProduct);
  try {
    await countOnce(product, "-", like.id, remove);
    return null;
  } catch {
    return like;
  }
}
