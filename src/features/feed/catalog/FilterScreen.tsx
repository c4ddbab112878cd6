/*
 * Picks the list for a catalog type: articles and playlists have feeds of their own, and the other
 * types share one paged list.
 */
import { StyleSheet } from "react-native";
import { TAB_BAR_HEIGHT } from "@/navigation/tabBar";
import { isCatalogType } from "../catalogTypes";
import { PlaylistFeed } from "../playlists/PlaylistFeed";
import { ArticlesFeed } from "../search/ArticlesFeed";
import { ProductVerticalFeedList } from "./ProductVerticalFeedList";

/** Everything of one kind. An unknown kind shows nothing. */
export function FilterScreen({ type }: { type: string | undefined }) {
  if (!isCatalogType(type)) return null;
  if (type === "all_articles") return <ArticlesFeed contentContainerStyle={styles.content} />;
  if (type === "playlists") return <PlaylistFeed />;
  // The key mounts a new list when the type changes, so scroll position and paging do not carry
  // over.
  return <ProductVerticalFeedList key={type} type={type} contentContainerStyle={styles.content} />;
}

const styles = StyleSheet.create({
  content: { paddingTop: 20, paddingBottom: TAB_BAR_HEIGHT + 20 },
});
