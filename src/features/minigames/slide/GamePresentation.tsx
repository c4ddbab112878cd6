/*
 * Shows one slide: its text, a round button to go on and a picture at the foot. `readSlide`
 * settles the texts, colours and word count, and `HandwritingMarkdown` either types the blocks or
 * shows them whole. The button is there from the start, so the learner can leave before the last
 * word is out.
 */
import { StyleSheet, Text, View } from "react-native";
import { MINI_COLORS } from "@/features/interactive-kit/colors";
import type { MiniGameProps } from "@/features/interactive-kit/contract";
import { playMiniGameHaptic } from "@/features/interactive-kit/haptics";
import { MiniGameShell } from "@/features/interactive-kit/MiniGameShell";
import { GameImage } from "@/features/interactive-kit/pictures/GameImage";
import { ScalePressable } from "@/ui/press/ScalePressable";
import { HandwritingMarkdown } from "./HandwritingMarkdown";
import { readSlide } from "./slide";

export function GamePresentation({ settings, title, reviewMode, onNextClick }: MiniGameProps) {
  // `showsAtOnce` comes from the slide's own settings and `reviewMode` from the props; either one
  // is enough to turn the typing off.
  const { blocks, wordCount, textColor, backgroundColor, footerImage, showsAtOnce } = readSlide(settings, title);
  // The haptic goes first, since `onNextClick` hands control to the parent, which may take this
  // slide away.
  const leave = () => {
    playMiniGameHaptic("next");
    onNextClick();
  };

  return (
    <MiniGameShell edgeToEdge backgroundColor={backgroundColor}>
      <View style={styles.slide}>
        <HandwritingMarkdown
          blocks={blocks}
          wordCount={wordCount}
          color={textColor}
          typed={!reviewMode && !showsAtOnce}
        />
        <ScalePressable
          aria-label="Continuar"
          pressedScale={0.94}
          pressedOpacity={0.8}
          onPress={leave}
          style={styles.next}
        >
          <Text style={styles.arrow}>›</Text>
        </ScalePressable>
      </View>
      <GameImage asset={footerImage} contentFit="contain" style={styles.footer} />
    </MiniGameShell>
  );
}

const styles = StyleSheet.create({
  slide: { flexGrow: 1, alignItems: "center", justifyContent: "center", gap: 28, padding: 24 },
  next: {
    width: 54,
    height: 54,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 27,
    backgroundColor: MINI_COLORS.panel,
    boxShadow: "0 6px 16px rgba(11,16,32,0.25)",
  },
  arrow: { marginTop: -4, marginLeft: 2, fontSize: 34, lineHeight: 40, fontWeight: "700", color: MINI_COLORS.ink },
  footer: { width: "62%", maxWidth: 260, height: 80, alignSelf: "center" },
});
