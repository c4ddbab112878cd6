import Feather from "@expo/vector-icons/Feather";
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from "react-native";
import type { NoteContent } from "@/backend/notes/noteContent";
import { settings } from "@/backend/settings/settings";
import { ignore } from "@/lib/errors";
import { printHtml } from "@/platform/print";
import { colors } from "@/ui/theme/colors";
import { noteStyles } from "./noteStyles";
import { printedNote } from "./printedNote";

type Props = { values: NoteContent; loading: boolean; saving: boolean; save: () => void };

export function NoteActions({ values, loading, saving, save }: Props) {
  return (
    <View style={styles.bar}>
      <Text style={[noteStyles.text, styles.question]}>¿Qué quieres hacer?</Text>
      <PrintComponent values={values} />
      <Pressable
        role="button"
        aria-label="Guardar nota"
        disabled={loading || saving}
        onPress={() => save()}
        style={styles.control}
      >
        {saving ? (
          <ActivityIndicator color={colors.black} />
        ) : (
          <Feather name="save" size={22} color={loading ? colors.grey : colors.black} />
        )}
      </Pressable>
    </View>
  );
}

function PrintComponent({ values }: { values: NoteContent }) {
  const print = () => printHtml(printedNote(values, settings.links.printLogo)).catch(ignore);
  return (
    <Pressable role="button" aria-label="Imprimir nota" onPress={print} style={styles.control}>
      <Feather name="printer" size={22} color={colors.black} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: "row",
    alignItems: "center",
    marginHorizontal: 16,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: colors.black,
  },
  question: { flex: 1 },
  control: { width: 46, height: 46, alignItems: "center", justifyContent: "center" },
});
