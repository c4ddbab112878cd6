/*
 * Draws one catalog item as a card: a cover with the view count in a bar along its bottom edge,
 * then the title and, where there is one, the doctor. A press gives a light haptic and opens the
 * product's route. The share button is laid over the bar by absolute position, so its place
 * follows from the cover height that the parent passes in.
 */
import splash from "@assets/images/splash.png";
import Ionicons from "@expo/vector-icons/Ionicons";
import { Image } from "expo-image";
import { Pressable, StyleSheet, Text, View } from "react-native";
import { formatViews } from "@/features/actions/counts";
import { OzmiShare } from "@/features/actions/OzmiShare";
import { productRoute } from "@/navigation/productRoutes";
import { useNavigate } from "@/navigation/useNavigate";
import { haptic } from "@/platform/haptics";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import type { FeedItems } from "../state/feedState";

export type PagedType = "surgeries" | "courses" | "talks" | "webinars" | "quizzes";

export const COVER_RADIUS = 14;
/**
 * Shared by the bar, the share button and the button's offset, which keeps them level: on a cover
 * of 200 the button spans 164 to 200.
 */
const BAR_HEIGHT = 36;

type Props = { element: FeedItems[PagedType]; coverHeight: number };

export function CompactFeedCard({ element, coverHeight }: Props) {
  const navigate = useNavigate();
  // Not every kind in the union declares this field, so it must be tested for before it is read.
  const doctor = "doctor" in element ? element.doctor : null;

  function open() {
    haptic("light");
    navigate.open(productRoute(element.type, element.id));
  }

  // The || lets an empty cover address fall back to the splash picture, as a missing one does.
  // recyclingKey clears the former picture when a list reuses this view for another item.
  return (
    <View>
      <Pressable
        role="link"
        aria-label={element.title ?? "Abrir contenido"}
        onPress={open}
        style={({ pressed }) => pressed && styles.pressed}
      >
        <View style={[styles.cover, { height: coverHeight }]}>
          <Image
            source={element.feed_mobile_img?.url || splash}
            recyclingKey={element.id}
            transition={300}
            style={StyleSheet.absoluteFill}
          />
          <View style={styles.bar}>
            <Ionicons name="eye-outline" size={15} color={colors.white} />
            <Text style={[textStyles.label, styles.views]}>{formatViews(element.views)}</Text>
          </View>
        </View>
        <Text numberOfLines={2} style={[textStyles.strong, styles.title]}>
          {element.title}
        </Text>
        {doctor ? (
          <Text numberOfLines={1} style={textStyles.caption}>
            {doctor}
          </Text>
        ) : null}
      </Pressable>
      {/* Beside the card rather than inside it, so that a screen reader can reach it. */}
      <View style={[styles.share, { top: coverHeight - BAR_HEIGHT }]}>
        <OzmiShare product={element} color={colors.white} size={18} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  pressed: { opacity: 0.7 },
  cover: {
    justifyContent: "flex-end",
    overflow: "hidden",
    borderRadius: COVER_RADIUS,
    backgroundColor: colors.surface,
  },
  bar: {
    height: BAR_HEIGHT,
    flexDirection: "row",
    alignItems: "center",
    gap: 5,
    paddingHorizontal: 10,
    backgroundColor: "rgba(0,0,0,0.65)",
  },
  views: { fontSize: 12 },
  share: { position: "absolute", right: 10, height: BAR_HEIGHT, justifyContent: "center" },
  title: { marginTop: 8, marginBottom: 2, fontSize: 13, lineHeight: 17 },
});
