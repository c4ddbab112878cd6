/*
 * Draws a horizontal progress bar whose fill glides to its new width whenever the counts change,
 * and reports the same counts to screen readers.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import Animated, { useAnimatedStyle, withTiming } from "react-native-reanimated";
import { MINI_COLORS } from "./colors";

type Props = { done: number; total: number; style?: StyleProp<ViewStyle> };

/** How far the user has come inside a chapter. */
export function ProgressTrack({ done, total, style }: Props) {
  // The floor of 1 avoids dividing by zero: 3 of 4 gives 75, and 0 of 0 gives 0. A `done` above
  // `total` passes 100, and the track's hidden overflow clips it.
  const percent = (100 * done) / Math.max(total, 1);
  const fill = useAnimatedStyle(() => ({ width: withTiming(`${percent}%`, { duration: 260 }) }));
  return (
    <View
      accessible
      role="progressbar"
      aria-label="Progreso de la lección"
      aria-valuemin={0}
      aria-valuemax={total}
      aria-valuenow={done}
      style={[styles.track, style]}
    >
      <Animated.View style={[styles.fill, fill]} />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { height: 8, overflow: "hidden", borderRadius: 4, backgroundColor: "#E5E7EB" },
  fill: { height: 8, borderRadius: 4, backgroundColor: MINI_COLORS.blue },
});
