/*
 * Plays a card that is turned over to reveal its back. onBack says which side is up and feeds the
 * drawing, the controls and the Continue bar, while helpOpen belongs to the help text alone. The
 * front turns on a tap anywhere, the back through a small round button, which leaves its surface
 * free for scrolling. A review opens on the back and offers no control to turn it.
 */
import { useState } from "react";
import { Pressable, StyleSheet, Text, View } from "react-native";
import { ContinueBar } from "@/features/interactive-kit/ContinueBar";
import { MINI_COLORS } from "@/features/interactive-kit/colors";
import type { MiniGameProps } from "@/features/interactive-kit/contract";
import { HelpRow } from "@/features/interactive-kit/HelpButton";
import { playMiniGameHaptic } from "@/features/interactive-kit/haptics";
import { MiniGameShell } from "@/features/interactive-kit/MiniGameShell";
import { ReviewBanner } from "@/features/interactive-kit/ReviewBanner";
import { ScalePressable } from "@/ui/press/ScalePressable";
import { CardFaces } from "./CardFaces";
import { readFlipCard } from "./flipCard";

export function GameFlashcard({ settings, reviewMode, onNextClick }: MiniGameProps) {
  const card = readFlipCard(settings);
  // reviewMode sets the starting side at mount; a later change of the prop would not turn the
  // card.
  const [onBack, setOnBack] = useState(reviewMode);
  const [helpOpen, setHelpOpen] = useState(!reviewMode);

  // Serves both directions. Turning the card also closes the help, which is open from the start
  // outside a review.
  const flip = () => {
    setOnBack(!onBack);
    setHelpOpen(false);
    playMiniGameHaptic("flip");
  };

  // The invisible Pressable lies over both faces and has to go once the back is up, or it would
  // catch the touches meant for the scrolling text. The arrow below the card is hidden from screen
  // readers, since that Pressable already carries a label. Continue goes away again when the
  // learner turns back to the front.
  return (
    <MiniGameShell backgroundColor={card.backgroundColor}>
      <ReviewBanner visible={reviewMode} />
      <HelpRow text={card.instructions} open={helpOpen} onToggle={() => setHelpOpen(!helpOpen)} />
      <View style={styles.card}>
        <CardFaces card={card} onBack={onBack} />
        {!onBack && (
          <Pressable role="button" aria-label="Voltear tarjeta" onPress={flip} style={StyleSheet.absoluteFill} />
        )}
        {onBack && !reviewMode && (
          <ScalePressable
            aria-label="Voltear de regreso"
            hitSlop={10}
            pressedScale={0.9}
            onPress={flip}
            style={styles.flipBack}
          >
            <Text style={styles.flipBackSign}>↻</Text>
          </ScalePressable>
        )}
      </View>
      {!onBack && (
        <Text aria-hidden style={styles.sign}>
          ↻
        </Text>
      )}
      <ContinueBar visible={onBack} onContinue={() => onNextClick(true)} />
    </MiniGameShell>
  );
}

/**
 * The ratio of 0.75 is width to height, so a card at its full width of 480 is 640 high.
 */
const styles = StyleSheet.create({
  card: { width: "100%", maxWidth: 480, alignSelf: "center", aspectRatio: 0.75 },
  flipBack: {
    position: "absolute",
    zIndex: 5,
    top: 12,
    right: 12,
    width: 34,
    height: 34,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 17,
    backgroundColor: MINI_COLORS.panel,
    boxShadow: "0 2px 6px rgba(11,16,32,0.22)",
  },
  flipBackSign: { fontSize: 18, fontWeight: "800", color: MINI_COLORS.ink },
  sign: { fontSize: 30, textAlign: "center", color: "#9CA3AF" },
});
