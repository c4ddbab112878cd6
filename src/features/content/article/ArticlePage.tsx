/*
 * Puts a loaded article into one scroll view: header, body, then a button to further reading and
 * one to the comments. The body reports its own loading through a callback, and until then a
 * spinner stands above it. The theme and the kind of container come from the screen, and they
 * decide the colours and how the first button navigates.
 */
import { useState } from "react";
import { ScrollView, StyleSheet, useWindowDimensions, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { OpenCommentButton } from "@/features/actions/OpenCommentButton";
import { catalogRoute } from "@/navigation/routes";
import { useModalNavigation } from "@/navigation/useModalNavigation";
import { useNavigate } from "@/navigation/useNavigate";
import { useUser } from "@/session/UserContext";
import { LoadingComponent } from "@/ui/loading/LoadingComponent";
import { OzmiButton } from "@/ui/OzmiButton";
import { MainContent } from "@/ui/richText/MainContent";
import { colors } from "@/ui/theme/colors";
import { ArticleHeader } from "./ArticleHeader";
import type { Reading } from "./loadArticle";

type Props = { reading: Reading; isDark: boolean; inSheet: boolean };

export function ArticlePage({ reading, isDark, inSheet }: Props) {
  const navigate = useNavigate();
  const { article, body } = reading;
  // Offline, the button at the foot leads to the downloads rather than to the catalogue, and its
  // text changes with it.
  const { offlineMode } = useUser();
  const { openComments } = useModalNavigation();
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  // Starts true, and the spinner stays until MainContent calls the setter with false. MainContent
  // therefore has to be mounted while it loads; rendering it only afterwards would leave the
  // spinner forever.
  const [bodyLoading, setBodyLoading] = useState(true);
  // The light theme writes in the surface colour, the same one the screen uses as its dark
  // background.
  const color = isDark ? colors.white : colors.surface;
  // Tabs pushed from a sheet would open inside it.
  const goTo = inSheet ? navigate.backTo : navigate.open;

  // While the body loads, the content is at least one window high. The bottom inset keeps the last
  // button clear of the system's edge.
  return (
    <ScrollView contentContainerStyle={[{ paddingBottom: bottom }, bodyLoading && { minHeight: height }]}>
      <ArticleHeader reading={reading} color={color} />
      {bodyLoading && <LoadingComponent size="large" color={color} />}
      <MainContent content={body} isDark={isDark} setVisible={setBodyLoading} />
      <View style={styles.foot}>
        <OzmiButton
          text={offlineMode ? "Ir a mis descargas" : "Ver más articulos"}
          color="rgb(0, 146, 255)"
          letterColor={colors.white}
          onPress={() => goTo(offlineMode ? "/(tabs)/downloads" : catalogRoute("all_articles"))}
        />
        <OpenCommentButton
          number_of_comments={article.number_of_comments}
          isWhite={!isDark}
          handleSnapPress={() => openComments(article.id, "Article")}
        />
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({ foot: { gap: 8, padding: 20 } });
