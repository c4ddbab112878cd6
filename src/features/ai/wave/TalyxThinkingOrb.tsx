import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import Animated, {
  Easing,
  FadeIn,
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from "react-native-reanimated";
import { fonts } from "@/ui/theme/fonts";
import { aiColors } from "../look";
import { usePulse } from "../usePulse";
import { WaveWindow } from "./WaveWindow";

const STAGES = [
  { caption: "Analizando tu pregunta...", level: 0.25 },
  { caption: "Buscando en fuentes médicas...", level: 0.55 },
  { caption: "Sintetizando respuesta...", level: 0.8 },
] as const;
const STAGE_MS = 2500;

/** Shown while an answer has no text yet. */
export function TalyxThinkingOrb() {
  const [stage, setStage] = useState(0);
  const { caption, level } = STAGES[stage] ?? STAGES[0];
  const pulse = usePulse(1200);
  const shown = useSharedValue(1);

  useEffect(() => {
    const timer = setInterval(() => {
      setStage((current) => (current + 1) % STAGES.length);
      const dip = withTiming(0, { duration: 200, easing: Easing.out(Easing.quad) });
      shown.set(withSequence(dip, withTiming(1, { duration: 300, easing: Easing.in(Easing.quad) })));
    }, STAGE_MS);
    return () => clearInterval(timer);
  }, [shown]);

  const beating = useAnimatedStyle(() => ({
    opacity: 0.4 + 0.6 * pulse.get(),
    transform: [{ scale: 0.85 + 0.3 * pulse.get() }],
  }));
  const rising = useAnimatedStyle(() => ({ opacity: shown.get(), transform: [{ translateY: 4 * (1 - shown.get()) }] }));

  return (
    <Animated.View entering={FadeIn.duration(280)} style={styles.orb}>
      <WaveWindow level={level} />
      <View style={styles.row}>
        <Animated.View style={[styles.dot, beating]} />
        <Animated.Text style={[styles.caption, rising]}>{caption}</Animated.Text>
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  orb: { alignItems: "center", gap: 10 },
  row: { flexDirection: "row", alignItems: "center", gap: 8 },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: aiColors.glow },
  caption: { fontFamily: fonts.bold, fontSize: 13, color: "rgba(122,240,219,0.7)" },
});
