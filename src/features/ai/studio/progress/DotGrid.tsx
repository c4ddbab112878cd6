/*
 * Draws progress as a grid of 15 dots, five to a row. The phase is turned into a number of lit
 * cells, and each cell then animates its own light when its state changes.
 */
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import Animated, { Easing, useAnimatedStyle, useSharedValue, withDelay, withTiming } from "react-native-reanimated";
import { aiColors } from "../../look";

const COLUMNS = 5;
const CELLS = 15;
const CELL = 16;
const GAP = 18;
const LIT = aiColors.glow;

/** Cells that light up in reading order as the phases pass. */
export function DotGrid({ phase, phaseCount }: { phase: number; phaseCount: number }) {
  // Phases count from 0. With four phases, the first lights round(3.75) = 4 cells, the second
  // round(7.5) = 8 and the last all 15.
  const litCount = Math.round(((phase + 1) / phaseCount) * CELLS);
  return (
    <View style={styles.grid}>
      {Array.from({ length: CELLS }, (_, place) => (
        <DotGridCell key={place} place={place} isLit={place < litCount} />
      ))}
    </View>
  );
}

function DotGridCell({ place, isLit }: { place: number; isLit: boolean }) {
  const light = useSharedValue(isLit ? 1 : 0);
  useEffect(() => {
    // The delay grows with the place, so a change runs through the grid as a wave: the last cell
    // waits 24 * 14 = 336 ms.
    light.set(withDelay(24 * place, withTiming(isLit ? 1 : 0, { duration: 420, easing: Easing.out(Easing.cubic) })));
  }, [light, place, isLit]);

  // Opacity and scale glide, but the colour switches at once when the light passes one half.
  const lit = useAnimatedStyle(() => ({
    opacity: 0.12 + 0.88 * light.get(),
    backgroundColor: light.get() > 0.5 ? LIT : "rgba(255,255,255,0.32)",
    transform: [{ scale: 0.55 + 0.45 * light.get() }],
  }));
  return <Animated.View style={[styles.cell, lit]} />;
}

const styles = StyleSheet.create({
  // The spare point keeps rounding from pushing a row's last cell into the next.
  grid: { width: COLUMNS * (CELL + GAP) - GAP + 1, flexDirection: "row", flexWrap: "wrap", gap: GAP },
  cell: { width: CELL, height: CELL, borderRadius: CELL / 2 },
});
