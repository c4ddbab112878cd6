/*
 * Shows the first few source names as chips, with one further chip counting the rest, and lights
 * the named chips one after another. The row owns a shared value with the lit place, which a timer
 * moves on. Each chip compares that value with its own place inside its animated styles, so a turn
 * renders nothing again in React.
 */
import { useEffect } from "react";
import { StyleSheet, Text, View } from "react-native";
import Animated, {
  Easing,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from "react-native-reanimated";
import { fonts } from "@/ui/theme/fonts";
import { aiCard, aiColors } from "../../look";
import { glowAt } from "../studioLook";

const MOST_CHIPS = 4;
const TURN_MS = 900;
const LIFT = { duration: 420, easing: Easing.out(Easing.cubic) };
const GLOW = { duration: 360, easing: Easing.inOut(Easing.quad) };
const ACTIVE = { borderColor: glowAt(0.55), backgroundColor: glowAt(0.1) };
const RESTING = { borderColor: aiColors.line, backgroundColor: aiColors.card };

/**
 * Sixteen characters are kept whole; seventeen become the first 14 and an ellipsis, 15 in all.
 */
const truncateName = (name: string) => (name.length <= 16 ? name : `${name.slice(0, 14)}…`);

/** The sources being read, which light up in turn. */
export function SourceChipRow({ names }: { names: string[] }) {
  // Six names give four chips and a "+2", which takes no part in the turns.
  const count = Math.min(names.length, MOST_CHIPS);
  const active = useSharedValue(0);
  useEffect(() => {
    // A new count starts from the first chip, as the old place could lie beyond the end of a
    // shorter row.
    active.set(0);
    // With three chips the places go 0, 1, 2 and back to 0.
    const timer = setInterval(() => active.set((place) => (place + 1) % count), TURN_MS);
    return () => clearInterval(timer);
  }, [active, count]);

  // The chips are keyed by place, since two sources may bear the same name.
  return (
    <View style={styles.row}>
      {names.slice(0, count).map((name, place) => (
        <SourceChip key={place} name={name} place={place} active={active} />
      ))}
      {names.length > count && (
        <View style={styles.chip}>
          <Text style={styles.name}>{`+${names.length - count}`}</Text>
        </View>
      )}
    </View>
  );
}

function SourceChip({ name, place, active }: { name: string; place: number; active: SharedValue<number> }) {
  // The colours switch at once, while the lift of one pixel is eased over 420 ms.
  const lifted = useAnimatedStyle(() => {
    const isActive = active.get() === place;
    return { ...(isActive ? ACTIVE : RESTING), transform: [{ translateY: withTiming(isActive ? -1 : 0, LIFT) }] };
  });
  const glowing = useAnimatedStyle(() => {
    const isActive = active.get() === place;
    return {
      opacity: withTiming(isActive ? 1 : 0.25, GLOW),
      transform: [{ scale: withTiming(isActive ? 1 : 0.6, GLOW) }],
    };
  });
  return (
    <Animated.View style={[styles.chip, lifted]}>
      <Animated.View style={[styles.dot, glowing]} />
      <Text numberOfLines={1} style={styles.name}>
        {truncateName(name)}
      </Text>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", flexWrap: "wrap", gap: 6 },
  chip: { ...aiCard, flexDirection: "row", alignItems: "center", gap: 6, paddingHorizontal: 9, paddingVertical: 5 },
  dot: { width: 5, height: 5, borderRadius: 3, backgroundColor: aiColors.glow },
  name: { fontFamily: fonts.medium, fontSize: 11, color: aiColors.textSoft },
});
