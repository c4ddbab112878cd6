/*
 * Draws the area where an answer is dropped, coloured by its state, and provides the shake for a
 * wrong one. The caller holds the shake's offset and passes it in, so game logic can start the
 * movement while the zone merely follows it.
 */
import type { Ref } from "react";
import { StyleSheet, Text, View } from "react-native";
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from "react-native-reanimated";
import { MINI_COLORS, STATE_LOOKS } from "@/features/interactive-kit/colors";

export function useShake() {
  const offset = useSharedValue(0);
  const shake = () => {
    // Four swings of 55 ms and a return of 70 ms take 290 ms. The last step ends at 0, so the zone
    // comes to rest where it began; a new shake replaces one still running.
    const swings = [-9, 9, -7, 7].map((to) => withTiming(to, { duration: 55 }));
    offset.set(withSequence(...swings, withTiming(0, { duration: 70 })));
  };
  return { offset, shake };
}

type Props = {
  ref: Ref<View>;
  /** Absent while nothing has been dropped. */
  text?: string;
  /**
   * Undefined means not judged yet, which differs from false, a wrong answer.
   */
  verdict?: boolean;
  /** A chip is on its way. */
  inviting: boolean;
  offset: SharedValue<number>;
};

export function DropZone({ ref, text, verdict, inviting, offset }: Props) {
  const shaking = useAnimatedStyle(() => ({ transform: [{ translateX: offset.get() }] }));
  // Comes after the inviting look in the style list, so a verdict's colours win where both set the
  // same property.
  const judged = verdict !== undefined && (verdict ? STATE_LOOKS.correct : STATE_LOOKS.incorrect);
  return (
    // The outer view is the one measured: it stands still while the inner one shakes.
    <View ref={ref} collapsable={false}>
      <Animated.View
        role="group"
        aria-label="Zona de respuesta"
        style={[styles.zone, inviting && STATE_LOOKS.selected, judged, shaking]}
      >
        <Text style={[styles.text, text === undefined && styles.empty]}>{text ?? "Suelta aquí"}</Text>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  zone: {
    minWidth: 128,
    minHeight: 128,
    alignItems: "center",
    justifyContent: "center",
    padding: 8,
    borderRadius: 24,
    borderWidth: 2,
    borderStyle: "dashed",
    borderColor: "#CBD5E1",
    backgroundColor: "#F8FAFC",
  },
  text: { maxWidth: "100%", fontSize: 15, fontWeight: "800", textAlign: "center", color: MINI_COLORS.ink },
  empty: { fontSize: 14, fontWeight: "700", color: MINI_COLORS.muted },
});
