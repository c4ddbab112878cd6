import { highestBy, present } from "@/lib/lists";
import {
  createViewedProductProgress,
  getGameRecord,
  updateViewedProductProgress,
  viewedProductByUserProgress,
} from "../generated/operations/games";
import type { CreateViewedProductInput, UpdateViewedProductInput } from "../generated/types";
import { graphqlWithAuthFallback } from "../graphql/authFallback";
import { required } from "../graphql/required";
import type { RecordOf } from "../graphql/typedDocument";
import { readGameData } from "./gameErrors";
import { parseJSON } from "./gameSettings";

// Unlike the progress of videos and courses, these reject on failure and count no views: a game has a record for each
// run, and a read that failed must never start a new one.

/** The record of one run of a game, or of one chapter played in it. */
export type GameProgressRecord = RecordOf<typeof createViewedProductProgress>;

export const holdsPass = (record: Pick<GameProgressRecord, "customData">) =>
  Boolean(parseJSON(record.customData).passed);

/**
 * The record in use, or null when there is none: a pass, else the one written last. A restart leaves the earlier run
 * untouched, and of two records that were created together only one is played in.
 */
export const presentRecord = (records: readonly GameProgressRecord[]) =>
  highestBy(records, (record) => [Number(holdsPass(record)), Date.parse(record.updatedAt)]);

/** The record as it is now, which an index may not show yet. Null when there is none. */
export async function getProgressRecord(id: string): Promise<GameProgressRecord | null> {
  return (await readGameData({ query: getGameRecord, variables: { id } })).getViewedProduct;
}

/** A user has one of a game for each run, and of a chapter too. They come in no order, so a page has to hold them all. */
export async function getViewedProductByUserProgress(email: string, productID: string): Promise<GameProgressRecord[]> {
  const variables = { productID, userId: { eq: email }, sortDirection: "DESC", limit: 100 } as const;
  const data = await readGameData({ query: viewedProductByUserProgress, variables });
  return present(data.viewedProductByUser.items);
}

export async function createViewedProductByUserProgress(
  userId: string,
  productID: string,
  productType: "InteractiveGame" | "Lesson",
  fields: Partial<CreateViewedProductInput> = {},
): Promise<GameProgressRecord> {
  const input = { userId, productID, productType, finished: false, type: "ViewedProduct", views: 1, ...fields };
  const { data } = await graphqlWithAuthFallback({ query: createViewedProductProgress, variables: { input } });
  return required(data?.createViewedProduct);
}

export async function updateViewedProductByUserProgress(input: UpdateViewedProductInput): Promise<GameProgressRecord> {
  const { data } = await graphqlWithAuthFallback({ query: updateViewedProductProgress, variables: { input } });
  return required(data?.updateViewedProduct);
}
