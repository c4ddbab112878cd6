/*
 * Shows how far a podcast's generation has come: a wave, a caption for the current stage and,
 * during synthesis, a bar with a segment count. Everything derives from `progress`; only the bar
 * keeps an animated value, which eases towards each new share.
 */
import { useEffect } from "react";
import { StyleSheet, Text, View } from "react-native";
import Animated, { FadeIn, useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";
import { fonts } from "@/ui/theme/fonts";
import { textStyles } from "@/ui/theme/text";
import { aiCard, aiColors } from "../../look";
import { WaveCaption } from "../../wave/WaveCaption";
import { WaveWindow } from "../../wave/WaveWindow";
import type { PodcastProgress } from "../state/jobRules";

export function PodcastGenerationCard({ progress }: { progress: PodcastProgress | null }) {
  // Null progress reads as the script stage with nothing counted, so the card can be shown before
  // the first report.
  const { stage = "generating-script", total = 0, completed = 0 } = progress ?? {};
  // Requiring a total above 0 also keeps the division below from yielding NaN. Until a total is
  // known, the card keeps the script caption and hides the bar.
  const isSynthesizing = stage === "synthesizing" && total > 0;
  // Capped at 1 so that the bar and the wave stay in range. With 3 of 4 segments it is 0.75, which
  // gives a wave level of 0.3 + 0.6 * 0.75 = 0.75.
  const done = isSynthesizing ? Math.min(1, completed / total) : 0;
  return (
    <Animated.View entering={FadeIn.duration(280)} style={styles.card}>
      <WaveWindow level={isSynthesizing ? 0.3 + 0.6 * done : 0.25} />
      <WaveCaption stage={stage} blinkMs={[180, 280]} style={styles.caption}>
        {isSynthesizing ? "Sintetizando audio..." : "Escribiendo el guion de tu podcast..."}
      </WaveCaption>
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

function Bar({ done }: { done: number }) {
  // Starts empty, so a bar that mounts part-way through grows to its share instead of jumping
  // there.
  const fill = useSharedValue(0);
  useEffect(() => fill.set(withTiming(done, { duration: 400 })), [fill, done]);
  // The share from 0 to 1 becomes a percentage of the track, whatever width the card gives it.
  const filled = useAnimatedStyle(() => ({ width: `${fill.get() * 100}%` }));
  return (
    <View style={styles.track}>
      <Animated.View style={[styles.fill, filled]} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...aiCard, alignItems: "center", gap: 14, padding: 18, borderRadius: 24 },
  caption: { fontFamily: fonts.medium, fontSize: 14, color: aiColors.glow },
  progress: { alignSelf: "stretch", alignItems: "center", gap: 8 },
  track: { alignSelf: "stretch", height: 4, borderRadius: 2, overflow: "hidden", backgroundColor: aiColors.pressed },
  fill: { height: "100%", borderRadius: 2, backgroundColor: aiColors.glow },
  hint: { color: aiColors.textFaint },
});
