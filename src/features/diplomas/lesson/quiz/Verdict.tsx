/*
 * Shows a short verdict as a coloured badge, and shares its base colours with the option tints of
 * SingleQuestion.
 */
import { StyleSheet, Text } from "react-native";
import { textStyles } from "@/ui/theme/text";

/**
 * Keep these at six hex digits: alpha digits are appended to them, as the 33 below for a fifth.
 */
export const verdictColors = { right: "#22c55e", wrong: "#ef4444" };

export function Verdict({ good, children }: { good: boolean; children: string }) {
  return <Text style={[styles.badge, good ? styles.good : styles.bad]}>{children}</Text>;
}

const styles = StyleSheet.create({
  badge: {
    ...textStyles.strong,
    paddingHorizontal: 10,
    paddingVertical: 5,
    overflow: "hidden",
    borderRadius: 12,
    fontSize: 12,
  },
  good: { backgroundColor: `${verdictColors.right}33`, color: "#86efac" },
  bad: { backgroundColor: `${verdictColors.wrong}33`, color: "#fca5a5" },
});
