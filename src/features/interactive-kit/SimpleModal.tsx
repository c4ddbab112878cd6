/*
 * Presents a titled sheet that slides up from the bottom over a dimmed screen. The caller owns
 * `visible`: the header and the system's close request both just call `onClose`, and the sheet
 * stays until the caller turns the flag off.
 */
import type { ReactNode } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { Modal } from "@/platform/Modal";
import { MINI_COLORS } from "./colors";
import { GameSheetHeader } from "./GameSheetHeader";

type Props = {
  visible: boolean;
  onClose: () => void;
  /** Once the sheet has left the screen. Android does not report this. */
  onDismiss?: () => void;
  title: string;
  children: ReactNode;
};

/** A bottom sheet. A touch on its backdrop does nothing. */
export function SimpleModal({ visible, onClose, onDismiss, title, children }: Props) {
  // The bottom inset is added to the card's own 18 points, so an inset of 34 gives 52 and the
  // content stays above the system's bar. Longer content scrolls inside the card, which stops at
  // 82% of the height.
  const { bottom } = useSafeAreaInsets();
  return (
    <Modal
      visible={visible}
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="slide"
      onRequestClose={() => onClose()}
      onDismiss={onDismiss}
    >
      <View style={styles.backdrop}>
        <View style={[styles.card, { paddingBottom: bottom + 18 }]}>
          <GameSheetHeader title={title} onClose={onClose} />
          <ScrollView contentContainerStyle={styles.body}>{children}</ScrollView>
        </View>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, justifyContent: "flex-end", backgroundColor: "rgba(0,0,0,0.45)" },
  card: { maxHeight: "82%", borderTopLeftRadius: 26, borderTopRightRadius: 26, backgroundColor: MINI_COLORS.panel },
  body: { gap: 12, paddingHorizontal: 20 },
});
