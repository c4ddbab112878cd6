import { LinearGradient } from "expo-linear-gradient";
import { StyleSheet } from "react-native";

const SLATE = ["#1a202c", "#2d3748"] as const;

/** The fill of a placeholder on a dark screen. */
export function CustomLinearGradient() {
  return <LinearGradient colors={SLATE} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={styles.fill} />;
}

const styles = StyleSheet.create({
  fill: { position: "absolute", inset: 0, backgroundColor: SLATE[0] },
});
