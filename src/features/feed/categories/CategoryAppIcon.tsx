/*
 * Draws one tile of the category grid: a square, an optional badge over its corner and a title of
 * up to two lines, all within a single pressable. A tile with an image shows it; one without gets
 * a dashed gradient square with a plus sign. The parent decides the size and what a press does, so
 * columns and routes stay out of here.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { Image } from "expo-image";
import { LinearGradient } from "expo-linear-gradient";
import { StyleSheet, Text, View } from "react-native";
import { ScalePressable } from "@/ui/press/ScalePressable";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { TEAL } from "../notebookFeatures";
import type { CategoryTile } from "./tiles";

/**
 * The size is both the side of the square and the width of the whole tile; the label adds its
 * height below.
 */
type Props = { item: CategoryTile; size: number; onPress: () => void };

export function CategoryAppIcon({ item: { title, badge, image }, size, onPress }: Props) {
  // The radius grows with the tile: 103 gives round(18.54) = 19. The square clips the picture to
  // these corners.
  const square = [styles.square, { width: size, height: size, borderRadius: Math.round(size * 0.18) }];
  return (
    <ScalePressable
      aria-label={title}
      pressedScale={0.96}
      pressedOpacity={0.76}
      onPress={onPress}
      style={{ width: size }}
    >
      {image ? (
        <View style={square}>
          <Image source={image} style={StyleSheet.absoluteFill} />
        </View>
      ) : (
        <LinearGradient
          colors={["#1b1f21", "#0b0d0e"]}
          start={{ x: 0.08, y: 0.04 }}
          end={{ x: 0.94, y: 1 }}
          style={[square, styles.suggestion]}
        >
          <View style={styles.band} />
          <View style={styles.plate}>
            <Ionicons name="add" size={28} color={TEAL} />
          </View>
        </LinearGradient>
      )}
      {badge && <Text style={styles.badge}>{badge}</Text>}
      <View style={styles.label}>
        <Text numberOfLines={2} style={styles.title}>
          {title}
        </Text>
      </View>
    </ScalePressable>
  );
}

/**
 * The suggestion style follows the square in the list, so its shadow replaces the darker one.
 * Suffixes such as 22 and 1f append an alpha byte, which needs TEAL to be a six-digit hex colour.
 * A label reaches 8 into each gap of 18, leaving 2 between neighbours, and its minimum height of
 * 30 is two lines of 15, so short and long titles keep the rows level.
 */
const styles = StyleSheet.create({
  square: {
    overflow: "hidden",
    borderCurve: "continuous",
    backgroundColor: colors.raised,
    boxShadow: "0 8px 18px rgba(0,0,0,0.45)",
  },
  suggestion: {
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderStyle: "dashed",
    borderColor: TEAL,
    boxShadow: `0 6px 18px ${TEAL}22`,
  },
  band: { position: "absolute", top: 0, left: 0, right: 0, height: "46%", backgroundColor: "rgba(255,255,255,0.03)" },
  plate: {
    width: 48,
    height: 48,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 24,
    backgroundColor: `${TEAL}1f`,
  },
  badge: {
    position: "absolute",
    top: 8,
    right: 8,
    overflow: "hidden",
    paddingHorizontal: 6,
    paddingVertical: 3,
    borderRadius: 8,
    backgroundColor: colors.scrim,
    color: colors.white,
    fontFamily: fonts.bold,
    fontSize: 7,
    letterSpacing: 0.6,
  },
  // Reaches into the gaps between the tiles, where a long word has room in large text.
  label: { minHeight: 30, marginTop: 8, marginHorizontal: -8 },
  title: {
    color: colors.white,
    fontFamily: fonts.bold,
    fontSize: 12,
    lineHeight: 15,
    textAlign: "center",
  },
});
