import { z } from "zod";
import { present } from "@/lib/lists";
import { type KindFacts, withKindFacts } from "../catalog/ozmiProducts";
import { getSearchClient, searchIndexName } from "./searchClient";

const text = z.string().nullish().catch(null);
const count = z.number().nullish().catch(null);
/** The index holds ready addresses. */
const picture = z.looseObject({ url: z.string() }).nullish().catch(null);

const hit = z.looseObject({
  id: z.string(),
  type: z.string(),
  title: text,
  specialty: text,
  likes: count,
  number_of_comments: count,
  feed_mobile_img: picture,
  square_thumbnail: picture,
  thumbnail_img: picture,
});

export type RecommendedItem = z.infer<typeof hit> & KindFacts;

/** Up to five items related to a search record (see `searchRecordId`); none on any failure. */
export async function getProductRecommendations(objectID: string, filters = "status=1"): Promise<RecommendedItem[]> {
  try {
    const { results } = await getSearchClient().getRecommendations({
      requests: [
        {
          indexName: searchIndexName("allProducts"),
          model: "related-products",
          objectID,
          threshold: 0,
          maxRecommendations: 5,
          queryParameters: { filters },
          fallbackParameters: { filters },
        },
      ],
    });
    return withKindFacts(present(results[0]?.hits.map((item) => hit.safeParse(item).data)));
  } catch {
    return [];
  }
}
