import { type PropsWithChildren, useEffect, useLayoutEffect, useState } from "react";
import { Configure, InstantSearch, useInfiniteHits, useInstantSearch } from "react-instantsearch-core";
import { getSearchClient, searchIndexName } from "@/backend/search/searchClient";
import { ignore } from "@/lib/errors";
import { numberOf, textOf } from "@/lib/looseValues";
import { PageFooter } from "@/ui/paging/PageFooter";
import { colors } from "@/ui/theme/colors";
import { showErrorToast } from "@/ui/toast/toast";
import { EmptyList } from "../EmptyList";

const FAILED = "No se pudo completar la búsqueda.";

type Props = PropsWithChildren<{ filters: string; hitsPerPage: number }>;

/** The search view throws a failure that reaches it after it has gone, so such a request is left unanswered. */
function createViewClient() {
  const shared = getSearchClient();
  let attached = false;
  const client: typeof shared = {
    ...shared,
    search: (...request) =>
      shared.search<never>(...request).catch((error) => (attached ? Promise.reject(error) : new Promise(ignore))),
  };
  function attach() {
    attached = true;
    return () => {
      attached = false;
    };
  }
  return { client, attach };
}

/** One search over the catalog index, whose hits and query the children share. */
export function CatalogSearch({ children, ...configuration }: Props) {
  const [{ client, attach }] = useState(createViewClient);
  useLayoutEffect(attach, [attach]);
  return (
    <InstantSearch
      searchClient={client}
      indexName={searchIndexName("articlesAndAllProducts")}
      future={{ preserveSharedStateOnUnmount: true }}
    >
      <Configure {...configuration} />
      {children}
    </InstantSearch>
  );
}

function readHit(hit: Record<string, unknown> & { objectID: string }) {
  return {
    objectID: hit.objectID,
    id: textOf(hit.id) ?? "",
    type: textOf(hit.type) ?? "",
    title: textOf(hit.title) ?? "",
    specialty: textOf(hit.specialty),
    date: textOf(hit.date),
    doctor: textOf(hit.doctor),
    description: textOf(hit.description),
    version: numberOf(hit.version),
  };
}

export type SearchHit = ReturnType<typeof readHit>;

/** The props of a list of the hits so far, which asks for the next page near its end. `query` is the last one sent. */
export function useHitList(query = "") {
  const { items, isLastPage, showMore } = useInfiniteHits({ escapeHTML: false });
  const { status, results, refresh, setIndexUiState } = useInstantSearch({ catchError: true });
  const failed = status === "error";
  // Before the first answer the view holds made-up results.
  const answered = failed || (status === "idle" && !results.__isArtificial);
  // The hits of before stay, and would pass for the answer to a query that failed.
  const failedOverHits = failed && items.length > 0;
  useEffect(() => {
    if (failedOverHits) showErrorToast(FAILED, colors.error);
  }, [failedOverHits]);

  function retry() {
    // After a failure the view falls back to the last query that was answered.
    if (results.query !== query) setIndexUiState({ query });
    else if (items.length > 0) showMore();
    else refresh();
  }

  return {
    data: items.map(readHit),
    keyExtractor: (hit: SearchHit) => hit.objectID,
    maintainVisibleContentPosition: { disabled: true },
    ListEmptyComponent: answered ? (
      <EmptyList failed={failed} failure={FAILED} nothing="No encontramos resultados." onRetry={retry} />
    ) : null,
    ListFooterComponent: <PageFooter loading={!failed && status !== "idle"} failed={failedOverHits} onRetry={retry} />,
    onEndReachedThreshold: 0.1,
    // The list reports its end anew at every change of status, and a page that another request overtakes is lost.
    onEndReached: () => {
      if (status === "idle" && !isLastPage) showMore();
    },
  };
}
