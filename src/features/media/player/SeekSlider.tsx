import { useState } from "react";
import { type AccessibilityActionEvent, StyleSheet, View } from "react-native";
import { Gesture, GestureDetector } from "react-native-gesture-handler";
import { colors } from "@/ui/theme/colors";

const THUMB = 14;
const MARK = 5;
const STEPS_FOR_SCREEN_READERS = 20;
const ACTIONS = [{ name: "increment" }, { name: "decrement" }];

type Props = {
  label: string;
  value: number;
  /** The range starts at 0. */
  maximum: number;
  /** The value as a screen reader says it. */
  valueText: string;
  marks?: readonly number[];
  thickness?: number;
  disabled?: boolean;
  onSlidingStart: () => void;
  onValueChange: (value: number) => void;
  onSlidingComplete: (value: number) => void;
};

/** A slider for a position in media. The system's slider cannot carry marks at uneven places. */
export function SeekSlider({
  label,
  value,
  maximum,
  valueText,
  marks = [],
  thickness = 3,
  disabled = false,
  ...on
}: Props) {
  const [width, setWidth] = useState(0);
  const inRange = (amount: number) => Math.min(maximum, Math.max(0, amount));
  const valueAt = (x: number) => (width > THUMB ? inRange(((x - THUMB / 2) / (width - THUMB)) * maximum) : value);
  const placeOf = (amount: number) => `${maximum > 0 ? (100 * inRange(amount)) / maximum : 0}%` as const;

  const begin = (target: number) => {
    on.onSlidingStart();
    on.onValueChange(target);
  };
  const drag = Gesture.Pan()
    .enabled(!disabled)
    .minDistance(0)
    .runOnJS(true)
    .onBegin(({ x }) => begin(valueAt(x)))
    .onUpdate(({ x }) => on.onValueChange(valueAt(x)))
    .onFinalize(({ x }) => on.onSlidingComplete(valueAt(x)));

  const step = ({ nativeEvent }: AccessibilityActionEvent) => {
    if (disabled) return;
    const sign = nativeEvent.actionName === "increment" ? 1 : -1;
    const target = inRange(value + (sign * maximum) / STEPS_FOR_SCREEN_READERS);
    begin(target);
    on.onSlidingComplete(target);
  };

  return (
    <GestureDetector gesture={drag}>
      <View
        accessible
        // VoiceOver cannot adjust a view whose `role` is "slider".
        accessibilityRole="adjustable"
        aria-label={label}
        aria-disabled={disabled}
        aria-valuemin={0}
        aria-valuemax={Math.round(maximum)}
        aria-valuenow={Math.round(inRange(value))}
        aria-valuetext={valueText}
        accessibilityActions={ACTIONS}
        onAccessibilityAction={step}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        style={styles.touchArea}
      >
        <View style={[styles.track, { height: thickness }]}>
          <View style={[styles.played, { width: placeOf(value) }]} />
          {marks.map((mark, index) => (
            <TrackMark key={index} left={placeOf(mark)} />
          ))}
          <View style={[styles.thumb, { left: placeOf(value) }]} />
        </View>
      </View>
    </GestureDetector>
  );
}

function TrackMark({ left }: { left: `${number}%` }) {
  return <View style={[styles.mark, { left }]} />;
}

const styles = StyleSheet.create({
  touchArea: { height: 30, justifyContent: "center", paddingHorizontal: THUMB / 2 },
  track: {
    justifyContent: "center",
    borderRadius: 2,
    backgroundColor: "rgba(255,255,255,0.28)",
    pointerEvents: "none",
  },
  played: { height: "100%", borderRadius: 2, backgroundColor: colors.mint },
  mark: { position: "absolute", width: MARK, height: MARK, marginLeft: -MARK / 2, backgroundColor: colors.white },
  thumb: {
    position: "absolute",
    width: THUMB,
    height: THUMB,
    marginLeft: -THUMB / 2,
    borderRadius: THUMB / 2,
    backgroundColor: colors.white,
  },
});
