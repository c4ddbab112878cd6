import { useEffect, useRef } from "react";
import { StyleSheet, Text, View } from "react-native";
import Animated, {
  Easing,
  FadeIn,
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from "react-native-reanimated";
import { fonts } from "@/ui/theme/fonts";
import { textStyles } from "@/ui/theme/text";
import { aiCard, aiColors } from "../../look";
import { usePulse } from "../../usePulse";
import { WaveWindow } from "../../wave/WaveWindow";
import type { PodcastProgress } from "../state/jobRules";

export function PodcastGenerationCard({ progress }: { progress: PodcastProgress | null }) {
  const { stage = "generating-script", total = 0, completed = 0 } = progress ?? {};
  const isSynthesizing = stage === "synthesizing" && total > 0;
  const done = isSynthesizing ? Math.min(1, completed / total) : 0;
  return (
    <Animated.View entering={FadeIn.duration(280)} style={styles.card}>
      <WaveWindow level={isSynthesizing ? 0.3 + 0.6 * done : 0.25} />
      <Caption
        stage={stage}
        text={isSynthesizing ? "Sintetizando audio..." : "Escribiendo el guion de tu podcast..."}
      />
      {isSynthesizing && (
        <View style={styles.progress}>
          <Bar done={done} />
          <Text style={textStyles.caption}>{`${completed} de ${total} segmentos`}</Text>
        </View>
      )}
      <Text style={[textStyles.caption, styles.hint]}>Este proceso puede tomar unos minutos</Text>
    </Animated.View>
  );
}

/** Blinks at each new stage. */
function Caption({ stage, text }: { stage: string; text: string }) {
  const pulse = usePulse(1200);
  const shown = useSharedValue(1);
  const lastStage = useRef(stage);

  useEffect(() => {
    if (lastStage.current === stage) return;
    lastStage.current = stage;
    shown.set(
      withSequence(
        withTiming(0, { duration: 180, easing: Easing.out(Easing.quad) }),
        withTiming(1, { duration: 280, easing: Easing.in(Easing.quad) }),
      ),
    );
  }, [stage, shown]);

  const pulsing = useAnimatedStyle(() => ({
    opacity: 0.4 + 0.6 * pulse.get(),
    transform: [{ scale: 0.85 + 0.3 * pulse.get() }],
  }));
  const fading = useAnimatedStyle(() => ({ opacity: shown.get(), transform: [{ translateY: 4 * (1 - shown.get()) }] }));

  return (
    <View role="status" style={styles.captionRow}>
      <Animated.View style={[styles.dot, pulsing]} />
      <Animated.Text style={[styles.caption, fading]}>{text}</Animated.Text>
    </View>
  );
}

function Bar({ done }: { done: number }) {
  const fill = useSharedValue(0);
  useEffect(() => fill.set(withTiming(done, { duration: 400 })), [fill, done]);
  const filled = useAnimatedStyle(() => ({ width: `${fill.get() * 100}%` }));
  return (
    <View style={styles.track}>
      <Animated.View style={[styles.fill, filled]} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...aiCard, alignItems: "center", gap: 14, padding: 18, borderRadius: 24 },
  captionRow: { flexDirection: "row", alignItems: "center", gap: 8 },
  dot: { width: 7, height: 7, borderRadius: 4, backgroundColor: aiColors.glow },
  caption: { flexShrink: 1, fontFamily: fonts.medium, fontSize: 14, color: aiColors.glow },
  progress: { alignSelf: "stretch", alignItems: "center", gap: 8 },
  track: { alignSelf: "stretch", height: 4, borderRadius: 2, overflow: "hidden", backgroundColor: aiColors.pressed },
  fill: { height: "100%", borderRadius: 2, backgroundColor: aiColors.glow },
  hint: { color: aiColors.textFaint },
});
