/*
 * Lets 42 pieces of confetti fall over the parent's area. One shared value runs from 0 to 1, and
 * every piece derives its height, sway, turn and opacity from it. Nothing is random: the index
 * alone sets a piece apart, so each run looks the same.
 */
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import Animated, {
  Easing,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from "react-native-reanimated";

const COLORS = ["#FFD700", "#FF6B6B", "#4ECDC4", "#45B7D1", "#96CEB4", "#FFEAA7", "#DDA0DD", "#98D8C8"];
const PIECES = 42;

/** Falls once, as it mounts. */
export function Confetti() {
  const run = useSharedValue(0);
  // The shared value keeps its identity between renders, so the effect does not start again.
  // Another fall needs a new mount.
  useEffect(() => run.set(withTiming(1, { duration: 3100, easing: Easing.inOut(Easing.ease) })), [run]);
  return (
    <View aria-hidden style={[StyleSheet.absoluteFill, styles.layer]}>
      {Array.from({ length: PIECES }, (_, index) => (
        <Piece key={index} index={index} run={run} />
      ))}
    </View>
  );
}

/** Its index scatters its place, shape and spin. */
function Piece({ index, run }: { index: number; run: SharedValue<number> }) {
  // For index 3 the width is 8, the sway -22, and the spin goes from 141 to 483 degrees.
  const width = 5 + (index % 5);
  const sway = (10 + (index % 6) * 4) * (index % 2 === 0 ? 1 : -1);
  // A distance, not a delay: it lifts the starting point by up to about 37, so that the pieces do
  // not fall in one row.
  const stagger = ((index % 8) * 85) / 16;
  const spin = [(index * 47) % 360, 360 + ((index * 41) % 360)];

  // Progress here is already eased. The piece swings out to its sway by the middle, then crosses
  // back to 0.4 of it on the other side.
  const fall = useAnimatedStyle(() => ({
    opacity: interpolate(run.get(), [0, 0.08, 0.86, 1], [0, 1, 1, 0]),
    transform: [
      { translateY: interpolate(run.get(), [0, 1], [-30 - stagger, 520]) },
      { translateX: interpolate(run.get(), [0, 0.5, 1], [0, sway, -0.4 * sway]) },
      { rotate: `${interpolate(run.get(), [0, 1], spin)}deg` },
    ],
  }));

  return (
    <Animated.View
      style={[
        styles.piece,
        {
          left: `${(index * 29) % 100}%`,
          width,
          height: index % 4 === 0 ? width * 1.7 : width,
          borderRadius: index % 3 === 0 ? 99 : 2,
          backgroundColor: COLORS[index % COLORS.length],
        },
        fall,
      ]}
    />
  );
}

const styles = StyleSheet.create({
  layer: { zIndex: 38, pointerEvents: "none" },
  piece: { position: "absolute", top: -16 },
});
