/*
 * Shows a fixed notice that the chapter is open for review only. It draws nothing while `visible`
 * is false, so it leaves no gap of its own.
 */
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from "react-native";

export function ReviewBanner({ visible, style }: { visible: boolean; style?: StyleProp<ViewStyle> }) {
  if (!visible) return null;
  return (
    <View style={[styles.banner, style]}>
      <Text style={styles.text}>Modo revisión - Solo consulta</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { paddingHorizontal: 14, paddingVertical: 10, borderRadius: 12, backgroundColor: "#DBEAFE" },
  text: { fontSize: 14, fontWeight: "700", textAlign: "center", color: "#1E40AF" },
});
