/*
 * Lays a card over the comic that explains the taps, fades it in when `shown` turns true and fades
 * it out after the start button. The outer component decides whether the card is mounted, while
 * the inner one owns the animation values, so each mounting begins again at opacity 0. Pressing
 * start raises `leaving` and calls `onStart` together; `leaving` then keeps the card on screen
 * after the parent has turned `shown` off, until a timer lowers it.
 */
import { useEffect, useState } from "react";
import { StyleSheet, Text, View } from "react-native";
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withSequence,
  withTiming,
} from "react-native-reanimated";
import { MINI_COLORS } from "@/features/interactive-kit/colors";
import { gameStyles } from "@/features/interactive-kit/gameStyles";
import { PrimaryButton } from "@/features/interactive-kit/PrimaryButton";
import { useTimedReveal } from "@/features/interactive-kit/useTimedReveal";
import { CentredScroll } from "@/ui/CentredScroll";

/**
 * The emoji of each pair is also the React key of its row, so no two may be the same.
 */
const STEPS = [
  ["✨", "Toca la pantalla para revelar el texto poco a poco."],
  ["➡️", "Vuelve a tocar para pasar a la siguiente viñeta."],
  ["⚪️", "Los puntos de abajo muestran tu avance."],
];
/**
 * Used both for the fade and for the timer that unmounts the card. With a shorter timer the card
 * would vanish in the middle of its fade.
 */
const FADE_OUT_MS = 180;

type Props = {
  /** How much of the top the player's header covers. */
  top: number;
  onStart: () => void;
};

/** Fades in while `shown`, and stays for as long as it takes to fade out. */
export function ComicTutorial({ shown, top, onStart }: Props & { shown: boolean }) {
  const [leaving, setLeaving] = useState(false);
  useTimedReveal(leaving, () => setLeaving(false), FADE_OUT_MS);
  // Has to stay below the hooks, which React needs to run in the same order at every render.
  if (!shown && !leaving) return null;

  // React batches both updates of one press, so even when `onStart` turns `shown` off at once
  // there is no render in between with both flags false, which would unmount the card without a
  // fade.
  const start = () => {
    setLeaving(true);
    onStart();
  };
  return <Card leaving={leaving} top={top} onStart={start} />;
}

function Card({ leaving, top, onStart }: Props & { leaving: boolean }) {
  const opacity = useSharedValue(0);
  const pulse = useSharedValue(0);

  useEffect(() => {
    // Either animation sets out from the present opacity, so a press during the fade in turns back
    // from there without a jump.
    opacity.set(leaving ? withTiming(0, { duration: FADE_OUT_MS }) : withTiming(1, { duration: 220 }));
  }, [opacity, leaving]);

  useEffect(() => {
    const grow = withTiming(1, { duration: 700, easing: Easing.out(Easing.quad) });
    // One beat lasts 1400 ms, 700 out and 700 back, and -1 repeats it without end.
    pulse.set(withRepeat(withSequence(grow, withTiming(0, { duration: 700, easing: Easing.in(Easing.quad) })), -1));
  }, [pulse]);

  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  // At pulse 0 the halo has opacity 0.4 and its own size; at pulse 1 it is invisible and 1.6 times
  // as large, so the 68 point circle spreads to about 109 while it dissolves.
  const halo = useAnimatedStyle(() => ({
    opacity: 0.4 * (1 - pulse.get()),
    transform: [{ scale: 1 + 0.6 * pulse.get() }],
  }));

  return (
    <Animated.View style={[StyleSheet.absoluteFill, styles.backdrop, fade]}>
      <CentredScroll contentStyle={{ paddingHorizontal: 24, paddingTop: top + 8, paddingBottom: top + 8 }}>
        <View style={[gameStyles.card, styles.card]}>
          <View style={styles.icon}>
            <Animated.View style={[StyleSheet.absoluteFill, styles.halo, halo]} />
            <Text style={styles.hand}>👆</Text>
          </View>
          <Text role="heading" style={styles.title}>
            Modo cómic
          </Text>
          <Text style={styles.lead}>Así funciona esta lección interactiva:</Text>
          {STEPS.map(([icon, sentence]) => (
            <View key={icon} style={styles.step}>
              <Text style={styles.stepIcon}>{icon}</Text>
              <Text style={styles.stepText}>{sentence}</Text>
            </View>
          ))}
          <PrimaryButton label="¡Empezar!" haptic="tap" onPress={onStart} style={styles.start} />
        </View>
      </CentredScroll>
    </Animated.View>
  );
}

/**
 * The halo's radius of 34 is half the icon's side of 68, which makes it a circle; change them
 * together.
 */
const styles = StyleSheet.create({
  backdrop: { zIndex: 100, backgroundColor: "rgba(5,7,13,0.72)" },
  card: { width: "100%", maxWidth: 360, gap: 10, padding: 22, borderRadius: 26 },
  icon: { width: 68, height: 68, alignSelf: "center", alignItems: "center", justifyContent: "center", marginTop: 6 },
  halo: { borderRadius: 34, backgroundColor: MINI_COLORS.blue },
  hand: { fontSize: 36 },
  title: { marginTop: 6, fontSize: 22, fontWeight: "900", textAlign: "center", color: MINI_COLORS.ink },
  lead: { marginBottom: 4, fontSize: 14, textAlign: "center", color: MINI_COLORS.muted },
  step: {
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    padding: 10,
    borderRadius: 14,
    backgroundColor: "#EEF1F6",
  },
  stepIcon: { minWidth: 28, fontSize: 20, textAlign: "center" },
  stepText: { flex: 1, fontSize: 14, lineHeight: 19, fontWeight: "600", color: MINI_COLORS.ink },
  start: { marginTop: 6 },
});
