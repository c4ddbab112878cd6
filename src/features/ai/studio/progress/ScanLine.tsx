/*
 * Sweeps a glowing bar along a thin track, over and over, until it is unmounted. A single shared
 * value from 0 to 1 sets the bar's place, width and brightness, which keeps the three in step.
 */
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import Animated, {
  cancelAnimation,
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from "react-native-reanimated";
import { aiColors } from "../../look";

const GLYPH = 60;
const STOPS = [0, 0.5, 1];

export function ScanLine() {
  const sweep = useSharedValue(0);
  useEffect(() => {
    // The repeat does not reverse, so each sweep starts again from 0 and the bar moves in one
    // direction.
    sweep.set(withRepeat(withTiming(1, { duration: 2200, easing: Easing.inOut(Easing.cubic) }), -1));
    return () => cancelAnimation(sweep);
  }, [sweep]);

  // At 0 the bar is shifted by -60, its whole width, so the track clips it; at 0.5 it is
  // unshifted, 1.2 times as wide and brightest.
  const sweeping = useAnimatedStyle(() => ({
    opacity: interpolate(sweep.get(), STOPS, [0.1, 0.45, 0.1]),
    transform: [
      { translateX: GLYPH * (2 * sweep.get() - 1) },
      { scaleX: interpolate(sweep.get(), STOPS, [0.4, 1.2, 0.4]) },
    ],
  }));
  return (
    <View style={styles.track}>
      <Animated.View style={[styles.glyph, sweeping]} />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { height: 1, overflow: "hidden", backgroundColor: aiColors.line },
  glyph: { width: GLYPH, height: 1, backgroundColor: aiColors.glow },
});
