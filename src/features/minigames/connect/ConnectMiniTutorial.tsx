/*
 * Loops a small demonstration of dragging a chip onto a target, with a caption and a row of dots.
 * Two clocks of equal length drive it: a shared value moves the chip and the finger, and an
 * interval advances `step`, which selects the caption, the lit dot and the look of the target.
 * Both start in the same effect when the card mounts, and neither waits for the other, so their
 * durations have to agree.
 */
import { useEffect, useState } from "react";
import { Pressable, StyleSheet, Text, View } from "react-native";
import Animated, {
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from "react-native-reanimated";
import { MINI_COLORS, STATE_LOOKS } from "@/features/interactive-kit/colors";
import { gameStyles } from "@/features/interactive-kit/gameStyles";

/**
 * One caption for each step. Steps 2 and 3 are also named by number in the drawing, where the
 * target turns green and then shows its tick, so the order matters. The texts serve as React keys
 * and must differ.
 */
const CAPTIONS = ["Arrastra la opción...", "...hacia la zona...", "...y suelta aquí", "¡Correcto!"];
/**
 * Four steps of 1500 ms make a round of 6000 ms, the duration given to the movement.
 */
const STEP_MS = 1500;
/**
 * Points of `progress`, not of time. Each list of outputs that goes with them needs four values
 * too.
 */
const WAYPOINTS = [0, 0.34, 0.66, 1];

/** Shows the gesture over and over. */
export function ConnectMiniTutorial({ onClose }: { onClose: () => void }) {
  const [step, setStep] = useState(0);
  const progress = useSharedValue(0);

  useEffect(() => {
    // The default easing is slow at both ends, so progress is 0.125 after 1500 ms and 0.5 after
    // 3000 ms. Without reversing, each repeat jumps back to 0, and the chip to its start.
    progress.set(withRepeat(withTiming(1, { duration: STEP_MS * CAPTIONS.length }), -1));
    // After step 3 comes (3 + 1) % 4 = 0, in time with the movement's restart.
    const timer = setInterval(() => setStep((current) => (current + 1) % CAPTIONS.length), STEP_MS);
    return () => clearInterval(timer);
  }, [progress]);

  // The chip reaches its goal at 0.66 and rests there while it shrinks to 0.9. With its own `left`
  // of 8 it then begins at x 90 and y 12, within the target that spans 84 to 148 and 10 to 52.
  const chip = useAnimatedStyle(() => ({
    transform: [
      { translateX: interpolate(progress.get(), WAYPOINTS, [0, 34, 82, 82]) },
      { translateY: interpolate(progress.get(), WAYPOINTS, [58, 36, 12, 12]) },
      { scale: interpolate(progress.get(), WAYPOINTS, [1, 1, 1, 0.9]) },
    ],
  }));
  // Keeps about 18 points right of and below the chip's offsets, so the two move as one. It fades
  // between 0.7 and 0.76, after the chip has arrived, as if it let go.
  const finger = useAnimatedStyle(() => ({
    opacity: interpolate(progress.get(), [0, 0.7, 0.76, 1], [1, 1, 0, 0]),
    transform: [
      { translateX: interpolate(progress.get(), WAYPOINTS, [18, 52, 100, 100]) },
      { translateY: interpolate(progress.get(), WAYPOINTS, [78, 55, 31, 31]) },
    ],
  }));

  return (
    <View style={[gameStyles.card, styles.card]}>
      <View aria-hidden style={styles.stage}>
        <View style={[styles.target, step >= 2 && STATE_LOOKS.correct]}>
          <Text style={[styles.targetMark, step >= 2 && styles.arrived]}>{step === 3 ? "✓" : "↓"}</Text>
        </View>
        <Animated.View style={[styles.chip, chip]}>
          <Text style={styles.chipText}>Opción</Text>
        </Animated.View>
        <Animated.Text style={[styles.finger, finger]}>↑</Animated.Text>
      </View>
      <Text style={styles.caption}>{CAPTIONS[step]}</Text>
      <View style={styles.dots}>
        {CAPTIONS.map((caption, index) => (
          <View key={caption} style={[styles.dot, index === step && styles.currentDot]} />
        ))}
      </View>
      <Pressable role="button" aria-label="Cerrar ayuda" hitSlop={10} onPress={() => onClose()} style={styles.close}>
        <Text style={styles.cross}>×</Text>
      </Pressable>
    </View>
  );
}

/**
 * The positions of target, chip and finger belong together with the offsets of the two animated
 * styles; moving one of them alone makes the chip miss its target.
 */
const styles = StyleSheet.create({
  card: { width: 204, alignSelf: "flex-end", alignItems: "center", gap: 8, padding: 14 },
  stage: { width: 160, height: 100 },
  target: {
    position: "absolute",
    left: 84,
    top: 10,
    width: 64,
    height: 42,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 12,
    borderWidth: 2,
    borderStyle: "dashed",
    borderColor: "#CBD5E1",
  },
  targetMark: { fontSize: 18, fontWeight: "900", color: MINI_COLORS.muted },
  arrived: { color: MINI_COLORS.green },
  chip: {
    position: "absolute",
    left: 8,
    top: 0,
    width: 58,
    height: 34,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 10,
    backgroundColor: MINI_COLORS.blue,
  },
  chipText: { fontSize: 12, fontWeight: "800", color: "#FFFFFF" },
  finger: { position: "absolute", left: 0, top: 0, fontSize: 22, fontWeight: "900", color: MINI_COLORS.ink },
  caption: { fontSize: 13, fontWeight: "700", color: MINI_COLORS.ink },
  dots: { flexDirection: "row", gap: 5 },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: "#D1D5DB" },
  currentDot: { width: 16, backgroundColor: MINI_COLORS.blue },
  close: { position: "absolute", top: 4, right: 6, width: 24, height: 24, alignItems: "center" },
  cross: { fontSize: 20, lineHeight: 24, fontWeight: "700", color: MINI_COLORS.muted },
});
