import splash from "@assets/images/splash.png";
import Ionicons from "@expo/vector-icons/Ionicons";
import { Image } from "expo-image";
import type { ReactNode } from "react";
import { Pressable, StyleSheet, Text, View } from "react-native";
import { isPresent } from "@/lib/lists";
import { secondsToMinutesString } from "@/lib/time";
import { productRoute } from "@/navigation/productRoutes";
import { useNavigate } from "@/navigation/useNavigate";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { textStyles } from "@/ui/theme/text";
import { type CardItem, PICTURE_PLACEHOLDER } from "./cardItem";
import { OzmiProgressIndicator } from "./OzmiProgressIndicator";

export const CARD_RADIUS = 20;

type Props = {
  element: CardItem;
  showPlayButton?: boolean;
  showProgressBar?: boolean;
  /** The picture keeps this height and the progress line adds to it. Without it the card fills its parent. */
  coverHeight?: number;
  lowPowerMode?: boolean;
  /** The read-only action row, shown on a bar at the foot unless there is a play button. */
  actions?: ReactNode;
};

/** A tall picture card that opens its item. */
export function FeedCard({ element, showPlayButton, showProgressBar, coverHeight, lowPowerMode, actions }: Props) {
  const navigate = useNavigate();
  const { type, title, percentage, current_minute } = element;
  const picture = type === "Playlist" ? element.thumbnail_img : element.feed_mobile_img;
  return (
    <View style={styles.fill}>
      <View style={[styles.cover, coverHeight ? { height: coverHeight } : styles.fill]}>
        <Image
          source={picture?.url || splash}
          placeholder={PICTURE_PLACEHOLDER}
          transition={lowPowerMode ? 0 : 120}
          cachePolicy="disk"
          recyclingKey={element.id}
          style={StyleSheet.absoluteFill}
        />
        <Pressable
          role="button"
          aria-label={title || "Abrir contenido"}
          onPress={() => navigate.open(productRoute(type, element.id))}
          style={({ pressed }) => [styles.touch, pressed && styles.pressed]}
        >
          {showPlayButton && (
            <View style={styles.play}>
              <Ionicons name="play" size={22} color={colors.black} style={styles.playGlyph} />
            </View>
          )}
        </Pressable>
        {!showPlayButton && actions && <View style={styles.actions}>{actions}</View>}
      </View>
      {showProgressBar && isPresent(percentage) && isPresent(current_minute) && (
        <View style={styles.progress}>
          <Text style={[textStyles.caption, styles.position]}>
            {secondsToMinutesString(Number(current_minute))} min
          </Text>
          <OzmiProgressIndicator value={percentage} height={6} borderRadius={3} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flexGrow: 1 },
  position: { fontFamily: fonts.medium, color: colors.grey },
  cover: { overflow: "hidden", borderRadius: CARD_RADIUS, backgroundColor: colors.surface },
  // The rim gives a dark picture an edge on a black screen.
  touch: {
    flex: 1,
    alignItems: "center",
    justifyContent: "flex-end",
    borderWidth: 1,
    borderRadius: CARD_RADIUS,
    borderColor: colors.hairline,
  },
  pressed: { backgroundColor: "#000000a0" },
  play: {
    width: 46,
    height: 46,
    marginBottom: 10,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 23,
    backgroundColor: colors.white,
    boxShadow: "0 2px 8px rgba(0,0,0,0.35)",
  },
  // A triangle looks centred only when it stands a little to the right.
  playGlyph: { marginLeft: 3 },
  actions: { position: "absolute", left: 0, right: 0, bottom: 0, backgroundColor: "rgba(0,0,0,0.6)" },
  progress: { gap: 5, paddingTop: 8, paddingHorizontal: 4 },
});
