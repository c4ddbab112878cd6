/*
 * Draws the platform's spinner and, on request, a line of text below it in the same colour.
 */
import { ActivityIndicator, StyleSheet, Text, View } from "react-native";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";

export type LoadingProps = {
  size?: number | "large" | "small" | "lg" | "md" | "sm" | "xs";
  color?: string;
  showText?: boolean;
};

/**
 * Folds the size names into the two that ActivityIndicator knows and lets numbers through. "lg"
 * and "md" become "large"; "sm", "xs" and a missing size become "small".
 */
function spinnerSize(size: LoadingProps["size"]) {
  if (typeof size === "number") return size;
  return size === "large" || size === "lg" || size === "md" ? "large" : "small";
}

export function LoadingComponent({ size, color = colors.black, showText = false }: LoadingProps) {
  return (
    <View style={styles.column}>
      <ActivityIndicator aria-label="Cargando" size={spinnerSize(size)} color={color} />
      {showText && <Text style={[textStyles.body, { color }]}>Cargando...</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: "center", justifyContent: "center", gap: 10 },
});
