import { getUserViewedProducts } from "@/backend/progress/recentlyViewed";
import { useRetryOnReturn } from "@/navigation/useOnReturn";
import { loadedValue, useRequest } from "@/ui/useRequest";

type Result = Awaited<ReturnType<typeof getUserViewedProducts>>;

const NOTHING_YET: Result = { viewedProducts: [], algoliaRecommendInput: [], error: null };

/** Read once for each mount, not at each visit of the tab, unless it failed. */
export function useRecentlyViewed() {
  const { outcome, retry } = useRequest(getUserViewedProducts);
  const result = loadedValue(outcome) ?? NOTHING_YET;
  const { viewedProducts: data, algoliaRecommendInput, error } = result;
  useRetryOnReturn(error !== null, retry);
  return { viewedProducts: { data, loading: result === NOTHING_YET, error }, algoliaRecommendInput };
}
