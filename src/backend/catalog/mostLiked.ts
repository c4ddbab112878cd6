import { type Page, readAllPages } from "../graphql/paging";

/**
 * The most liked products of a type and status. Their index keeps status and likes as one text, in which 90 comes
 * after 386, so its first page need not hold them.
 */
export async function mostLikedProducts<Product extends { likes: number | null }>(
  limit: number,
  request: (nextToken: string | undefined) => Promise<Page<Product> | null | undefined>,
): Promise<Product[]> {
  const products = await readAllPages(request);
  return products.sort((left, right) => (right.likes ?? 0) - (left.likes ?? 0)).slice(0, limit);
}
