/*
 * Three dots that pulse in turn while a reply is awaited. One shared value runs from 0 to 1
 * without end, and each dot reads it shifted by its own offset, so a single animation drives them
 * all.
 */
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import Animated, {
  cancelAnimation,
  Easing,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from "react-native-reanimated";
import { signal } from "../caseTables";
import { patientStyles } from "../look";

/**
 * Also used as React keys, so the values must differ.
 */
const OFFSETS = [0, 0.67, 0.34];
/**
 * A pulse peaks at 0.2, is over at 0.4 and rests until 1.
 */
const PHASES = [0, 0.2, 0.4, 1];

export function TypingDots() {
  const loop = useSharedValue(0);
  useEffect(() => {
    loop.set(withRepeat(withTiming(1, { duration: 1400, easing: Easing.linear }), -1));
    // The repeat has no end of its own, so unmounting must cancel it.
    return () => cancelAnimation(loop);
  }, [loop]);

  return (
    <View accessible role="img" aria-label="El paciente está escribiendo" style={styles.dots}>
      {OFFSETS.map((offset) => (
        <Dot key={offset} loop={loop} offset={offset} />
      ))}
    </View>
  );
}

function Dot({ loop, offset }: { loop: SharedValue<number>; offset: number }) {
  const pulsing = useAnimatedStyle(() => {
    // The remainder wraps the shifted value: 0.5 + 0.67 = 1.17 becomes 0.17, close to the peak.
    const phase = (loop.get() + offset) % 1;
    return {
      opacity: interpolate(phase, PHASES, [0.3, 1, 0.3, 0.3]),
      transform: [{ scale: interpolate(phase, PHASES, [0.8, 1.15, 0.8, 0.8]) }],
    };
  });
  return <Animated.View style={[styles.dot, pulsing]} />;
}

const styles = StyleSheet.create({
  dots: { ...patientStyles.row, gap: 5, height: 22 },
  dot: { ...patientStyles.dot, backgroundColor: signal.amber },
});
