/*
 * Draws the bar above the playlist editor, with a close button, a heading and a save button.
 * Closing goes back through the navigator at once, while saving is left to the caller's `onSave`.
 * The bar keeps no state: `saving` puts a spinner in place of the label and disables the button
 * until the caller clears it.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from "react-native";
import { useNavigate } from "@/navigation/useNavigate";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";

/** Without `onSave` there is nothing to save yet. */
export function EditorBar({ saving = false, onSave }: { saving?: boolean; onSave?: () => void }) {
  const navigate = useNavigate();
  return (
    <View style={styles.bar}>
      <Pressable role="button" aria-label="Cerrar" hitSlop={12} onPress={navigate.back} style={styles.side}>
        <Ionicons name="close" size={28} color={colors.grey} />
      </Pressable>
      <Text role="heading" style={styles.title}>
        Editar
      </Text>
      <Pressable
        role="button"
        aria-label="Guardar"
        aria-busy={saving}
        disabled={saving || !onSave}
        hitSlop={12}
        onPress={onSave}
        style={[styles.side, styles.end]}
      >
        {saving ? (
          <ActivityIndicator color={colors.white} />
        ) : (
          <Text style={[textStyles.strong, { color: onSave ? colors.mint : colors.grey }]}>Guardar</Text>
        )}
      </Pressable>
    </View>
  );
}

/**
 * Both sides share a minimum width and the title takes the rest, which keeps the title centred
 * although the icon is narrower than the word opposite.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: "row", alignItems: "center", paddingHorizontal: 16, paddingTop: 22, paddingBottom: 10 },
  side: { minWidth: 76 },
  end: { alignItems: "flex-end" },
  title: { ...textStyles.heading, flex: 1, fontSize: 17, textAlign: "center" },
});
