/*
 * Shows a caption that dips out and back when its stage changes, next to a dot on an endless pulse
 * of its own. The stage, not the text, triggers the blink.
 */
import { useEffect, useRef } from "react";
import { type StyleProp, StyleSheet, type TextStyle, View } from "react-native";
import Animated, { Easing, useAnimatedStyle, useSharedValue, withSequence, withTiming } from "react-native-reanimated";
import { aiColors } from "../look";
import { usePulse } from "../usePulse";

type Props = {
  stage: string | number;
  blinkMs: [fadeOut: number, fadeIn: number];
  style: StyleProp<TextStyle>;
  children: string;
};

/** Says what the assistant is at, beside a pulsing dot. It blinks at each new stage. */
export function WaveCaption({ stage, blinkMs: [fadeOut, fadeIn], style, children }: Props) {
  const pulse = usePulse(1200);
  const shown = useSharedValue(1);
  // Remembers the stage last announced, so neither mounting nor a change of the durations alone
  // causes a blink.
  const lastStage = useRef(stage);

  // Depends on the two numbers rather than on `blinkMs`, since a caller's array literal is new at
  // each render.
  useEffect(() => {
    if (lastStage.current === stage) return;
    lastStage.current = stage;
    shown.set(
      withSequence(
        withTiming(0, { duration: fadeOut, easing: Easing.out(Easing.quad) }),
        withTiming(1, { duration: fadeIn, easing: Easing.in(Easing.quad) }),
      ),
    );
  }, [stage, shown, fadeOut, fadeIn]);

  const pulsing = useAnimatedStyle(() => ({
    opacity: 0.4 + 0.6 * pulse.get(),
    transform: [{ scale: 0.85 + 0.3 * pulse.get() }],
  }));
  // At 0 the text is transparent and 4 points low; at 1 it is in place.
  const rising = useAnimatedStyle(() => ({ opacity: shown.get(), transform: [{ translateY: 4 * (1 - shown.get()) }] }));

  return (
    <View role="status" style={styles.row}>
      <Animated.View style={[styles.dot, pulsing]} />
      <Animated.Text style={[styles.text, style, rising]}>{children}</Animated.Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 8 },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: aiColors.glow },
  text: { flexShrink: 1 },
});
