/*
 * Shows its children in a window-filling modal on a nearly black backdrop, where `Zoomable`
 * handles the touches. The caller owns `visible`: the button and the system's close request only
 * call `onClose`, and the modal stays until the prop turns false. Button and hint come after the
 * content, so they are drawn over it.
 */
import type { ReactNode } from "react";
import { Pressable, StyleSheet, Text } from "react-native";
import { GestureHandlerRootView } from "react-native-gesture-handler";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { Modal } from "@/platform/Modal";
import { colors } from "@/ui/theme/colors";
import { Zoomable } from "./Zoomable";

type Props = { visible: boolean; onClose: () => void; children: ReactNode };

/** Shows a picture over everything. A closed modal holds no content, so each opening starts unzoomed. */
export function ZoomModal({ visible, onClose, children }: Props) {
  // The modal extends under the system bars, so the button and the hint keep clear of them by
  // these insets; a top inset of 47 puts the button at 59.
  const insets = useSafeAreaInsets();
  return (
    <Modal
      visible={visible}
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="fade"
      onRequestClose={() => onClose()}
    >
      {/* A modal is a window of its own, out of reach of the app's gesture root. */}
      <GestureHandlerRootView style={styles.backdrop}>
        <Zoomable>{children}</Zoomable>
        <Pressable
          role="button"
          aria-label="Cerrar imagen"
          hitSlop={12}
          onPress={() => onClose()}
          style={[styles.close, { top: insets.top + 12 }]}
        >
          <Text style={styles.cross}>✕</Text>
        </Pressable>
        <Text style={[styles.hint, { bottom: insets.bottom + 16 }]}>Pellizca o toca dos veces para acercar</Text>
      </GestureHandlerRootView>
    </Modal>
  );
}

/**
 * The hint takes no touches, so a pinch may begin on its words.
 */
const styles = StyleSheet.create({
  backdrop: { flex: 1, backgroundColor: "rgba(0,0,0,0.96)" },
  close: {
    position: "absolute",
    right: 16,
    width: 40,
    height: 40,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 20,
    backgroundColor: "rgba(255,255,255,0.16)",
  },
  cross: { fontSize: 18, fontWeight: "900", color: colors.white },
  hint: {
    position: "absolute",
    alignSelf: "center",
    fontSize: 13,
    fontWeight: "700",
    color: colors.textMuted,
    pointerEvents: "none",
  },
});
