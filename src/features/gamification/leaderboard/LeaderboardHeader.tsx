/*
 * Draws the trophy, title and subtitle of the leaderboard and ties their look to the list's scroll
 * offset. The offset is a shared value, so scrolling moves the header without rendering it again.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { StyleSheet, Text } from "react-native";
import Animated, { interpolate, type SharedValue, useAnimatedStyle } from "react-native-reanimated";
import { colors } from "@/ui/theme/colors";
import { MEASURED, textStyles } from "@/ui/theme/text";
import { RANK_COLORS } from "./leaderboardColors";

/**
 * Serves as the header's height and as the scroll distance over which it recedes, so changing it
 * changes both.
 */
export const HEADER_HEIGHT = 120;

/** Lies behind the top of the list, and recedes as the list scrolls over it. */
export function LeaderboardHeader({ subtitle, scrolled }: { subtitle: string; scrolled: SharedValue<number> }) {
  const receding = useAnimatedStyle(() => {
    // At an offset of 60 the share is 0.5, which gives an opacity of 0.375, a shift of 30 points
    // upwards and a scale of 0.96. The header is gone at 96 points, before the full distance.
    // Clamping keeps it in place when the list is pulled down past its top.
    const share = interpolate(scrolled.get(), [0, HEADER_HEIGHT], [0, 1], "clamp");
    return {
      opacity: interpolate(share, [0, 0.8], [1, 0], "clamp"),
      transform: [{ translateY: (-share * HEADER_HEIGHT) / 2 }, { scale: 1 - 0.08 * share }],
    };
  });
  // The height is fixed, so the font scaling is capped to keep large system text from outgrowing
  // it.
  return (
    <Animated.View style={[styles.header, receding]}>
      <Ionicons name="trophy" size={30} color={RANK_COLORS[0]} />
      <Text role="heading" maxFontSizeMultiplier={MEASURED} style={textStyles.title}>
        Top <Text style={styles.number}>100</Text>
      </Text>
      <Text numberOfLines={1} maxFontSizeMultiplier={MEASURED} style={styles.subtitle}>
        {subtitle}
      </Text>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  header: { position: "absolute", top: 0, left: 0, right: 0, height: HEADER_HEIGHT, alignItems: "center", gap: 4 },
  number: { color: colors.mint },
  subtitle: { ...textStyles.body, color: colors.textMuted },
});
