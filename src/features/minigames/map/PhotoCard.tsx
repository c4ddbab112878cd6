/*
 * Lays out the content of a point's card: a square photo, then the figures in a marked box, then
 * the description. A point without an image gets a large crosshairs sign in the photo's place, so
 * the card keeps its shape.
 */
import { StyleSheet, Text, View } from "react-native";
import { MINI_COLORS } from "@/features/interactive-kit/colors";
import { gameStyles } from "@/features/interactive-kit/gameStyles";
import { GameImage } from "@/features/interactive-kit/pictures/GameImage";
import { Crosshairs } from "./Crosshairs";
import type { MapPoint } from "./pointMap";

/**
 * Empty stats or description leave no gap. The choice ends in null because && would hand an empty
 * string itself to the View, and React Native wants strings inside Text.
 */
export function PhotoCard({ point: { image, stats, description } }: { point: MapPoint }) {
  return (
    <View style={styles.frame}>
      <View aria-hidden style={styles.photo}>
        {image ? <GameImage asset={image} style={StyleSheet.absoluteFill} /> : <Crosshairs size={84} color="#60A5FA" />}
      </View>
      {stats ? (
        <View style={styles.statsBox}>
          <Text style={styles.stats}>{stats}</Text>
        </View>
      ) : null}
      {description ? <Text style={gameStyles.bodyText}>{description}</Text> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { gap: 12, padding: 12, borderRadius: 18, borderWidth: 1, borderColor: MINI_COLORS.line },
  photo: {
    width: "100%",
    aspectRatio: 1,
    alignItems: "center",
    justifyContent: "center",
    overflow: "hidden",
    borderRadius: 12,
    backgroundColor: "#DBEAFE",
  },
  statsBox: { padding: 12, borderRadius: 8, borderLeftWidth: 4, borderColor: "#EF4444", backgroundColor: "#FEF2F2" },
  stats: { fontSize: 15, lineHeight: 21, fontWeight: "800", color: "#B91C1C" },
});
