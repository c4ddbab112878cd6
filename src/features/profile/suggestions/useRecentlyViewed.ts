import { getUserViewedProducts } from "@/backend/progress/recentlyViewed";
import { loadedValue, useRequest } from "@/ui/useRequest";

type Result = Awaited<ReturnType<typeof getUserViewedProducts>>;

const NOTHING_YET: Result = { viewedProducts: [], algoliaRecommendInput: [], error: null };

/** Read once for each mount, not at each visit of the tab. */
export function useRecentlyViewed() {
  const result = loadedValue(useRequest(getUserViewedProducts).outcome) ?? NOTHING_YET;
  const { viewedProducts: data, algoliaRecommendInput, error } = result;
  return { viewedProducts: { data, loading: result === NOTHING_YET, error }, algoliaRecommendInput };
}
