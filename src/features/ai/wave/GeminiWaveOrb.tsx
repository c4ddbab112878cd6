/*
 * Fades, lifts and stretches the waves into place while active, and reverses that on the way out.
 * The wanted level and the progress of the entrance live in two shared values, which the lazily
 * loaded canvas reads frame by frame. Mounting comes before the entrance, unmounting after the
 * exit.
 */
import { useEffect, useState } from "react";
import { StyleSheet, useWindowDimensions } from "react-native";
import Animated, {
  Easing,
  ReduceMotion,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withTiming,
} from "react-native-reanimated";
import { lazySkia } from "@/platform/lazySkia";
import { GEMINI_WAVE_HEIGHT } from "./waveMotion";

const WaveCanvas = lazySkia(() => import("./WaveCanvas").then((module) => module.WaveCanvas));

const SIDE_MARGINS = 24;

/** The assistant's voice: waves that swell with `level` (0 to 1), and rise into view while `active`. */
export function GeminiWaveOrb({ level = 0, active = false }: { level?: number; active?: boolean }) {
  const width = useWindowDimensions().width - SIDE_MARGINS;
  const isStill = useReducedMotion();
  const target = useSharedValue(0);
  const entered = useSharedValue(0);
  // The canvas works on every frame, so it exists only while it can be seen.
  const [isDrawn, setDrawn] = useState(active);
  // Set during render, so the canvas is already mounted when the effect below starts the entrance.
  // The check on `isDrawn` keeps it from looping.
  if (active && !isDrawn) setDrawn(true);

  useEffect(() => target.set(active ? level : 0), [target, active, level]);

  useEffect(() => {
    const { duration, easing } = active
      ? { duration: isStill ? 180 : 450, easing: Easing.out(Easing.cubic) }
      : { duration: isStill ? 120 : 280, easing: Easing.in(Easing.quad) };
    // `Never` keeps the fade running under reduced motion, which shortens it instead: 180 ms in,
    // 120 ms out.
    entered.set(withTiming(active ? 1 : 0, { duration, easing, reduceMotion: ReduceMotion.Never }));
    if (active) return;
    // Waits out the exit. Turning active again sooner clears the timer, so the canvas stays.
    const timer = setTimeout(() => setDrawn(false), duration);
    return () => clearTimeout(timer);
  }, [entered, active, isStill]);

  const rising = useAnimatedStyle(() => {
    const shown = entered.get();
    return {
      opacity: shown,
      transform: [{ translateY: 10 * (1 - shown) }, { scaleX: 0.94 + 0.06 * shown }, { scaleY: 0.72 + 0.28 * shown }],
    };
  });

  return (
    <Animated.View aria-hidden style={[styles.frame, rising]}>
      {isDrawn && <WaveCanvas width={width} level={target} entered={entered} isStill={isStill} />}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  frame: { height: GEMINI_WAVE_HEIGHT, alignItems: "center", overflow: "hidden", pointerEvents: "none" },
});
