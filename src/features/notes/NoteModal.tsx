import { StyleSheet } from "react-native";
import { KeyboardAwareScrollView } from "react-native-keyboard-controller";
import { useModalCallbacks } from "@/navigation/ModalContext";
import { colors } from "@/ui/theme/colors";
import { Note } from "./Note";
import { parseNoteData } from "./noteRules";

type Props = {
  noteData?: string;
  productID: string;
  productType: string;
  title: string;
  /** The opener had not read the item's note yet, so the one it handed over may be another's. */
  loadingNoteInfo: boolean;
};

export function NoteModal({ noteData, loadingNoteInfo, ...item }: Props) {
  const { getCallback } = useModalCallbacks();
  return (
    <KeyboardAwareScrollView
      bottomOffset={100}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      style={styles.sheet}
    >
      <Note {...item} note={loadingNoteInfo ? null : parseNoteData(noteData)} setNote={getCallback("setNote")} />
    </KeyboardAwareScrollView>
  );
}

const styles = StyleSheet.create({ sheet: { flex: 1, backgroundColor: colors.white } });
