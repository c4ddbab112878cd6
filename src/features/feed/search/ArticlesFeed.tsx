/*
 * Lists the published-status articles of the search index without a search box, each row linking
 * to its article. ArticlesFeed sets up the search and its filter, the list inside takes its hits
 * and paging from useHitList, and each hit becomes one row.
 */
import { FlashList } from "@shopify/flash-list";
import { Pressable, StyleSheet, Text, View, type ViewStyle } from "react-native";
import { productRoute } from "@/navigation/productRoutes";
import { useNavigate } from "@/navigation/useNavigate";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { articleSummary } from "../catalog/cardTexts";
import { CatalogSearch, type SearchHit, useHitList } from "./CatalogSearch";

type Props = { contentContainerStyle: ViewStyle };

/**
 * The list is a separate component because useHitList reads the search context, which exists only
 * below CatalogSearch. The filter admits articles alone, which is why the rows can use a fixed
 * "Article" route.
 */
export function ArticlesFeed(props: Props) {
  return (
    <CatalogSearch filters="status:1 AND type:Article" hitsPerPage={20}>
      <ArticlesFeedList {...props} />
    </CatalogSearch>
  );
}

function ArticlesFeedList(props: Props) {
  // The props of useHitList come second and would win over a caller's prop of the same name. No
  // query is passed, so its retry works with the default empty one.
  return <FlashList {...props} {...useHitList()} renderItem={({ item }) => <ArticlesFeedItem item={item} />} />;
}

function ArticlesFeedItem({ item }: { item: SearchHit }) {
  const navigate = useNavigate();
  // The item's version decides how much of the description is used: "Uno. Dos." stays whole in
  // version 1 and becomes "Uno." in version 2. A null summary leaves its line out.
  const summary = articleSummary(item.description, item.version);
  return (
    <Pressable
      role="link"
      aria-label={item.title}
      onPress={() => navigate.open(productRoute("Article", item.id))}
      style={styles.row}
    >
      <Text style={[textStyles.caption, styles.date]}>{item.date}</Text>
      <View style={styles.texts}>
        <Text style={[textStyles.strong, styles.title]}>{item.title}</Text>
        <Text style={[textStyles.caption, styles.small]}>{item.doctor}</Text>
        {summary && <Text style={[textStyles.body, styles.small]}>{summary}</Text>}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    gap: 10,
    padding: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.hairline,
  },
  date: { flex: 1, paddingTop: 4, fontSize: 10, textTransform: "uppercase" },
  texts: { flex: 4, gap: 5 },
  title: { fontSize: 16 },
  small: { fontSize: 14, lineHeight: 19 },
});
