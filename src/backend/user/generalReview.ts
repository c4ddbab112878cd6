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
    // Reviews are listed by these two, and a record is refused with an empty one.
    const about = { pagePath: pagePath || undefined, productType: productType || undefined };
    const input = { rating, userID, content, platform, ...about, type: "review" };
    await createOnce(createUserReview, { input });
    return true;
  } catch {
    return false;
  }
}
