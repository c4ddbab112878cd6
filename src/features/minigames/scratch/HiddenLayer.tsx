/*
 * Draws what the scratch card conceals: a picture if there is one, otherwise an optional title and
 * a text. It is mounted from the start below the cover, so rubbing shows the real content, and the
 * closing word joins it once the card is open.
 */
import { StyleSheet, Text, View } from "react-native";
import { MINI_COLORS } from "@/features/interactive-kit/colors";
import { MarkdownText } from "@/features/interactive-kit/markdown/MarkdownText";
import { GameImage } from "@/features/interactive-kit/pictures/GameImage";
import { fonts } from "@/ui/theme/fonts";
import type { ScratchCard } from "./scratchCard";

export function HiddenLayer({ card, revealed }: { card: ScratchCard; revealed: boolean }) {
  // Until the reveal a screen reader must not find this layer, or it would read out the secret
  // through the cover.
  return (
    <View aria-hidden={!revealed} style={[styles.layer, { backgroundColor: card.backgroundColor }]}>
      {card.hiddenImage ? (
        <GameImage asset={card.hiddenImage} style={StyleSheet.absoluteFill} />
      ) : (
        <>
          {card.hiddenTitle ? <Text style={styles.title}>{card.hiddenTitle}</Text> : null}
          <MarkdownText style={styles.text}>{card.hiddenText}</MarkdownText>
        </>
      )}
      {revealed && (
        <View style={styles.pill}>
          <Text style={styles.closingWord}>{card.closingWord}</Text>
        </View>
      )}
    </View>
  );
}

/**
 * The layer grows to fill the card. The closing pill is placed absolutely, so its arrival doesn't
 * move the text, and the vertical padding of 72 leaves 52 above the pill's bottom edge for it.
 */
const styles = StyleSheet.create({
  layer: {
    flexGrow: 1,
    alignItems: "center",
    justifyContent: "center",
    gap: 12,
    paddingHorizontal: 26,
    paddingVertical: 72,
  },
  title: { fontSize: 26, lineHeight: 32, fontWeight: "900", textAlign: "center", color: MINI_COLORS.ink },
  text: { fontFamily: fonts.overlock, fontSize: 19, lineHeight: 27, textAlign: "center" },
  pill: {
    position: "absolute",
    bottom: 20,
    maxWidth: "90%",
    paddingHorizontal: 22,
    paddingVertical: 10,
    borderRadius: 22,
    backgroundColor: MINI_COLORS.panel,
    boxShadow: "0 4px 12px rgba(11,16,32,0.2)",
  },
  closingWord: { fontFamily: fonts.overlockBold, fontSize: 17, textAlign: "center", color: MINI_COLORS.ink },
});
