/*
 * Sends the rating and comment to the backend as one review record, and hands a failed request to
 * `ignore`.
 */
import { ignore } from "@/lib/errors";
import { createUserReview } from "../generated/operations/user";
import { getClient } from "../graphql/client";

/** Stores the user's rating of an AI answer. Never rejects. */
export async function addReview(rating: number, comment: string, userID: string, context?: string): Promise<void> {
  // With the context "Chat" this gives "Chat | Comentario: Bien"; without one, no separator
  // appears.
  const content = [context, `Comentario: ${comment}`].filter(Boolean).join(" | ");
  const input = { rating, userID, content, productType: "OzmiAIDemo", type: "review" };
  await getClient().graphql({ query: createUserReview, variables: { input } }).catch(ignore);
}
