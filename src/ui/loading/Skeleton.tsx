import { type DimensionValue, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import Animated, { css, useReducedMotion } from "react-native-reanimated";
import { CustomLinearGradient } from "./CustomLinearGradient";

type Props = {
  height: DimensionValue;
  width?: DimensionValue;
  radius?: number;
  /** A flat colour in place of the dark gradient, for light surfaces. */
  color?: string;
  style?: StyleProp<ViewStyle>;
};

/** A pulsing block that holds the place of something still loading. */
export function Skeleton({ height, width = "100%", radius = 4, color, style }: Props) {
  const still = useReducedMotion();
  return (
    <View aria-hidden style={[styles.block, { width, height, borderRadius: radius }, style]}>
      <Animated.View style={[styles.fill, { backgroundColor: color }, !still && motion.pulse]}>
        {!color && <CustomLinearGradient />}
      </Animated.View>
    </View>
  );
}

const motion = css.create({
  pulse: {
    animationName: { to: { opacity: 0.5 } },
    animationDuration: 900,
    animationDirection: "alternate",
    animationIterationCount: "infinite",
    animationTimingFunction: "ease-in-out",
  },
});

const styles = StyleSheet.create({
  block: { overflow: "hidden" },
  fill: { flex: 1 },
});
