import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Modal } from "../Modal";

type Props = { label: string; onRequestClose: () => void; children: ReactNode };

/** Lies above every screen and sheet, and takes all input while it is mounted. */
export function DialogLayer({ label, onRequestClose, children }: Props) {
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="fade"
      onRequestClose={onRequestClose}
    >
      <View role="alertdialog" aria-label={label} aria-modal style={StyleSheet.absoluteFill}>
        {children}
      </View>
    </Modal>
  );
}
