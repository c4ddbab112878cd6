/*
 * Draws one square, pressable tile of a grid from a ready GridItem. The item's colour fills the
 * ground, its picture lies over that, and its title is handed to GameImage as the fallback. The
 * tile keeps no state: the parent says whether it is opened or selected and hears of presses
 * through onPress.
 */
import { StyleSheet, Text, View } from "react-native";
import { MINI_COLORS } from "@/features/interactive-kit/colors";
import { GameImage } from "@/features/interactive-kit/pictures/GameImage";
import { inkOn } from "@/features/interactive-kit/pictures/imageColors";
import { ScalePressable } from "@/ui/press/ScalePressable";
import type { GridItem } from "./grid";

/**
 * Opened adds the tick and selected the thicker border, and both may hold at once. Small touches
 * nothing but the fallback title.
 */
type Props = { item: GridItem; opened: boolean; selected: boolean; small: boolean; onPress: () => void };

/**
 * The title is in the label too, because a picture may take the place of the written one. The text
 * colour comes from inkOn, so that it follows whatever ground the item has.
 */
export function GridTile({ item: { title, picture, color }, opened, selected, small, onPress }: Props) {
  return (
    <ScalePressable
      aria-label={opened ? `${title}, explorado` : title}
      pressedScale={0.95}
      onPress={onPress}
      style={[styles.tile, { backgroundColor: color }]}
    >
      <GameImage
        asset={picture}
        style={StyleSheet.absoluteFill}
        fallback={
          <Text
            numberOfLines={5}
            adjustsFontSizeToFit
            minimumFontScale={0.75}
            style={[styles.title, small && styles.smallTitle, { color: inkOn(color) }]}
          >
            {title}
          </Text>
        }
      />
      {/* Drawn over the content, so that the thicker border moves nothing. */}
      <View style={[StyleSheet.absoluteFill, styles.border, selected && styles.selected]} />
      {opened && (
        <View style={styles.badge}>
          <Text style={styles.check}>✓</Text>
        </View>
      )}
    </ScalePressable>
  );
}

/**
 * The border overlay repeats the tile's radius of 18, so a change to one needs the other.
 */
const styles = StyleSheet.create({
  tile: { width: "100%", aspectRatio: 1, justifyContent: "center", overflow: "hidden", borderRadius: 18 },
  title: { padding: 7, fontSize: 17, fontWeight: "800", textAlign: "center" },
  smallTitle: { paddingHorizontal: 3, fontSize: 12 },
  border: { borderRadius: 18, borderWidth: 1, borderColor: "rgba(11,16,32,0.12)" },
  selected: { borderWidth: 3, borderColor: MINI_COLORS.blue },
  badge: {
    position: "absolute",
    top: 7,
    right: 7,
    width: 24,
    height: 24,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 12,
    backgroundColor: MINI_COLORS.green,
  },
  check: { fontSize: 13, lineHeight: 17, fontWeight: "900", color: "#FFFFFF" },
});
