/*
 * Shows the title block of the showcase, which fades and drifts upwards as the page scrolls. The
 * scroll offset comes in as a shared value from the page, while the ring's pulse is kept inside
 * its own component. Both are read in animated styles, so neither needs a render to move.
 */
import { StyleSheet, View } from "react-native";
import Animated, { FadeInDown, interpolate, type SharedValue, useAnimatedStyle } from "react-native-reanimated";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { Icon } from "../Icon";
import { aiColors } from "../look";
import { usePulse } from "../usePulse";

const SUBTITLE = [
  "Estudia medicina de forma más inteligente.",
  "Chat, flashcards, podcasts y pacientes virtuales",
  "generados con IA — en un solo lugar.",
].join("\n");

export function Hero({ scrollOffset }: { scrollOffset: SharedValue<number> }) {
  // The style sits on the outer view and the entrances on the texts inside, so the two do not
  // compete for the same transform.
  const receding = useAnimatedStyle(() => {
    // At an offset of 100, gone is 0.5, the opacity 0.65 and the shift -10. Clamping holds the
    // block at 0.3 and -20 past 200, and at rest when the list is pulled below 0.
    const gone = interpolate(scrollOffset.get(), [0, 200], [0, 1], "clamp");
    return { opacity: 1 - 0.7 * gone, transform: [{ translateY: -20 * gone }] };
  });
  return (
    <Animated.View style={[styles.hero, receding]}>
      <BreathingRing />
      <Animated.Text
        role="heading"
        entering={FadeInDown.delay(100).duration(500)}
        style={[textStyles.title, styles.title]}
      >
        Ozmi IA
      </Animated.Text>
      <Animated.Text entering={FadeInDown.delay(200).duration(500)} style={[textStyles.body, styles.subtitle]}>
        {SUBTITLE}
      </Animated.Text>
    </Animated.View>
  );
}

function BreathingRing() {
  const breath = usePulse(2400);
  // A breath of 1 gives a scale of 1.08, growing the 72-wide ring to about 78. The disc and icon
  // are children, so they grow along.
  const breathing = useAnimatedStyle(() => ({ transform: [{ scale: 1 + 0.08 * breath.get() }] }));
  return (
    <Animated.View style={[styles.centred, styles.ring, breathing]}>
      <View style={[styles.centred, styles.disc]}>
        <Icon name="brain" size={28} />
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  hero: { alignItems: "center", gap: 12 },
  title: { fontSize: 34 },
  subtitle: { fontSize: 14, lineHeight: 22, textAlign: "center", color: colors.textMuted },
  centred: { alignItems: "center", justifyContent: "center" },
  ring: { width: 72, height: 72, borderRadius: 36, borderWidth: 1, borderColor: aiColors.accentLine },
  disc: { width: 48, height: 48, borderRadius: 24, backgroundColor: aiColors.accentTint },
});
