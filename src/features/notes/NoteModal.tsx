import { StyleSheet } from "react-native";
import { KeyboardAwareScrollView } from "react-native-keyboard-controller";
import { useModalCallbacks } from "@/navigation/ModalContext";
import { colors } from "@/ui/theme/colors";
import { Note } from "./Note";
import type { NoteItem } from "./noteKeeper";

export function NoteModal(item: NoteItem) {
  const { getCallback } = useModalCallbacks();
  return (
    <KeyboardAwareScrollView
      bottomOffset={100}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      style={styles.sheet}
    >
      <Note {...item} setNote={getCallback("setNote")} />
    </KeyboardAwareScrollView>
  );
}

const styles = StyleSheet.create({ sheet: { flex: 1, backgroundColor: colors.white } });
