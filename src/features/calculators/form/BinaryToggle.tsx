/*
 * Draws a yes/no input as one pressable row. The form holds the answer and the row has no state of
 * its own: a press writes the opposite of the current value, and the row redraws with it.
 * Switching a toggle on also reports its exclusive partner to the parent, which turns that other
 * field off.
 */
import { Pressable, StyleSheet, Text, View } from "react-native";
import { haptic } from "@/platform/haptics";
import { fonts } from "@/ui/theme/fonts";
import type { BinaryField } from "../engine/model";
import { chosenFrame, framed, palette } from "../palette";
import { type ControlProps, useInputValue } from "./Field";

type Props = ControlProps<BinaryField> & { onExclusiveToggle: (partnerId: string) => void };

export function BinaryToggle({ control, input, onExclusiveToggle }: Props) {
  const { value, setValue } = useInputValue({ control, input });
  // Only a strict true counts as yes, so an undefined or null value draws as "No".
  const on = value === true;

  function toggle() {
    haptic("light");
    setValue(!on);
    // Runs only when switching on, so both toggles of a pair may be off at once. The link is read
    // from this input alone: for a pair to exclude each other both ways, each must name the other.
    if (!on && input.exclusiveWith) onExclusiveToggle(input.exclusiveWith);
  }

  return (
    <Pressable
      role="switch"
      aria-label={input.description ? `${input.label}. ${input.description}` : input.label}
      aria-checked={on}
      onPress={toggle}
      style={[styles.row, on && chosenFrame]}
    >
      <View style={styles.texts}>
        <Text style={styles.label}>{input.label}</Text>
        {input.description && <Text style={styles.description}>{input.description}</Text>}
      </View>
      {input.points ? <Text style={[styles.points, on && styles.pointsOn]}>+{input.points}</Text> : null}
      <View style={[styles.pill, on && styles.pillOn]}>
        <Text style={[styles.answer, on && styles.answerOn]}>{on ? "Sí" : "No"}</Text>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { ...framed, flexDirection: "row", alignItems: "center", gap: 10, padding: 14 },
  texts: { flex: 1, gap: 3 },
  label: { color: "white", fontFamily: fonts.medium, fontSize: 14 },
  description: { color: palette.muted, fontSize: 12, lineHeight: 16 },
  points: { color: palette.muted, fontFamily: fonts.bold, fontSize: 13 },
  pointsOn: { color: palette.accent },
  pill: { width: 46, alignItems: "center", paddingVertical: 6, borderRadius: 14, backgroundColor: palette.border },
  pillOn: { backgroundColor: palette.accent },
  answer: { color: palette.body, fontFamily: fonts.bold, fontSize: 13 },
  answerOn: { color: "black" },
});
