/*
 * Shows a card whose content lies under a cover until enough of it is scratched away. Whether the
 * card is open follows from two things, the scratched state and the presence of a cover, and the
 * hidden layer, help, tutorial and continue bar all depend on it. The measured size of the card
 * flows back into the cover and the tutorial, which wait for the first layout.
 */
import { useState } from "react";
import { type LayoutRectangle, StyleSheet, View } from "react-native";
import { ContinueBar } from "@/features/interactive-kit/ContinueBar";
import type { MiniGameProps } from "@/features/interactive-kit/contract";
import { gameStyles } from "@/features/interactive-kit/gameStyles";
import { MiniGameShell } from "@/features/interactive-kit/MiniGameShell";
import { MarkdownText } from "@/features/interactive-kit/markdown/MarkdownText";
import { ReviewBanner } from "@/features/interactive-kit/ReviewBanner";
import { useFirstTimeHint } from "@/features/interactive-kit/useFirstTimeHint";
import { fonts } from "@/ui/theme/fonts";
import { Cover } from "./Cover";
import { HiddenLayer } from "./HiddenLayer";
import { ScratchHelp } from "./ScratchHelp";
import { ScratchTutorial } from "./ScratchTutorial";
import { readScratchCard } from "./scratchCard";

/**
 * Shared by the outer frame and the clipped card inside it, whose corners would not line up
 * otherwise.
 */
const CORNERS = 24;
/** Width over height. */
const CARD_ASPECT = 0.78;

export function GameScratch({ settings, title, reviewMode, onNextClick }: MiniGameProps) {
  const card = readScratchCard(settings, title);
  const [scratched, setScratched] = useState(reviewMode);
  // Also sets the least height of the open card: at a width of 312 that is 312 / 0.78 = 400, the
  // height it had while covered.
  const [size, setSize] = useState<LayoutRectangle>();
  // Without a cover picture there is nothing to scratch, so such a card is open from the start, as
  // it is in review.
  const cover = scratched ? null : card.cover;
  const revealed = !cover;
  // A long text in large letters makes the open card taller.
  const shape = revealed && size ? { minHeight: size.width / CARD_ASPECT } : { aspectRatio: CARD_ASPECT };
  const tutorial = useFirstTimeHint("@ozmi_scratch_tutorial_seen", !revealed);

  // Later children lie on top: the cover over the hidden layer, then the help button over the
  // cover, where it can still be pressed.
  return (
    <MiniGameShell backgroundColor={card.backgroundColor} alwaysBounceVertical={revealed}>
      <ReviewBanner visible={reviewMode} />
      <MarkdownText style={styles.topText}>{card.topText}</MarkdownText>
      <View style={[gameStyles.card, styles.lifted]}>
        <View onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)} style={[styles.card, shape]}>
          <HiddenLayer card={card} revealed={revealed} />
          {cover && <Cover uri={cover} size={size} onReveal={() => setScratched(true)} />}
          {!revealed && card.instructions ? <ScratchHelp instructions={card.instructions} /> : null}
          {tutorial.shown && size && <ScratchTutorial cardWidth={size.width} onClose={tutorial.dismiss} />}
        </View>
      </View>
      <ContinueBar visible={revealed} onContinue={() => onNextClick(true)} />
    </MiniGameShell>
  );
}

/**
 * At the maximum width of 480 the covered card is about 615 high.
 */
const styles = StyleSheet.create({
  topText: { fontFamily: fonts.overlockBold, fontSize: 19, lineHeight: 26, textAlign: "center" },
  // On a tablet a card as wide as the page would be too tall to rub half of it away.
  lifted: { width: "100%", maxWidth: 480, alignSelf: "center", borderRadius: CORNERS },
  card: { width: "100%", overflow: "hidden", borderRadius: CORNERS, userSelect: "none" },
});
