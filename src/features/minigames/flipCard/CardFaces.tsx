/*
 * Draws the two sides of a card in the same place and turns them over with a spring when onBack
 * changes. One shared value runs from 0 for the front to 1 for the back, and useFace derives the
 * angle and opacity of each side from it, which keeps both in step. Touch handling and
 * accessibility follow onBack itself, so they switch at once and don't wait for the turn.
 */
import { ScrollView, StyleSheet, Text, View } from "react-native";
import Animated, { type SharedValue, useAnimatedStyle, useDerivedValue, withSpring } from "react-native-reanimated";
import { MINI_COLORS } from "@/features/interactive-kit/colors";
import { RichMarkdown } from "@/features/interactive-kit/markdown/RichMarkdown";
import { GameImage } from "@/features/interactive-kit/pictures/GameImage";
import type { FlipCard } from "./flipCard";

/**
 * Damping below about 36.8, which is twice the root of 339, lets the spring overshoot, so the card
 * swings a little past its end before it settles.
 */
const SPRING = { mass: 1, stiffness: 339, damping: 25 };

/** The faces change over while the card is edge-on, so exactly one shows at any moment. */
function useFace(turn: Readonly<SharedValue<number>>, isBack: boolean) {
  // The back runs half a turn ahead: at 0 the front stands at 0 degrees and the back at 180, at 1
  // the front is at 180 and the back at 360, facing the reader. At 0.25 the comparison is false,
  // which matches isBack for the front alone; from 0.5 on it matches for the back.
  return useAnimatedStyle(() => ({
    opacity: turn.get() >= 0.5 === isBack ? 1 : 0,
    transform: [{ perspective: 1200 }, { rotateY: `${180 * turn.get() + (isBack ? 180 : 0)}deg` }],
  }));
}

export function CardFaces({ card, onBack }: { card: FlipCard; onBack: boolean }) {
  const turn = useDerivedValue<number>(() => withSpring(onBack ? 1 : 0, SPRING));
  const front = useFace(turn, false);
  const back = useFace(turn, true);

  // The back is drawn later and so lies over the front, which is why it has to let touches through
  // until it is up. Its text sits in a scroll view, as it may be longer than the card.
  return (
    // A layer of its own, or on iOS the half that turns away would sink behind the page.
    <View collapsable={false} style={StyleSheet.absoluteFill}>
      <Animated.View
        aria-hidden={onBack}
        style={[styles.face, styles.front, styles.untouchable, { backgroundColor: card.frontColor }, front]}
      >
        {card.picture ? (
          <GameImage asset={card.picture} style={styles.picture} />
        ) : (
          <Text style={styles.noPicture}>Sin imagen frontal</Text>
        )}
      </Animated.View>
      <Animated.View
        aria-hidden={!onBack}
        style={[styles.face, !onBack && styles.untouchable, { backgroundColor: card.backColor }, back]}
      >
        <View style={[styles.accent, { backgroundColor: card.textColor }]} />
        <ScrollView nestedScrollEnabled contentContainerStyle={styles.backText}>
          <RichMarkdown text={card.backText} color={card.textColor} align="center" />
        </ScrollView>
      </Animated.View>
    </View>
  );
}

/**
 * flexGrow on the back's text centres a short text in the free height and still lets a long one
 * grow and scroll.
 */
const styles = StyleSheet.create({
  face: {
    position: "absolute",
    inset: 0,
    overflow: "hidden",
    borderRadius: 24,
    backfaceVisibility: "hidden",
    boxShadow: "0 8px 26px rgba(11,16,32,0.18)",
  },
  front: { justifyContent: "center" },
  untouchable: { pointerEvents: "none" },
  picture: { flex: 1 },
  noPicture: { fontSize: 16, fontWeight: "700", textAlign: "center", color: MINI_COLORS.muted },
  accent: { width: 44, height: 4, alignSelf: "center", marginTop: 27, marginBottom: 22, borderRadius: 2 },
  backText: { flexGrow: 1, justifyContent: "center", paddingHorizontal: 24, paddingBottom: 32 },
});
