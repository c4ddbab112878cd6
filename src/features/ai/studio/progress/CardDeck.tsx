/*
 * Fans out four stacked cards and reveals them as `phase` rises. CardDeck runs one pulse and
 * shares it with every card, so they float in step, while each card animates its own reveal.
 */
import { useEffect } from "react";
import { StyleSheet } from "react-native";
import Animated, {
  Easing,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from "react-native-reanimated";
import { usePulse } from "../../usePulse";
import { glowAt } from "../studioLook";

/**
 * Places count from 0, as phases do: phase 0 shows one card, and phase 3 or later shows all four.
 */
const PLACES = [0, 1, 2, 3];
const FLOATING = Easing.inOut(Easing.sin);

/** A fan of blank cards that gains one with each phase. */
export function CardDeck({ phase }: { phase: number }) {
  const float = usePulse(2400, FLOATING);
  return PLACES.map((place) => <DeckCard key={place} place={place} isRevealed={place <= phase} float={float} />);
}

function DeckCard({ place, isRevealed, float }: { place: number; isRevealed: boolean; float: SharedValue<number> }) {
  // Starts at its target, so a card already due at mount appears without animating.
  const reveal = useSharedValue(isRevealed ? 1 : 0);
  useEffect(() => {
    reveal.set(withTiming(isRevealed ? 1 : 0, { duration: 520, easing: Easing.out(Easing.cubic) }));
  }, [reveal, isRevealed]);

  // Runs from -1.5 to 1.5, which puts the outer cards 21 points to either side and tilts them 5.25
  // degrees before the float is added.
  const fromMiddle = place - 1.5;
  const placed = useAnimatedStyle(() => ({
    opacity: 0.95 * reveal.get(),
    transform: [
      { translateX: 14 * fromMiddle },
      { translateY: 22 * (1 - reveal.get()) - 2 * float.get() },
      { rotate: `${3.5 * fromMiddle + float.get() - 0.5}deg` },
      { scale: 0.86 + 0.14 * reveal.get() },
    ],
  }));
  return <Animated.View style={[styles.card, placed]} />;
}

const styles = StyleSheet.create({
  card: {
    position: "absolute",
    width: 136,
    height: 88,
    borderRadius: 14,
    borderWidth: 1,
    borderColor: glowAt(0.4),
    backgroundColor: "#15211f",
  },
});
