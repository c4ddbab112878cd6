/*
 * Fills the room its parent gives it with a centred spinner and a line of text, which falls back
 * to a Spanish default when no label is passed.
 */
import { ActivityIndicator, StyleSheet, Text, View } from "react-native";
import { MINI_COLORS } from "./colors";

export function LoadingState({ label = "Cargando..." }: { label?: string }) {
  return (
    <View style={styles.block}>
      <ActivityIndicator size="large" color={MINI_COLORS.blue} />
      <Text style={styles.label}>{label}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { flex: 1, alignItems: "center", justifyContent: "center", gap: 10 },
  label: { fontSize: 15, fontWeight: "600", color: MINI_COLORS.muted },
});
