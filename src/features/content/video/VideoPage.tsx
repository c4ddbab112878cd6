/*
 * Lays out the ordinary page of a video item: the player fixed on top, and below it a scrolling
 * column with title, credits, actions, description, comments, suggestions and references.
 * Everything shown comes from the loaded `detail`, so nothing is fetched here. Differences between
 * kinds are read from `VIDEO_KINDS`, and comments and playlists open through the modal navigation.
 */
import { ScrollView, StyleSheet, Text, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { Interactions } from "@/features/actions/Interactions";
import { OpenCommentButton } from "@/features/actions/OpenCommentButton";
import { References } from "@/features/media/references/References";
import { useModalNavigation } from "@/navigation/useModalNavigation";
import { EnterpriseLink } from "@/ui/EnterpriseLink";
import { TeachersComponent } from "@/ui/teachers/TeachersComponent";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { OzmiList } from "../recommendations/OzmiList";
import { PagePlayer } from "./PagePlayer";
import type { VideoDetail } from "./useVideoDetail";
import { VIDEO_KINDS } from "./videoKinds";

/**
 * PagePlayer sits outside the ScrollView, so the picture stays in view while the text moves. It
 * takes the whole `detail` because it also needs the stream, the web path and the viewing record.
 */
export function VideoPage({ detail }: { detail: VideoDetail }) {
  const { kind, item, userLike, suggestions } = detail;
  // `folder` tells the download action where this kind belongs, "qx/" for a surgery. With
  // `creditsTeachers` false, as for a webinar, the teachers are passed as null and the `doctor`
  // text remains as the credit.
  const { folder, creditsTeachers } = VIDEO_KINDS[kind];
  // Both openers take the id together with the kind, since the id alone does not say which sort of
  // item is meant.
  const { openComments, openPlaylistMenu } = useModalNavigation();
  // Added to the column's own spacing: an inset of 34 gives 58 points below the references, and a
  // device without an inset still gets 24. It comes after `styles.content` in the array, so it
  // overrides that style's bottom padding of 16.
  const { bottom } = useSafeAreaInsets();

  return (
    <View style={styles.page}>
      <PagePlayer detail={detail} />
      <ScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }]}
      >
        <Text role="heading" style={[textStyles.heading, styles.title]}>
          {item.title}
        </Text>
        <TeachersComponent teachers={creditsTeachers ? item.teachers : null} author={item.doctor} isDark />
        <Interactions
          product={item}
          userLike={userLike}
          share
          download
          pathDownload={folder}
          ozmiMenuActive
          handlePlaylistSnapPress={() => openPlaylistMenu(item.id, kind)}
        />
        <Text style={[textStyles.body, styles.description]}>{item.desc}</Text>
        <EnterpriseLink link={item.enterprise_link} />
        <OpenCommentButton
          number_of_comments={item.number_of_comments}
          handleSnapPress={() => openComments(item.id, kind)}
        />
        <Text role="heading" style={[textStyles.heading, styles.suggestions]}>
          Sugerencias para ti:
        </Text>
        <OzmiList {...suggestions} />
        <References reference={item.reference} />
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.black },
  content: { padding: 16 },
  title: { fontSize: 22, lineHeight: 28 },
  description: { lineHeight: 22, marginBottom: 6 },
  suggestions: { marginVertical: 12, fontSize: 18 },
});
