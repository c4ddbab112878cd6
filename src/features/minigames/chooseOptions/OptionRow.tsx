/*
 * Draws one option as a checkbox row. It keeps no state: the parent says whether it is ticked or
 * disabled, and a press only calls back, so the tick changes when the parent renders again.
 */
import { Pressable, StyleSheet, Text, View } from "react-native";
import { MINI_COLORS, STATE_LOOKS } from "@/features/interactive-kit/colors";

type Props = { text: string; ticked: boolean; disabled: boolean; onPress: () => void };

export function OptionRow({ text, ticked, disabled, onPress }: Props) {
  return (
    <Pressable
      role="checkbox"
      aria-label={text}
      aria-checked={ticked}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [styles.row, ticked && styles.rowTicked, pressed && styles.pressed]}
    >
      <Text style={styles.text}>{text}</Text>
      <View style={[styles.box, ticked && styles.boxTicked]}>{ticked && <Text style={styles.tick}>✓</Text>}</View>
    </Pressable>
  );
}

/**
 * The plain look is spread first, so the sizes and border width below win over it. The box
 * measures 24 by 24 with a border of 2 whether ticked or not, which keeps the text from wrapping
 * anew on a tick.
 */
const styles = StyleSheet.create({
  row: {
    ...STATE_LOOKS.plain,
    minHeight: 56,
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderRadius: 14,
    borderWidth: 2,
  },
  rowTicked: { borderColor: "#4B5563", backgroundColor: "#F9FAFB" },
  pressed: { opacity: 0.8 },
  text: { flex: 1, fontSize: 15, lineHeight: 21, fontWeight: "600", color: MINI_COLORS.ink },
  box: {
    width: 24,
    height: 24,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 6,
    borderWidth: 2,
    borderColor: "#9CA3AF",
  },
  boxTicked: { borderColor: "#1F2937", backgroundColor: "#1F2937" },
  tick: { fontSize: 14, lineHeight: 18, fontWeight: "900", color: "#FFFFFF" },
});
