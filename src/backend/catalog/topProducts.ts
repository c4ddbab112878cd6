/*
 * Gathers the most liked published items of five kinds into one list, adds each kind's path and
 * screen, and turns the stored pictures into ones with an address. The five reads run side by side
 * and succeed or fail together. The list is grouped by kind, not ranked across kinds, so its first
 * item need not have the most likes.
 */
import {
  coursesBySatusAndLikes,
  productByTypeAndStatusOrderByLikes,
  quizzesBySatusAndLikes,
  surgeriesBySatusAndLikes,
  talksBySatusAndLikes,
} from "../generated/operations/mostLiked";
import { queryGraphQLData } from "../graphql/authMode";
import { withImageUrl } from "../storage/addresses";
import { mostLikedProducts } from "./mostLiked";
import { withKindFacts } from "./ozmiProducts";

const TOP_THREE = { limit: 3, sortDirection: "DESC" } as const;
const PUBLISHED = { status: 1 };

export type TopProduct = Awaited<ReturnType<typeof readTopProducts>>[number];

async function readTopProducts() {
  // The first rejection rejects the whole read, which `getTopProducts` turns into an empty list.
  const [surgeries, courses, talks, quizzes, webinars] = await Promise.all([
    queryGraphQLData(surgeriesBySatusAndLikes, { ...PUBLISHED, ...TOP_THREE }),
    queryGraphQLData(coursesBySatusAndLikes, { ...PUBLISHED, ...TOP_THREE }),
    queryGraphQLData(talksBySatusAndLikes, { ...PUBLISHED, ...TOP_THREE }),
    queryGraphQLData(quizzesBySatusAndLikes, { ...PUBLISHED, ...TOP_THREE }),
    mostLikedProducts(TOP_THREE.limit, async (nextToken) => {
      // The key names the status alone, so products with any number of likes match; the ranking
      // and the cut to three follow once all pages are read.
      const variables = { type: "Webinar", statusLikes: { beginsWith: PUBLISHED }, nextToken };
      return (await queryGraphQLData(productByTypeAndStatusOrderByLikes, variables)).data
        .productByTypeAndStatusOrderByLikes;
    }),
  ]);
  // Items of unknown kind are dropped after the cut to three and not replaced, so a kind may give
  // fewer.
  return withKindFacts([
    ...surgeries.data.surgeriesBySatusAndLikes.items,
    ...courses.data.coursesBySatusAndLikes.items,
    ...talks.data.talksBySatusAndLikes.items,
    ...quizzes.data.quizzesBySatusAndLikes.items,
    ...webinars,
  ]).map((item) => ({
    ...item,
    feed_mobile_img: withImageUrl(item.feed_mobile_img),
    square_thumbnail: withImageUrl(item.square_thumbnail),
  }));
}

/** The three most liked surgeries, courses, talks, quizzes and webinars, in that order; none if any list fails. */
export async function getTopProducts(): Promise<{ topProducts: TopProduct[]; error: unknown }> {
  try {
    return { topProducts: await readTopProducts(), error: null };
  } catch (error) {
    // The error is handed back instead of thrown, which lets a caller tell a failure from a
    // catalogue without items.
    return { topProducts: [], error };
  }
}
