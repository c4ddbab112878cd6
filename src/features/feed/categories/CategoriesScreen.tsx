/*
 * Draws the grid of category tiles and opens the route of the tile that is pressed. Offline mode
 * swaps the whole list for a shorter one; the layout stays the same.
 */
import { useEffect } from "react";
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useNavigate } from "@/navigation/useNavigate";
import { portraitUp } from "@/platform/orientation";
import { useUser } from "@/session/UserContext";
import { textStyles } from "@/ui/theme/text";
import { CategoryAppIcon } from "./CategoryAppIcon";
import { OFFLINE_TILES, TILES } from "./tiles";

export function CategoriesScreen() {
  const navigate = useNavigate();
  const { offlineMode } = useUser();
  // Three columns share what is left after two paddings of 22 and two gaps of 18, 80 in all. A
  // width of 390 gives floor(310 / 3) = 103; rounding up could push the third tile onto the next
  // row.
  const size = Math.floor((useWindowDimensions().width - 80) / 3);
  // The inset counts as at least 16, so the padding is 132 or more.
  const paddingBottom = 116 + Math.max(useSafeAreaInsets().bottom, 16);

  // The void matters: React would take a returned value for a cleanup function.
  useEffect(() => void portraitUp(), []);

  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={[styles.content, { paddingBottom }]}>
      <Text role="heading" style={[textStyles.title, styles.heading]}>
        Categorías
      </Text>
      <View role="navigation" aria-label="Categorías" style={styles.grid}>
        {(offlineMode ? OFFLINE_TILES : TILES).map((tile) => (
          <CategoryAppIcon key={tile.title} item={tile} size={size} onPress={() => navigate.open(tile.href)} />
        ))}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { gap: 22, padding: 22 },
  heading: { fontSize: 31 },
  grid: { flexDirection: "row", flexWrap: "wrap", columnGap: 18, rowGap: 22 },
});
