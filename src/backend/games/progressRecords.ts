import { present } from "@/lib/lists";
import {
  createViewedProductProgress,
  updateViewedProductProgress,
  viewedProductByUserProgress,
} from "../generated/operations/games";
import type { CreateViewedProductInput, UpdateViewedProductInput } from "../generated/types";
import { graphqlWithAuthFallback } from "../graphql/authFallback";
import type { RecordOf } from "../graphql/typedDocument";
import { readGameData } from "./gameErrors";

// Unlike the progress of videos and courses, these reject on failure and count no views: a game has a record for each
// run, and a read that failed must never start a new one.

/** The record of one run of a game, or of one chapter played in it. */
export type GameProgressRecord = RecordOf<typeof createViewedProductProgress>;

/** The user's newest record of a game or chapter. Null only when there is none. */
export async function getViewedProductByUserProgress(
  email: string,
  productID: string,
): Promise<GameProgressRecord | null> {
  const data = await readGameData({
    query: viewedProductByUserProgress,
    variables: { productID, userId: { eq: email }, sortDirection: "DESC", limit: 20 },
  });
  // The index sorts by user, so it leaves the order of one user's records open.
  return present(data.viewedProductByUser.items).sort((a, b) => b.createdAt.localeCompare(a.createdAt))[0] ?? null;
}

export async function createViewedProductByUserProgress(
  userId: string,
  productID: string,
  productType: "InteractiveGame" | "Lesson",
  fields: Partial<CreateViewedProductInput> = {},
): Promise<GameProgressRecord | null> {
  const input = { userId, productID, productType, finished: false, type: "ViewedProduct", views: 1, ...fields };
  const { data } = await graphqlWithAuthFallback({ query: createViewedProductProgress, variables: { input } });
  return data?.createViewedProduct ?? null;
}

export async function updateViewedProductByUserProgress(
  input: UpdateViewedProductInput,
): Promise<GameProgressRecord | null> {
  const { data } = await graphqlWithAuthFallback({ query: updateViewedProductProgress, variables: { input } });
  return data?.updateViewedProduct ?? null;
}
