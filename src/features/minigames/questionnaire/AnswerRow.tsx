/*
 * Draws one answer as a radio button that shows its verdict once the question is answered. It
 * keeps no state: the parent says whether there is an answer and whether this row was picked, and
 * the option carries whether it is right.
 */
import { Pressable, StyleSheet, Text, View } from "react-native";
import { MINI_COLORS } from "@/features/interactive-kit/colors";
import type { Option } from "./questionnaire";

const RIGHT = { color: MINI_COLORS.green, mark: "✓", spoken: "Correcta" };
const WRONG = { color: MINI_COLORS.red, mark: "×", spoken: "Incorrecta" };

type Props = { option: Option; answered: boolean; picked: boolean; onPress: () => void };

export function AnswerRow({ option, answered, picked, onPress }: Props) {
  // False until there is an answer, so nothing gives the right one away. After that a right row
  // turns green even when another was picked, a picked wrong row turns red, and the remaining
  // wrong rows get no verdict and are dimmed.
  const verdict = answered && (option.right ? RIGHT : picked && WRONG);
  // Disabling the row after the answer keeps the first choice final, since the parent would store
  // a second press over it.
  return (
    <Pressable
      role="radio"
      aria-checked={picked}
      disabled={answered}
      onPress={onPress}
      style={({ pressed }) => [
        styles.row,
        pressed && styles.pressed,
        verdict ? { borderBottomColor: verdict.color } : answered && styles.muted,
      ]}
    >
      <Text style={styles.label}>{option.label}</Text>
      {/* The disc always takes its room, so that a label does not wrap anew when the mark comes. */}
      <View style={[styles.disc, verdict && { backgroundColor: verdict.color }]}>
        {verdict && (
          <Text aria-label={verdict.spoken} style={styles.mark}>
            {verdict.mark}
          </Text>
        )}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 54,
    flexDirection: "row",
    alignItems: "center",
    gap: 10,
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderRadius: 14,
    borderBottomWidth: 4,
    borderBottomColor: MINI_COLORS.line,
    backgroundColor: MINI_COLORS.panel,
    boxShadow: "0 1px 4px rgba(11,16,32,0.08)",
  },
  pressed: { backgroundColor: "#EEF5FF" },
  muted: { opacity: 0.54 },
  label: { flex: 1, fontSize: 16, lineHeight: 22, fontWeight: "600", color: MINI_COLORS.ink },
  disc: { width: 26, height: 26, alignItems: "center", justifyContent: "center", borderRadius: 13 },
  mark: { fontSize: 15, lineHeight: 19, fontWeight: "900", color: "#FFFFFF" },
});
