/*
 * Puts a help button on the scratch card and opens the instructions in a modal. Its only state is
 * whether the modal is open, so the scratching underneath keeps its progress while the player
 * reads.
 */
import { useState } from "react";
import { StyleSheet, Text, View } from "react-native";
import { MINI_COLORS } from "@/features/interactive-kit/colors";
import { HelpButton } from "@/features/interactive-kit/HelpButton";
import { playMiniGameHaptic } from "@/features/interactive-kit/haptics";
import { MarkdownText } from "@/features/interactive-kit/markdown/MarkdownText";
import { SimpleModal } from "@/features/interactive-kit/SimpleModal";

/** The "?" in the card's corner, and its sheet. */
export function ScratchHelp({ instructions }: { instructions: string }) {
  const [open, setOpen] = useState(false);
  // The haptic belongs to opening alone, as closing just resets the state.
  const show = () => {
    playMiniGameHaptic("tap");
    setOpen(true);
  };
  // The large question mark is decoration and is kept from screen readers, since the modal's title
  // already says what it is about.
  return (
    <>
      <HelpButton onPress={show} style={styles.button} />
      <SimpleModal visible={open} title="Cómo jugar" onClose={() => setOpen(false)}>
        <View aria-hidden style={styles.badge}>
          <Text style={styles.mark}>?</Text>
        </View>
        <MarkdownText style={styles.instructions}>{instructions}</MarkdownText>
      </SimpleModal>
    </>
  );
}

/**
 * The button is placed against the card that contains it, 14 from its top and left edges.
 */
const styles = StyleSheet.create({
  button: { position: "absolute", top: 14, left: 14 },
  badge: {
    width: 56,
    height: 56,
    alignSelf: "center",
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 28,
    backgroundColor: "#EEF5FF",
  },
  mark: { fontSize: 28, fontWeight: "900", color: MINI_COLORS.blue },
  instructions: { paddingBottom: 12, textAlign: "center" },
});
