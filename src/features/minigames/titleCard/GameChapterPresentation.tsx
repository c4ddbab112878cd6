import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { ContinueBar } from "@/features/interactive-kit/ContinueBar";
import type { MiniGameProps } from "@/features/interactive-kit/contract";
import { playMiniGameHaptic } from "@/features/interactive-kit/haptics";
import { MiniGameShell } from "@/features/interactive-kit/MiniGameShell";
import type { MiniGameAsset } from "@/features/interactive-kit/pictures/assets";
import { GameImage } from "@/features/interactive-kit/pictures/GameImage";
import { useKeyStrike } from "@/features/interactive-kit/useKeyStrike";
import { type Pace, Typewriter } from "./Typewriter";
import { readTitleCard } from "./titleCard";

const TITLE_PACE: Pace = { first: 100, shortest: 42, longest: 82 };
const SUBTITLE_PACE: Pace = { first: 80, shortest: 28, longest: 56 };

export function GameChapterPresentation({ settings, title, reviewMode, onNextClick }: MiniGameProps) {
  const card = readTitleCard(settings, title);
  const [titleTyped, setTitleTyped] = useState(reviewMode || !card.title);
  const [subtitleTyped, setSubtitleTyped] = useState(reviewMode || !card.subtitle);
  const strikeKey = useKeyStrike();
  const subtitleStage = titleTyped ? "typing" : "waiting";

  const endLine = (setTyped: (typed: boolean) => void) => {
    setTyped(true);
    playMiniGameHaptic("reveal");
  };

  return (
    <MiniGameShell edgeToEdge scrollEnabled={false} backgroundColor={card.backgroundColor} contentStyle={styles.page}>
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
            onEnd={() => endLine(setSubtitleTyped)}
            style={[styles.subtitle, { color: card.subtitleColor }]}
          />
        ) : null}
      </View>
      <FooterPicture asset={card.footerImage} />
      <View style={styles.wayOn}>
        <ContinueBar centered visible={titleTyped && subtitleTyped} onContinue={onNextClick} />
      </View>
    </MiniGameShell>
  );
}

function FooterPicture({ asset }: { asset: MiniGameAsset }) {
  const [aspectRatio, setAspectRatio] = useState(3);
  return (
    <View style={styles.footer}>
      <GameImage
        asset={asset}
        contentFit="contain"
        onLoad={({ source: { width, height } }) => width && height && setAspectRatio(width / height)}
        style={[styles.picture, { aspectRatio }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  // The page does not scroll, so a tall picture gives way rather than push "Continuar" off the screen.
  page: { height: "100%" },
  texts: { alignItems: "center", gap: 16, paddingHorizontal: 28, paddingTop: 72, paddingBottom: 24 },
  title: { fontSize: 24, lineHeight: 32, fontWeight: "600", textAlign: "center" },
  rule: { width: "80%", height: 1, backgroundColor: "#FFFFFF" },
  subtitle: { fontSize: 17, lineHeight: 25, textAlign: "center" },
  footer: { flex: 1, justifyContent: "flex-end" },
  picture: { width: "100%", flexShrink: 1 },
  wayOn: { height: 92, justifyContent: "center" },
});
