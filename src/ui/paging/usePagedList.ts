import { useEffect, useEffectEvent, useState } from "react";
import type { PagedResult } from "@/backend/graphql/paging";
import { useNextPage } from "./useNextPage";

type Loaded<Item> = PagedResult<Item> & { key: string | null; round: number; failed: boolean };

const NOTHING = { key: null, round: -1, failed: false, data: [], nextToken: null };

/**
 * A backend list, page by page. `key` names whose list it is (a user, a filter): when it changes the list starts over
 * and late pages of the old one are dropped; null loads nothing. `loadPage` reports a failure by rejecting.
 */
export function usePagedList<Item>(key: string | null, loadPage: (nextToken?: string) => Promise<PagedResult<Item>>) {
  const [round, setRound] = useState(0);
  const [loaded, setLoaded] = useState<Loaded<Item>>(NOTHING);
  const list: Loaded<Item> = loaded.key === key ? loaded : NOTHING;

  const loadFirstPage = useEffectEvent(() => loadPage());
  useEffect(() => {
    if (key === null) return;
    let wanted = true;
    loadFirstPage().then(
      (page) => wanted && setLoaded({ ...page, key, round, failed: false }),
      // A failed reload keeps what is on screen.
      () => wanted && setLoaded((held) => ({ ...(held.key === key ? held : NOTHING), key, round, failed: true })),
    );
    return () => {
      wanted = false;
    };
  }, [key, round]);

  const update = (change: (current: Loaded<Item>) => Loaded<Item>) =>
    setLoaded((current) => (current.key === key ? change(current) : current));
  const { loadMore, loadingMore, pageFailed } = useNextPage(list, update, loadPage);
  const pending = key !== null && list.round !== round;
  const reload = () => setRound((current) => current + 1);

  return {
    items: list.data,
    /** True until the first page has come or failed. */
    loading: pending && list.data.length === 0,
    /** True while `reload` runs under items that are already showing. */
    refreshing: pending && list.data.length > 0,
    failed: !pending && (list.failed || pageFailed),
    hasMore: list.nextToken !== null,
    loadingMore,
    loadMore,
    reload,
    /** Asks again for whatever failed. */
    retry: list.failed ? reload : loadMore,
    /** For an edit that the backend already knows of, such as a removed item. */
    setItems: (change: (items: Item[]) => Item[]) => update((current) => ({ ...current, data: change(current.data) })),
  };
}
