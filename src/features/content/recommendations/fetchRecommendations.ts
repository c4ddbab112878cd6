import { type ProductKind, searchRecordId } from "@/backend/catalog/ozmiProducts";
import { getTopProducts } from "@/backend/catalog/topProducts";
import { getProductRecommendations } from "@/backend/search/recommendations";

export type Recommendation = {
  id: string;
  type: ProductKind;
  title?: string | null;
  specialty?: string | null;
  square_thumbnail?: { url: string } | null;
};

export type Recommendations = { recommendations: readonly Recommendation[]; loading: boolean };

/** The items related to one, or the most liked when the search service knows of none. */
export async function fetchRecommendations(kind: ProductKind, id: string): Promise<Recommendation[]> {
  const related = await getProductRecommendations(searchRecordId(kind, id));
  return related.length > 0 ? related : (await getTopProducts()).topProducts;
}
