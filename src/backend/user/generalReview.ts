import { createUserReview } from "../generated/operations/user";
import { createOnce } from "../graphql/repeatableWrites";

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
  try {
    const input = { rating, userID, content, platform, pagePath, productType, type: "review" };
    await createOnce(createUserReview, { input });
    return true;
  } catch {
    return false;
  }
}
