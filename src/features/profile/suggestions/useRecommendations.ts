import { getTopProducts } from "@/backend/catalog/topProducts";
import { getProductRecommendations } from "@/backend/search/recommendations";
import type { CardItem } from "@/ui/cards/cardItem";
import { loadedValue, useRequest } from "@/ui/useRequest";

/** In the order of the ids, whichever answer comes first. An item related to several keeps its first place. */
async function relatedItems(searchIds: readonly string[]): Promise<CardItem[]> {
  const distinct = [...new Set(searchIds)].filter(Boolean);
  const items = (await Promise.all(distinct.map((id) => getProductRecommendations(id)))).flat();
  return items.filter(({ id }, place) => id && items.findIndex((item) => item.id === id) === place);
}

/** What is related to the given items, or else the most liked ones. Null until there are ids and a list for them. */
export function useRecommendations(searchIds: readonly string[] | null): CardItem[] | null {
  const mostLiked = loadedValue(useRequest(getTopProducts).outcome)?.topProducts ?? null;
  const refresh = { enabled: searchIds !== null, refreshKey: searchIds?.join() };
  const related = loadedValue(useRequest(() => relatedItems(searchIds ?? []), "", refresh).outcome);
  return related?.length === 0 ? mostLiked : related;
}
