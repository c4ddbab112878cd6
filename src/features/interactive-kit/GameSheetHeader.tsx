/*
 * Draws the top row of a sheet, with a title that takes the free width and a text button that
 * closes it.
 */
import { Pressable, StyleSheet, Text, View } from "react-native";
import { MINI_COLORS } from "./colors";

/**
 * The press handler calls onClose without arguments, so the press event does not reach the caller.
 * The hitSlop widens the touch area by 12 points on each side.
 */
export function GameSheetHeader({ title, onClose }: { title: string; onClose: () => void }) {
  return (
    <View style={styles.row}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      <Pressable role="button" aria-label="Cerrar" hitSlop={12} onPress={() => onClose()}>
        <Text style={styles.close}>Cerrar</Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 12, paddingHorizontal: 20, paddingVertical: 18 },
  title: { flex: 1, fontSize: 20, fontWeight: "800", color: MINI_COLORS.ink },
  close: { fontSize: 16, fontWeight: "800", color: MINI_COLORS.blue },
});
