import { useRef, useState } from "react";
import type { PagedResult, PageToken } from "@/backend/graphql/paging";

type Paged<Item> = { data: readonly Item[]; nextToken?: PageToken };

/** Appends pages to a list whose state lives elsewhere. A failed page changes nothing, so the next call asks again. */
export function useNextPage<Item, List extends Paged<Item>>(
  list: List,
  setList: (update: (current: List) => List) => void,
  loadPage: (nextToken: string) => Promise<PagedResult<Item>>,
) {
  const askedTokens = useRef(new Set<string>());
  const [attempt, setAttempt] = useState<{ token: string; state: "loading" | "failed" } | null>(null);
  const token = list.nextToken;

  const loadMore = async () => {
    if (!token || askedTokens.current.has(token)) return;
    askedTokens.current.add(token);
    setAttempt({ token, state: "loading" });
    const page = await loadPage(token).catch(() => null);
    askedTokens.current.delete(token);
    setAttempt((current) => {
      if (current?.token !== token) return current;
      return page ? null : { token, state: "failed" };
    });
    if (!page) return;
    // After a reload the page no longer follows the last item, and would leave a gap or repeat items.
    setList((current) =>
      current.nextToken === token
        ? { ...current, data: [...current.data, ...page.data], nextToken: page.nextToken }
        : current,
    );
  };

  const state = attempt?.token === token ? attempt?.state : undefined;
  return { loadMore, loadingMore: state === "loading", pageFailed: state === "failed" };
}
