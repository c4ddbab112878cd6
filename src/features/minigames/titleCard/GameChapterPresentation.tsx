/*
 * Types a chapter's title, then its subtitle, and only then offers the way on. Two flags carry the
 * order: the end of the title lets the subtitle leave "waiting", and the end of the subtitle
 * scrolls the page down. The bar becomes visible when both are set. Review mode sets both at once,
 * so nothing is typed.
 */
import { useRef, useState } from "react";
import { type ScrollView, StyleSheet, View } from "react-native";
import { ContinueBar } from "@/features/interactive-kit/ContinueBar";
import type { MiniGameProps } from "@/features/interactive-kit/contract";
import { playMiniGameHaptic } from "@/features/interactive-kit/haptics";
import { MiniGameShell } from "@/features/interactive-kit/MiniGameShell";
import { GameImage } from "@/features/interactive-kit/pictures/GameImage";
import { useKeyStrike } from "@/features/interactive-kit/useKeyStrike";
import { type Pace, Typewriter } from "./Typewriter";
import { readTitleCard } from "./titleCard";

const TITLE_PACE: Pace = { first: 100, shortest: 42, longest: 82 };
const SUBTITLE_PACE: Pace = { first: 80, shortest: 28, longest: 56 };

export function GameChapterPresentation({ settings, title, reviewMode, onNextClick }: MiniGameProps) {
  const card = readTitleCard(settings, title);
  // A missing text counts as typed from the start. This matters most for the subtitle: without one
  // no second `Typewriter` is rendered, so no `onEnd` would ever come and the bar would stay
  // hidden. The initial values are read at mount only.
  const [titleTyped, setTitleTyped] = useState(reviewMode || !card.title);
  const [subtitleTyped, setSubtitleTyped] = useState(reviewMode || !card.subtitle);
  const strikeKey = useKeyStrike();
  // Used only while the subtitle is not yet typed. Waiting, it already takes its room, so the page
  // doesn't shift when its turn comes.
  const subtitleStage = titleTyped ? "typing" : "waiting";
  const page = useRef<ScrollView>(null);

  // Takes the setter, so that both lines end alike: the flag, then the haptic.
  const endLine = (setTyped: (typed: boolean) => void) => {
    setTyped(true);
    playMiniGameHaptic("reveal");
  };
  const endSubtitle = () => {
    endLine(setSubtitleTyped);
    // Below a text that is longer than the screen, "Continuar" comes up out of sight.
    page.current?.scrollToEnd();
  };

  return (
    <MiniGameShell edgeToEdge alwaysBounceVertical={false} backgroundColor={card.backgroundColor} scrollRef={page}>
      <View style={styles.texts}>
        <Typewriter
          role="heading"
          text={card.title}
          pace={TITLE_PACE}
          stage={titleTyped ? "typed" : "typing"}
          onCharacter={strikeKey}
          onEnd={() => endLine(setTitleTyped)}
          style={[styles.title, { color: card.titleColor }]}
        />
        <View style={styles.rule} />
        {card.subtitle ? (
          <Typewriter
            text={card.subtitle}
            pace={SUBTITLE_PACE}
            stage={subtitleTyped ? "typed" : subtitleStage}
            onCharacter={strikeKey}
            onEnd={endSubtitle}
            style={[styles.subtitle, { color: card.subtitleColor }]}
          />
        ) : null}
      </View>
      {/* A tall picture gives way, rather than push "Continuar" off the screen. */}
      <View style={styles.footer}>
        <GameImage
          asset={card.footerImage}
          contentFit="contain"
          contentPosition="bottom"
          style={StyleSheet.absoluteFill}
        />
      </View>
      <View style={styles.wayOn}>
        <ContinueBar centered visible={titleTyped && subtitleTyped} onContinue={onNextClick} />
      </View>
    </MiniGameShell>
  );
}

/**
 * `footer` has no height of its own, as its picture is laid over it, and grows only into what is
 * left. `wayOn` holds its 92 points even before the bar shows.
 */
const styles = StyleSheet.create({
  texts: { alignItems: "center", gap: 16, paddingHorizontal: 28, paddingTop: 72, paddingBottom: 24 },
  title: { fontSize: 24, lineHeight: 32, fontWeight: "600", textAlign: "center" },
  rule: { width: "80%", height: 1, backgroundColor: "#FFFFFF" },
  subtitle: { fontSize: 17, lineHeight: 25, textAlign: "center" },
  footer: { flexGrow: 1 },
  wayOn: { minHeight: 92, justifyContent: "center" },
});
