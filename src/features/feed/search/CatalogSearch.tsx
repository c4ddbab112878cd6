import type { PropsWithChildren } from "react";
import { Configure, InstantSearch, useInfiniteHits, useInstantSearch } from "react-instantsearch-core";
import { getSearchClient, searchIndexName } from "@/backend/search/searchClient";
import { numberOf, textOf } from "@/lib/looseValues";
import { LoadFailure } from "@/ui/loading/LoadFailure";

type Props = PropsWithChildren<{ filters: string; hitsPerPage: number }>;

/** One search over the catalog index, whose hits and query the children share. */
export function CatalogSearch({ children, ...configuration }: Props) {
  return (
    <InstantSearch
      searchClient={getSearchClient()}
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

/** The props of a list that shows the hits so far and asks for the next page near its end. */
export function useHitList() {
  const { items, isLastPage, showMore } = useInfiniteHits({ escapeHTML: false });
  const { status, refresh } = useInstantSearch({ catchError: true });
  return {
    data: items.map(readHit),
    keyExtractor: (hit: SearchHit) => hit.objectID,
    ListEmptyComponent:
      status === "error" ? <LoadFailure message="No se pudo completar la búsqueda." onRetry={refresh} /> : null,
    onEndReachedThreshold: 0.1,
    onEndReached: () => {
      if (!isLastPage) showMore();
    },
  };
}
