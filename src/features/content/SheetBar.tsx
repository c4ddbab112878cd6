import Ionicons from "@expo/vector-icons/Ionicons";
import type { ReactNode } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { useNavigate } from "@/navigation/useNavigate";

/** A sheet has no header, so this holds its way out and whatever the header would. */
export function SheetBar({ color, children }: { color: string; children?: ReactNode }) {
  const navigate = useNavigate();
  return (
    <View style={styles.bar}>
      <Pressable role="button" aria-label="Cerrar" hitSlop={12} onPress={() => navigate.backOr("/(tabs)/downloads")}>
        <Ionicons name="close" size={28} color={color} />
      </Pressable>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", padding: 12, paddingBottom: 4 },
});
