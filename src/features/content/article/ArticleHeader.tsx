/*
 * Draws the top of an article: cover, title, action buttons, abstract, author and date, all taken
 * from a loaded reading. It returns a fragment, so the cover stays outside the padded block and
 * spans the full width of the page's scroll view. Parts without a value become null and leave no
 * gap in the column.
 */
import { Image } from "expo-image";
import { StyleSheet, Text, View } from "react-native";
import { Interactions } from "@/features/actions/Interactions";
import { useModalNavigation } from "@/navigation/useModalNavigation";
import { textStyles } from "@/ui/theme/text";
import type { Reading } from "./loadArticle";

export function ArticleHeader({ reading, color }: { reading: Reading; color: string }) {
  // hasText governs what the action buttons receive: the body when it is true, otherwise null.
  const { article, body, hasText, dateLine, cover } = reading;
  const { openPlaylistMenu } = useModalNavigation();
  // Any version other than 1 is laid out as a translation: no subtitle, a little more space on
  // top, and an abstract cut at its first full stop. "Uno. Dos." becomes "Uno.", with the stop
  // added back because split removes it. An empty or missing abstract passes through unchanged and
  // is not drawn.
  const original = article.version === 1;
  // A translation's abstract runs to several paragraphs.
  const abstract = original ? article.abstract : article.abstract && `${article.abstract.split(".")[0]}.`;

  return (
    <>
      {cover ? <Image source={cover} transition={150} style={styles.cover} /> : null}
      <View style={[styles.block, !original && styles.lower]}>
        <Text role="heading" style={[textStyles.heading, styles.title, { color }]}>
          {article.title}
        </Text>
        {original && article.subtitle ? (
          <Text style={[textStyles.label, styles.subtitle]}>{article.subtitle}</Text>
        ) : null}
        <Interactions
          product={article}
          color={color}
          share
          download
          pathDownload="articles/"
          content={hasText ? body : null}
          ozmiMenuActive
          handlePlaylistSnapPress={() => openPlaylistMenu(article.id, "Article")}
        />
        {abstract ? <Text style={[textStyles.body, styles.abstract, { color }]}>{abstract}</Text> : null}
        {article.author ? <Text style={[textStyles.body, styles.byline, { color }]}>Por {article.author}</Text> : null}
        <Text style={[textStyles.label, styles.date]}>{dateLine}</Text>
        <View style={[styles.divider, { backgroundColor: color }]} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  cover: { width: "100%", height: 300 },
  block: { gap: 4, padding: 20 },
  lower: { marginTop: 10 },
  title: { fontSize: 22, lineHeight: 28 },
  subtitle: { fontSize: 16, color: "rgb(141,141,141)" },
  abstract: { marginBottom: 10, fontSize: 12, lineHeight: 15 },
  byline: { fontSize: 14 },
  date: { color: "rgb(133,133,133)" },
  divider: { height: 1, marginTop: 12 },
});
