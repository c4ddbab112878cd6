/*
 * Gives the player's dialogs their shared window, backdrop and card styles. The component keeps no
 * state: closing gestures only call `onClose`, and the parent then has to clear `visible`.
 */
import type { ReactNode } from "react";
import { Pressable, StyleSheet } from "react-native";
import { MINI_COLORS } from "@/features/interactive-kit/colors";
import { Modal } from "@/platform/Modal";
import { CentredScroll } from "@/ui/CentredScroll";

type Props = { visible: boolean; backdrop: string; onClose: () => void; children: ReactNode };

/** Centres a card over everything. A tap beside the card, or the system's back, closes it. */
export function PlayerDialog({ visible, backdrop, onClose, children }: Props) {
  // The pressable backdrop comes before the children, so the card lies above it and a tap on the
  // card does not close the dialog. It is hidden from screen readers and keyboard focus, so the
  // card itself needs a button that closes.
  return (
    <Modal
      visible={visible}
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="fade"
      onRequestClose={() => onClose()}
    >
      <CentredScroll style={{ backgroundColor: backdrop }} contentStyle={styles.window}>
        <Pressable aria-hidden tabIndex={-1} onPress={() => onClose()} style={StyleSheet.absoluteFill} />
        {children}
      </CentredScroll>
    </Modal>
  );
}

/**
 * `disc` sets no size or colour, which each dialog adds in its own styles.
 */
export const dialogStyles = StyleSheet.create({
  card: {
    width: "100%",
    maxWidth: 360,
    gap: 12,
    padding: 24,
    overflow: "hidden",
    borderRadius: 28,
    backgroundColor: MINI_COLORS.panel,
    boxShadow: "0 18px 48px rgba(11,16,32,0.3)",
  },
  disc: { alignSelf: "center", alignItems: "center", justifyContent: "center", borderRadius: 999 },
  title: { fontSize: 24, fontWeight: "900", textAlign: "center", color: MINI_COLORS.ink },
  text: { fontSize: 15, lineHeight: 22, textAlign: "center", color: MINI_COLORS.muted },
});

/**
 * Keeps the card off the edges: a window 390 wide leaves it at most 342, below its limit of 360.
 */
const styles = StyleSheet.create({
  window: { paddingHorizontal: 24 },
});
