import { present } from "@/lib/lists";
import { isProductKind, ozmiProducts, searchRecordId } from "../catalog/ozmiProducts";
import { viewedProductsByUserAndUpdatedAt } from "../generated/operations/progress";
import { getClient } from "../graphql/client";
import type { ItemOf, RecordOf } from "../graphql/typedDocument";
import { getUserEmail } from "../identity/currentUser";
import { withImageUrl } from "../storage/addresses";
import { withOwnProgress } from "./viewedProducts";

const SHOWN = 10;

export type RecentlyViewed = NonNullable<ReturnType<typeof toEntry>>;

/** Null for a kind that the list does not show, and for an item that has been deleted since. */
function toEntry(userId: string, record: ItemOf<RecordOf<typeof viewedProductsByUserAndUpdatedAt>>) {
  const { id, productType: kind } = record;
  if (!isProductKind(kind) || kind === "Article" || kind === "Playlist") return null;
  const item = record[kind === "Webinar" || kind === "Master" ? "Product" : kind];
  if (!item) return null;

  const [{ current_minute, percentage } = record] = withOwnProgress(userId, item.id, [record]);
  const element = {
    ...item,
    current_minute,
    percentage,
    feed_mobile_img: withImageUrl(item.feed_mobile_img),
    feed_desktop_img: withImageUrl(item.feed_desktop_img),
  };
  return { id, kind, path: ozmiProducts[kind].path + item.id, element };
}

/** Reads on past what the list does not show: one game leaves a record for each of its chapters. */
async function readLatest(userId: string): Promise<RecentlyViewed[]> {
  const shown: RecentlyViewed[] = [];
  let nextToken: string | null = null;
  do {
    const variables = { userId, sortDirection: "DESC", limit: nextToken ? 50 : SHOWN, nextToken } as const;
    const { data } = await getClient().graphql({ query: viewedProductsByUserAndUpdatedAt, variables });
    const page: RecordOf<typeof viewedProductsByUserAndUpdatedAt> = data.viewedProductsByUserAndUpdatedAt;
    for (const entry of present(page.items.map((record) => toEntry(userId, record)))) {
      // An item can have several records.
      if (!shown.some(({ path }) => path === entry.path)) shown.push(entry);
    }
    nextToken = page.nextToken;
  } while (nextToken && shown.length < SHOWN);
  return shown.slice(0, SHOWN);
}

/** The ten items that the user viewed last, with their search ids for asking what is related. */
export async function getUserViewedProducts(): Promise<{
  viewedProducts: RecentlyViewed[];
  algoliaRecommendInput: string[];
  error: unknown;
}> {
  try {
    const viewedProducts = await readLatest(await getUserEmail());
    const algoliaRecommendInput = viewedProducts.map(({ kind, element }) => searchRecordId(kind, element.id));
    return { viewedProducts, algoliaRecommendInput, error: null };
  } catch (error) {
    return { viewedProducts: [], algoliaRecommendInput: [], error };
  }
}
