/*
 * Lays a dimmed hint over the scratch card: a pointing hand that slides to and fro above one line
 * of text. Two shared values drive it, one for its opacity and one for its place, and a single
 * animated style joins them. Pressing anywhere on the overlay calls `onClose`, which also goes to
 * `useTimedReveal` together with the 4500 ms that the fades are measured against.
 */
import { useEffect } from "react";
import { Pressable, StyleSheet, Text } from "react-native";
import Animated, {
  Easing,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
  withTiming,
} from "react-native-reanimated";
import { useTimedReveal } from "@/features/interactive-kit/useTimedReveal";
import { fonts } from "@/ui/theme/fonts";

const SCRATCH_HAND_SIZE = 54;
const SCRATCH_HAND_MARGIN = 24;
const LENGTH_MS = 4500;
const FADE_IN_MS = 320;
const FADE_OUT_MS = 300;

export function ScratchTutorial({ cardWidth, onClose }: { cardWidth: number; onClose: () => void }) {
  // The hand keeps its margin at both ends: on a card 312 wide it travels 312 - 54 - 48 = 210,
  // from 24 to 234. A card too narrow for that gives 0, and the hand stays put.
  const travel = Math.max(0, cardWidth - SCRATCH_HAND_SIZE - 2 * SCRATCH_HAND_MARGIN);
  const opacity = useSharedValue(0);
  const progress = useSharedValue(0);
  useTimedReveal(true, onClose, LENGTH_MS);

  useEffect(() => {
    // With reduced motion the fades would run out at once and leave no hand to see.
    opacity.set(
      withSequence(
        ReduceMotion.Never,
        withTiming(1, { duration: FADE_IN_MS }),
        withDelay(LENGTH_MS - FADE_IN_MS - FADE_OUT_MS, withTiming(0, { duration: FADE_OUT_MS })),
      ),
    );
    // -1 repeats without end and `true` turns each sweep back, so the hand never jumps to its
    // start.
    progress.set(withRepeat(withTiming(1, { duration: 1100, easing: Easing.inOut(Easing.quad) }), -1, true));
  }, [opacity, progress]);

  const rubbing = useAnimatedStyle(() => ({
    opacity: opacity.get(),
    transform: [{ translateX: SCRATCH_HAND_MARGIN + progress.get() * travel }],
  }));

  return (
    <Pressable role="button" aria-label="Cerrar tutorial y empezar a jugar" onPress={onClose} style={styles.overlay}>
      <Animated.View style={[styles.badge, rubbing]}>
        <Text style={styles.hand}>👆</Text>
      </Animated.View>
      <Text style={styles.hint}>Desliza el dedo para rascar</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  overlay: {
    ...StyleSheet.absoluteFill,
    justifyContent: "flex-end",
    padding: 28,
    backgroundColor: "rgba(5,7,13,0.55)",
  },
  badge: {
    position: "absolute",
    top: "42%",
    left: 0,
    width: SCRATCH_HAND_SIZE,
    height: SCRATCH_HAND_SIZE,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: SCRATCH_HAND_SIZE / 2,
    backgroundColor: "#FFFFFF",
  },
  hand: { fontSize: 28 },
  hint: { fontFamily: fonts.overlockBold, fontSize: 14, textAlign: "center", color: "#FFFFFF" },
});
