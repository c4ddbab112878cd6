/*
 * Draws a bar as two nested views, the inner one as wide as the value's share of the outer. The
 * value is brought into range once, and both the width and the number told to a screen reader come
 * from that result.
 */
import { type DimensionValue, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";

type Props = {
  /** From 0 to 100. */
  value?: number;
  progressBackgroundColor?: string;
  /** The colour of the filled part. */
  progressTrackBackgroundColor?: string;
  width?: DimensionValue;
  height?: number;
  borderRadius?: number;
  progressStyle?: StyleProp<ViewStyle>;
  progressTrackStyle?: StyleProp<ViewStyle>;
};

export function OzmiProgressIndicator({
  value = 20,
  progressBackgroundColor = "#e5e7eb",
  progressTrackBackgroundColor = "#5eead4",
  width = "100%",
  height = 10,
  borderRadius = 0,
  progressStyle,
  progressTrackStyle,
}: Props) {
  // `|| 0` catches NaN, which Math.min and Math.max would pass on. So 130 gives 100 and -5 gives
  // 0, while 33.4 fills 33.4% and is announced as 33.
  const percentage = Math.min(100, Math.max(0, value || 0));
  return (
    <View
      accessible
      role="progressbar"
      aria-label="Progreso"
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(percentage)}
      style={[styles.bar, { width, height, borderRadius, backgroundColor: progressBackgroundColor }, progressStyle]}
    >
      <View
        style={[
          styles.fill,
          { width: `${percentage}%`, borderRadius, backgroundColor: progressTrackBackgroundColor },
          progressTrackStyle,
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { marginBottom: 15, overflow: "hidden" },
  fill: { height: "100%" },
});
