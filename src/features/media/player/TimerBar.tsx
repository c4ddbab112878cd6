import { useEffect, useEffectEvent } from "react";
import { StyleSheet, View } from "react-native";
import Animated, { ReduceMotion, useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";

type Props = { duration: number; color: string; onComplete?: () => void };

/** A bar that runs out in `duration` milliseconds. */
export function TimerBar({ duration, color, onComplete }: Props) {
  const elapsed = useSharedValue(0);
  const complete = useEffectEvent(() => onComplete?.());

  useEffect(() => {
    elapsed.set(0);
    // The bar tells the time left, so it must not jump to its end when motion is reduced.
    elapsed.set(withTiming(1, { duration, reduceMotion: ReduceMotion.Never }));
    const timer = setTimeout(() => complete(), duration);
    return () => clearTimeout(timer);
  }, [duration, elapsed]);

  const remaining = useAnimatedStyle(() => ({ width: `${100 * (1 - elapsed.get())}%` }));
  return (
    <View accessible role="timer" aria-label="Tiempo para decidir" style={styles.track}>
      <Animated.View style={[styles.fill, { backgroundColor: color }, remaining]} />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { height: 5, overflow: "hidden", borderRadius: 3, backgroundColor: "#e0e0e0" },
  fill: { height: "100%", borderRadius: 3 },
});
