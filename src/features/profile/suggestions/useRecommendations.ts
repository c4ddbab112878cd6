import { useEffect, useState } from "react";
import { getTopProducts } from "@/backend/catalog/topProducts";
import { getProductRecommendations } from "@/backend/search/recommendations";
import type { CardItem } from "@/ui/cards/cardItem";

/** In the order of the ids, whichever answer comes first. An item related to several keeps its first place. */
async function relatedItems(searchIds: readonly string[]): Promise<CardItem[]> {
  const distinct = [...new Set(searchIds)].filter(Boolean);
  const items = (await Promise.all(distinct.map((id) => getProductRecommendations(id)))).flat();
  return items.filter(({ id }, place) => id && items.findIndex((item) => item.id === id) === place);
}

/** What is related to the given items, or else the most liked ones. Null until there are ids and a list for them. */
export function useRecommendations(searchIds: readonly string[] | null): CardItem[] | null {
  const [mostLiked, setMostLiked] = useState<CardItem[] | null>(null);
  const [related, setRelated] = useState<CardItem[] | null>(null);

  useEffect(() => {
    void getTopProducts().then(({ topProducts }) => setMostLiked(topProducts));
  }, []);

  useEffect(() => {
    if (!searchIds) return;
    let outdated = false;
    void relatedItems(searchIds).then((items) => outdated || setRelated(items));
    return () => {
      outdated = true;
    };
  }, [searchIds]);

  return related?.length === 0 ? mostLiked : related;
}
