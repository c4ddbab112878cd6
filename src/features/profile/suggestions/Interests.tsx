import { CarouselCard } from "./CarouselCard";
import { useRecommendations } from "./useRecommendations";

type Props = {
  /** The search ids of the recently viewed items. */
  algoliaRecommendInput: readonly string[];
  /** Whether those are still being read. */
  loading: boolean;
};

export function Interests({ algoliaRecommendInput, loading }: Props) {
  const items = useRecommendations(loading ? null : algoliaRecommendInput);
  return <CarouselCard title="Te podría interesar:" products={{ data: items ?? [], loading: items === null }} />;
}
