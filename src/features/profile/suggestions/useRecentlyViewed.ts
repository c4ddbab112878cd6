import { useEffect, useState } from "react";
import { getUserViewedProducts } from "@/backend/progress/recentlyViewed";

type Result = Awaited<ReturnType<typeof getUserViewedProducts>>;

const NOTHING_YET: Result = { viewedProducts: [], algoliaRecommendInput: [], error: null };

/** Read once for each mount, not at each visit of the tab. */
export function useRecentlyViewed() {
  const [result, setResult] = useState(NOTHING_YET);
  useEffect(() => {
    void getUserViewedProducts().then(setResult);
  }, []);

  const { viewedProducts: data, algoliaRecommendInput, error } = result;
  return { viewedProducts: { data, loading: result === NOTHING_YET, error }, algoliaRecommendInput };
}
