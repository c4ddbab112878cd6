import { LinearGradient } from "expo-linear-gradient";
import type { PropsWithChildren } from "react";
import { StyleSheet } from "react-native";
import { colors } from "@/ui/theme/colors";

export function SheetGradient({ children }: PropsWithChildren) {
  return (
    <LinearGradient colors={[colors.mint, "#265A9A"]} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={styles.fill}>
      {children}
    </LinearGradient>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
