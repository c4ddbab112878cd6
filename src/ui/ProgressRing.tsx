/*
 * Draws a circular track with an arc over it that shows a share of a whole, or turns endlessly
 * when no progress is given. The share feeds a reanimated shared value, and the arc's dash offset
 * is computed from that value, so a new share glides in without a React render for each frame.
 */
import { type ReactNode, useEffect } from "react";
import { StyleSheet, View } from "react-native";
import Animated, { css, useAnimatedProps, useSharedValue, withTiming } from "react-native-reanimated";
import Svg, { Circle } from "react-native-svg";
import { colors } from "./theme/colors";

const AnimatedCircle = Animated.createAnimatedComponent(Circle);
const SPINNING_ARC = 0.75;

type Props = {
  size: number;
  /** From 0 to 1. Without it the ring spins. */
  progress?: number;
  strokeWidth?: number;
  color?: string;
  trackColor?: string;
  /** How long the ring takes to reach a new value. */
  duration?: number;
  label?: string;
  /** Drawn in the middle. */
  children?: ReactNode;
};

export function ProgressRing({
  size,
  progress,
  strokeWidth = 3,
  color = colors.mint,
  trackColor = colors.hairline,
  duration = 400,
  label = "Progreso",
  children,
}: Props) {
  const spinning = progress === undefined;
  // Values outside the range are clamped and NaN counts as 0, so the arc and the spoken percentage
  // stay valid.
  const share = spinning ? SPINNING_ARC : Math.min(1, Math.max(0, progress || 0));
  // Starts at the first share, so the ring does not fill up from empty when it mounts.
  const filled = useSharedValue(share);
  useEffect(() => filled.set(withTiming(share, { duration })), [filled, share, duration]);

  // Half the stroke lies outside the radius: size 40 with stroke 3 gives 18.5, and 18.5 + 1.5 just
  // reaches the edge.
  const circle = { cx: size / 2, cy: size / 2, r: (size - strokeWidth) / 2, strokeWidth, fill: "none" };
  const length = 2 * Math.PI * circle.r;
  // The dash is as long as the circumference, and the offset hides the unfilled part: a share of
  // 0.75 shifts it by a quarter of the length.
  const arc = useAnimatedProps(() => ({ strokeDashoffset: length * (1 - filled.get()) }));

  return (
    <View
      accessible
      role="progressbar"
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={spinning ? undefined : Math.round(share * 100)}
      style={[styles.box, { width: size, height: size }]}
    >
      <Animated.View style={[StyleSheet.absoluteFill, spinning && motion.spin]}>
        <Svg width={size} height={size} style={styles.fromTop}>
          <Circle {...circle} stroke={trackColor} />
          <AnimatedCircle {...circle} stroke={color} strokeDasharray={[length, length]} animatedProps={arc} />
        </Svg>
      </Animated.View>
      {children}
    </View>
  );
}

const motion = css.create({
  spin: {
    animationName: { from: { transform: [{ rotate: "0deg" }] }, to: { transform: [{ rotate: "360deg" }] } },
    animationDuration: 1000,
    animationIterationCount: "infinite",
    animationTimingFunction: "linear",
  },
});

/**
 * An SVG circle begins at three o'clock; a quarter turn back makes the arc begin at the top.
 */
const styles = StyleSheet.create({
  box: { alignItems: "center", justifyContent: "center" },
  fromTop: { transform: [{ rotate: "-90deg" }] },
});
