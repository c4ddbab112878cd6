/*
 * Floats two short messages over the page, a fixed score and a random word of praise, and takes
 * each away by itself. Both use the same wrapper, which drives its fade and movement from one
 * shared value running from 0 to 1 over the lifetime it is given. A timer of the same length then
 * unmounts the content, so the parent has nothing to clean up.
 */
import { type ReactNode, use, useEffect, useState } from "react";
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from "react-native";
import Animated, {
  Easing,
  interpolate,
  ReduceMotion,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withTiming,
} from "react-native-reanimated";
import { MiniGameChromeContext } from "@/features/interactive-kit/ChromeContext";
import { useTimedReveal } from "@/features/interactive-kit/useTimedReveal";
import { pickRandom } from "@/lib/random";

const PRAISE = ["¡Excelente!", "¡Perfecto!", "¡Muy bien!", "¡Increíble!", "¡Brillante!"];
const MINT = "#00C896";

/** What floats over the page after a right answer. */
export function Cheer() {
  const chrome = use(MiniGameChromeContext);
  // The function form picks once per mount, so a new render can't swap the word while it is being
  // read.
  const [praise] = useState(() => pickRandom(PRAISE));
  return (
    <View style={styles.layer}>
      <Passing lifetime={1500} rise={56} style={styles.middle}>
        <Text style={styles.points}>+100</Text>
      </Passing>
      <Passing lifetime={2000} rise={8} style={[styles.pill, { top: chrome + 20 }]}>
        <Text style={styles.praise}>{praise}</Text>
      </Passing>
    </View>
  );
}

type PassingProps = { lifetime: number; rise: number; style: StyleProp<ViewStyle>; children: ReactNode };

/** Pops in, drifts upwards and is gone at the end of its lifetime. */
function Passing({ lifetime, rise, style, children }: PassingProps) {
  const [gone, setGone] = useState(false);
  // With reduced motion the drift and the pop are dropped, but the fade stays.
  const still = useReducedMotion();
  const age = useSharedValue(0);
  // Removal hangs on this delay and not on the end of the animation, so both must be given the
  // same lifetime.
  useTimedReveal(true, () => setGone(true), lifetime);
  useEffect(() => {
    // Without Never, reduced motion would make the value jump straight to 1, where the opacity is
    // 0, and the message would not be seen.
    age.set(withTiming(1, { duration: lifetime, easing: Easing.linear, reduceMotion: ReduceMotion.Never }));
  }, [age, lifetime]);

  // With a lifetime of 1500 and a rise of 56, the message is opaque from 120 ms to 1200 ms,
  // largest at 150 ms, back to its normal size at 270 ms and 28 higher at half time.
  const motion = useAnimatedStyle(() => ({
    opacity: interpolate(age.get(), [0, 0.08, 0.8, 1], [0, 1, 1, 0]),
    transform: still
      ? []
      : [{ translateY: -rise * age.get() }, { scale: interpolate(age.get(), [0, 0.1, 0.18, 1], [0.6, 1.12, 1, 1]) }],
  }));

  return gone ? null : <Animated.View style={[styles.floating, style, motion]}>{children}</Animated.View>;
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, alignItems: "center", pointerEvents: "none" },
  floating: { position: "absolute" },
  middle: {
    top: "42%",
    paddingHorizontal: 22,
    borderRadius: 34,
    backgroundColor: "rgba(255,255,255,0.94)",
    boxShadow: "0 6px 20px rgba(0,200,150,0.35)",
  },
  points: { fontSize: 48, lineHeight: 66, fontWeight: "900", color: MINT },
  pill: {
    paddingHorizontal: 22,
    paddingVertical: 10,
    borderRadius: 24,
    backgroundColor: MINT,
    boxShadow: "0 6px 16px rgba(0,200,150,0.4)",
  },
  praise: { fontSize: 18, fontWeight: "900", color: "#FFFFFF" },
});
