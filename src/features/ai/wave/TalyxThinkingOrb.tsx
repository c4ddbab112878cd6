/*
 * Cycles through three captions with rising wave levels, one every 2.5 seconds, until it unmounts.
 * A single stage index picks both, so the text and the swell change together.
 */
import { useEffect, useState } from "react";
import { StyleSheet } from "react-native";
import Animated, { FadeIn } from "react-native-reanimated";
import { fonts } from "@/ui/theme/fonts";
import { WaveCaption } from "./WaveCaption";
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
  // The fallback satisfies the type of an indexed read; the modulo below keeps `stage` within 0 to
  // 2.
  const { caption, level } = STAGES[stage] ?? STAGES[0];

  useEffect(() => {
    // Updating from `current` lets one interval serve the whole lifetime: 0, 1, 2, then 0 again
    // after 7.5 seconds.
    const timer = setInterval(() => setStage((current) => (current + 1) % STAGES.length), STAGE_MS);
    return () => clearInterval(timer);
  }, []);

  return (
    <Animated.View entering={FadeIn.duration(280)} style={styles.orb}>
      <WaveWindow level={level} />
      <WaveCaption stage={stage} blinkMs={[200, 300]} style={styles.caption}>
        {caption}
      </WaveCaption>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  orb: { alignItems: "center", gap: 10 },
  caption: { fontFamily: fonts.bold, fontSize: 13, color: "rgba(122,240,219,0.7)" },
});
