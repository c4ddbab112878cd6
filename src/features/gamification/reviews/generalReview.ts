/*
 * Sends a user's rating and text to the backend as a record of type review, turning a failure into
 * false.
 */
import { createUserReview } from "@/backend/generated/operations/user";
import { getClient } from "@/backend/graphql/client";

/** Tells whether the review was stored. Never rejects. */
export async function addGeneralReview(
  rating: number,
  content: string,
  userID: string,
  productType?: string,
  platform?: string,
  pagePath?: string,
): Promise<boolean> {
  if (!userID) return false;
  // The await keeps a rejected request inside the try.
  try {
    const input = { rating, userID, content, platform, pagePath, productType, type: "review" };
    await getClient().graphql({ query: createUserReview, variables: { input } });
    return true;
  } catch {
    return false;
  }
}
