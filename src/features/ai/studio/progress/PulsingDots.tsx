/*
 * Shows a row of small dots that swell and fade in turn for as long as they stay mounted. Each dot
 * drives a shared value of its own between 0 and 1, and an animated style turns it into opacity
 * and scale, so the beat needs no React render.
 */
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
  withTiming,
} from "react-native-reanimated";
import { aiColors } from "../../look";

const DELAYS = [0, 220, 440];

export function PulsingDots() {
  return (
    <View style={styles.dots}>
      {DELAYS.map((delay) => (
        <PulsingDot key={delay} delay={delay} />
      ))}
    </View>
  );
}

function PulsingDot({ delay }: { delay: number }) {
  const pulse = useSharedValue(0);
  useEffect(() => {
    const beat = withSequence(
      withTiming(1, { duration: 520, easing: Easing.out(Easing.quad) }),
      withTiming(0, { duration: 520, easing: Easing.in(Easing.quad) }),
    );
    // The delay stands outside the repeat, so it holds back the first beat only; beats last 1040
    // ms, and the dots stay 220 ms apart.
    pulse.set(withDelay(delay, withRepeat(beat, -1)));
    // The repeat has no end of its own, so it must be cancelled when the dot goes.
    return () => cancelAnimation(pulse);
  }, [pulse, delay]);

  // Opacity runs from 0.18 to 0.95 and scale from 0.72 to 1.05.
  const pulsing = useAnimatedStyle(() => ({
    opacity: 0.18 + 0.77 * pulse.get(),
    transform: [{ scale: 0.72 + 0.33 * pulse.get() }],
  }));
  return <Animated.View style={[styles.dot, pulsing]} />;
}

const styles = StyleSheet.create({
  dots: { flexDirection: "row", gap: 4 },
  dot: { width: 5, height: 5, borderRadius: 3, backgroundColor: aiColors.glow },
});
