import { StyleSheet, View } from "react-native";
import Animated, { type SharedValue, useAnimatedStyle } from "react-native-reanimated";
import { DECK_FOOT, deckStyles } from "./deckStyles";

/** How far the top card travels until the next one has come fully forward. */
const PEEK_RANGE = 120;

/** Blank cards for the next two statements. */
export function CardsBehind({ count, drag }: { count: number; drag: SharedValue<number> }) {
  const comingForward = useAnimatedStyle(() => {
    const share = Math.min(1, Math.abs(drag.get()) / PEEK_RANGE);
    return {
      opacity: 0.82 + 0.18 * share,
      transform: [{ translateY: 8 * (1 - share) }, { scale: 0.96 + 0.04 * share }],
    };
  });
  return (
    <>
      {count > 1 && <View style={[deckStyles.card, styles.behind, styles.furthest]} />}
      {count > 0 && <Animated.View style={[deckStyles.card, styles.behind, comingForward]} />}
    </>
  );
}

const styles = StyleSheet.create({
  // Shrunk about its middle, a card would rise as much as it is lowered and stay hidden.
  behind: { ...StyleSheet.absoluteFill, bottom: DECK_FOOT, transformOrigin: "bottom" },
  furthest: { opacity: 0.64, transform: [{ translateY: 16 }, { scale: 0.92 }] },
});
