/*
 * Shows the card seen while flashcards or an infographic are being made. The kind selects a title
 * and a list of phases, and a timer moves one phase index round that list. The same index drives
 * the drawing in the middle and the caption below it, so both change together. The dots, the scan
 * line and the source chips run on timings of their own.
 */
import { useEffect, useState } from "react";
import { StyleSheet, Text, View } from "react-native";
import Animated, { FadeIn, FadeOut } from "react-native-reanimated";
import { textStyles } from "@/ui/theme/text";
import { aiCard, aiColors } from "../../look";
import { eyebrow } from "../studioLook";
import { CardDeck } from "./CardDeck";
import { DotGrid } from "./DotGrid";
import { PulsingDots } from "./PulsingDots";
import { ScanLine } from "./ScanLine";
import { SourceChipRow } from "./SourceChipRow";

const PHASE_MS = 2800;

const FLASHCARD_PHASES = [
  "Leyendo fuentes",
  "Identificando conceptos clave",
  "Redactando preguntas",
  "Validando respuestas",
  "Puliendo el set",
];
const INFOGRAPHIC_PHASES = [
  "Analizando estructura",
  "Mapeando jerarquía visual",
  "Eligiendo paleta",
  "Componiendo bloques",
  "Renderizando",
];

/**
 * These lists live outside the component so that they keep their identity between renders; a list
 * built during render would restart the phase timer each time.
 */
const KINDS = {
  flashcards: { title: "COMPOSING · FLASHCARDS", phases: FLASHCARD_PHASES },
  infographics: { title: "COMPOSING · INFOGRAFÍA", phases: INFOGRAPHIC_PHASES },
};

/** These jobs report no progress, so the phases go round on a timer until the view is taken away. */
export function StudioComposition({ kind, sources }: { kind: keyof typeof KINDS; sources: string[] }) {
  const { title, phases } = KINDS[kind];
  const [phase, setPhase] = useState(0);

  useEffect(() => {
    // A change of kind starts the new list from its first phase.
    setPhase(0);
    // After index 4 the remainder brings the phase back to 0, so a round of five takes 14 seconds.
    const timer = setInterval(() => setPhase((current) => (current + 1) % phases.length), PHASE_MS);
    return () => clearInterval(timer);
  }, [phases]);

  // The phase is the caption's key, so each change mounts a new caption that fades in while the
  // old one fades out. Both fill the same slot of fixed height, which lets them overlap without
  // moving what lies below. The drawing is hidden from screen readers, as the caption already says
  // the phase in words.
  return (
    <Animated.View entering={FadeIn.duration(320)} exiting={FadeOut.duration(220)} style={styles.card}>
      <View style={styles.row}>
        <View style={styles.dot} />
        <Text style={eyebrow}>{title}</Text>
      </View>
      <View aria-hidden style={styles.surface}>
        {kind === "flashcards" ? <CardDeck phase={phase} /> : <DotGrid phase={phase} phaseCount={phases.length} />}
      </View>
      <View style={styles.phaseSlot}>
        <Animated.View
          key={phase}
          entering={FadeIn.duration(280)}
          exiting={FadeOut.duration(160)}
          style={[StyleSheet.absoluteFill, styles.row]}
        >
          <PulsingDots />
          <Text numberOfLines={1} style={[textStyles.label, styles.caption]}>
            {phases[phase]}
          </Text>
        </Animated.View>
      </View>
      <ScanLine />
      {sources.length > 0 && <SourceChipRow names={sources} />}
      <Text style={[textStyles.caption, styles.footnote]}>Mantén la app abierta. Esto solo toma unos segundos.</Text>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  card: { ...aiCard, gap: 12, padding: 18, borderRadius: 24 },
  row: { flexDirection: "row", alignItems: "center", gap: 8 },
  dot: { width: 5, height: 5, borderRadius: 3, backgroundColor: aiColors.glow },
  surface: { height: 116, alignItems: "center", justifyContent: "center" },
  phaseSlot: { height: 22 },
  caption: { flex: 1, fontSize: 15 },
  footnote: { fontSize: 11, color: aiColors.textFaint },
});
