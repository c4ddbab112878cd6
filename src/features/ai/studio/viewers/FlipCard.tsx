/*
 * Shows a flashcard that turns over when tapped. The turn is imitated by squeezing the card to
 * zero width and widening it again, and the side is swapped at the moment nothing can be seen. The
 * animation runs on the UI thread while the visible side is React state, so the swap is passed
 * from one to the other.
 */
import { useState } from "react";
import { Pressable, ScrollView, StyleSheet, Text, View } from "react-native";
import Animated, { useAnimatedStyle, useSharedValue, withSequence, withTiming } from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { textStyles } from "@/ui/theme/text";
import { Icon } from "../../Icon";
import { aiCard, aiColors, overline } from "../../look";

/**
 * Applies to each half, so a whole turn takes 300 ms.
 */
const HALF_FLIP = { duration: 150 };

const QUESTION = { label: "Pregunta", ground: aiColors.panel, ink: colors.white, faintInk: colors.textMuted };
const ANSWER = { label: "Respuesta", ground: aiColors.accent, ink: colors.black, faintInk: "rgba(0,0,0,0.6)" };

export function FlipCard({ front, back }: { front: string; back: string }) {
  const [showsAnswer, setShowsAnswer] = useState(false);
  const width = useSharedValue(1);
  const flipping = useAnimatedStyle(() => ({ transform: [{ scaleX: width.get() }] }));

  // Serves both the card and the pressable inside its scroll view, so a tap on the text turns the
  // card too.
  function flip() {
    const edgeOn = withTiming(0, HALF_FLIP, (finished) => {
      // A second tap during the first half cancels that animation, which then ends unfinished and
      // swaps nothing. Two taps within 150 ms therefore turn the card once, not twice.
      if (finished) scheduleOnRN(setShowsAnswer, !showsAnswer);
    });
    width.set(withSequence(edgeOn, withTiming(1, HALF_FLIP)));
  }

  // Text, colours and label change together. The label is also the key of the scroll view, so each
  // side starts at its top instead of at the other's scroll position.
  const { label, ground, ink, faintInk } = showsAnswer ? ANSWER : QUESTION;
  const text = showsAnswer ? back : front;
  return (
    <Animated.View style={[styles.fill, flipping]}>
      <Pressable
        role="button"
        aria-label={`${label}: ${text}`}
        accessibilityHint="Toca para voltear"
        onPress={flip}
        style={[styles.card, { backgroundColor: ground }]}
      >
        <Text style={[overline, styles.centred, { color: faintInk }]}>{label}</Text>
        <ScrollView key={label} nestedScrollEnabled contentContainerStyle={styles.grow}>
          {/* A scroll view inside a button only scrolls when the touch starts on a button of its own. */}
          <Pressable accessible={false} tabIndex={-1} onPress={flip} style={[styles.grow, styles.face]}>
            <Text style={[styles.text, styles.centred, { color: ink }]}>{text}</Text>
          </Pressable>
        </ScrollView>
        <View style={styles.hint}>
          <Icon name="gesture-tap" size={16} color={faintInk} />
          <Text style={[textStyles.caption, { color: faintInk }]}>Toca para voltear</Text>
        </View>
      </Pressable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  grow: { flexGrow: 1 },
  card: { ...aiCard, flex: 1, gap: 16, paddingVertical: 22, borderRadius: 28 },
  face: { justifyContent: "center", paddingHorizontal: 24 },
  centred: { textAlign: "center" },
  text: { fontFamily: fonts.medium, fontSize: 19, lineHeight: 27 },
  hint: { flexDirection: "row", alignItems: "center", justifyContent: "center", gap: 6 },
});
