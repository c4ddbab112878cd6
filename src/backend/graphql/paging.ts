/** Left out, it asks for the first page; null says that there is no further page. */
export type PageToken = string | null | undefined;

export interface Page<Item> {
  items: Item[];
  nextToken: string | null;
}

export interface PagedResult<Item> {
  data: Item[];
  nextToken: string | null;
}

/**
 * Reads one page of a list. Past its end nothing is sent, since the backend takes a null token for the start. A page
 * can come back empty and still have a next, which a screen would take for the end.
 */
export async function readPage<Item>(
  nextToken: PageToken,
  request: (nextToken: string | undefined) => Promise<Page<Item> | null | undefined>,
): Promise<PagedResult<Item>> {
  if (nextToken === null) return { data: [], nextToken: null };
  let page = await request(nextToken);
  while (page?.nextToken && page.items.length === 0) page = await request(page.nextToken);
  return { data: page?.items ?? [], nextToken: page?.nextToken ?? null };
}

/** The entries of all pages. One page that fails rejects. */
export async function readAllPages<Item>(
  request: (nextToken: string | undefined) => Promise<Page<Item> | null | undefined>,
): Promise<Item[]> {
  const items: Item[] = [];
  let nextToken: PageToken;
  while (nextToken !== null) {
    const page = await readPage(nextToken, request);
    items.push(...page.data);
    nextToken = page.nextToken;
  }
  return items;
}
