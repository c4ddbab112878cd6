import Ionicons from "@expo/vector-icons/Ionicons";
import { router } from "expo-router";
import type { ReactNode } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { safeBack } from "@/navigation/safeBack";

/** A sheet has no header, so this holds its way out and whatever the header would. */
export function SheetBar({ color, children }: { color: string; children?: ReactNode }) {
  return (
    <View style={styles.bar}>
      <Pressable role="button" aria-label="Cerrar" hitSlop={12} onPress={() => safeBack(router, "/(tabs)/downloads")}>
        <Ionicons name="close" size={28} color={color} />
      </Pressable>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", padding: 12, paddingBottom: 4 },
});
