/*
 * Shows one feed collection in two columns and asks for the next page as the user nears the end.
 * useCatalogList ties the collection, its setter and the page loader for the type together, while
 * a retry on an empty list runs the feed's fetchFeedData instead. While the collection loads,
 * nulls take the place of items, and each is drawn as a skeleton.
 */
import { FlashList, type FlashListProps } from "@shopify/flash-list";
import type { ReactNode } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { publishedPages } from "@/backend/catalog/publishedPages";
import type { PagedResult } from "@/backend/graphql/paging";
import { Skeleton } from "@/ui/loading/Skeleton";
import { PageFooter } from "@/ui/paging/PageFooter";
import { useNextPage } from "@/ui/paging/useNextPage";
import { useSingleRun } from "@/ui/useSingleRun";
import { EmptyList } from "../EmptyList";
import { useFeed } from "../state/FeedContext";
import type { FeedCollections, FeedItems } from "../state/feedState";
import { COVER_RADIUS, CompactFeedCard, type PagedType } from "./CompactFeedCard";
import { PodcastCard } from "./PodcastCard";

type ListType = PagedType | "podcasts";
/**
 * Mapped over the type, so a loader that returns items of another collection does not compile.
 */
type PageLoaders = {
  [Type in ListType]: (page: { limit: number; nextToken: string }) => Promise<PagedResult<FeedItems[Type]>>;
};

// The feed holds every episode that there is to show.
const PAGES: PageLoaders = { ...publishedPages, podcasts: async () => ({ data: [], nextToken: null }) };
/**
 * Six nulls fill three rows of two.
 */
const PLACEHOLDERS = Array.from({ length: 6 }, () => null);

/** One of the feed's own collections. Its further pages go into the feed too, and so outlive this list. */
function useCatalogList<Type extends ListType>(type: Type) {
  const feed = useFeed();
  const collections: FeedCollections = feed;
  const collection = collections[type];
  const paging = useNextPage<FeedItems[Type], FeedCollections[Type]>(collection, feed.createSetter(type), (nextToken) =>
    PAGES[type]({ limit: 50, nextToken }),
  );
  return { collection, reload: useSingleRun(feed.fetchFeedData), ...paging };
}

type Props = Pick<FlashListProps<unknown>, "refreshControl" | "contentContainerStyle"> & {
  type: ListType;
  /** What stands above and below the items when the list is the body of a longer page. */
  header?: ReactNode;
  footer?: ReactNode;
};

export function ProductVerticalFeedList({ type, header, footer, ...list }: Props) {
  const { collection, reload, loadMore, loadingMore, pageFailed } = useCatalogList(type);
  // The 50 is the padding of the left and right styles: 20 at each outer edge and 5 on either side
  // of the middle. A width of 390 gives columns of 170 and a cover of 1.3 times that, 221.
  const coverHeight = 1.3 * ((useWindowDimensions().width - 50) / 2);

  // Placeholders count as data, so the empty notice can appear only once the collection has
  // stopped loading and holds nothing. The even or odd index tells the column, and a failed page
  // is retried through the same loadMore that scrolling calls.
  return (
    <FlashList<FeedItems[ListType] | null>
      {...list}
      data={collection.loading ? PLACEHOLDERS : collection.data}
      numColumns={2}
      keyExtractor={(item, index) => item?.id ?? `placeholder-${index}`}
      renderItem={({ item, index }) => (
        <View style={index % 2 === 0 ? styles.left : styles.right}>
          <ProductVerticalFeedItem item={item} coverHeight={coverHeight} />
        </View>
      )}
      onEndReached={loadMore}
      onEndReachedThreshold={0.7}
      // Holding the first visible card in place would put what a reload brings above the top of the screen.
      maintainVisibleContentPosition={{ disabled: true }}
      showsVerticalScrollIndicator={false}
      ListHeaderComponent={<View>{header}</View>}
      ListEmptyComponent={<EmptyList loading={reload.busy} failed={collection.failed === true} onRetry={reload.run} />}
      ListFooterComponent={
        <>
          <PageFooter loading={loadingMore} failed={pageFailed} onRetry={loadMore} />
          {footer}
        </>
      }
    />
  );
}

function ProductVerticalFeedItem({ item, coverHeight }: { item: FeedItems[ListType] | null; coverHeight: number }) {
  if (!item) return <Skeleton height={coverHeight} radius={COVER_RADIUS} />;
  // Among these item types release_date marks a podcast episode, so its absence selects the
  // ordinary card.
  if (!("release_date" in item)) return <CompactFeedCard element={item} coverHeight={coverHeight} />;
  // PodcastCard fills its parent, so the height has to be set here.
  return (
    <View style={[styles.podcast, { height: coverHeight + 40 }]}>
      <PodcastCard element={item} />
    </View>
  );
}

const styles = StyleSheet.create({
  left: { paddingLeft: 20, paddingRight: 5, paddingBottom: 14 },
  right: { paddingLeft: 5, paddingRight: 20, paddingBottom: 14 },
  podcast: { marginBottom: 6 },
});
