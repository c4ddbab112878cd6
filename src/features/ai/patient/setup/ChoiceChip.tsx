/*
 * One option of a group, drawn as a chip that fills with its own colour when chosen. It keeps no
 * state: a press reports through onChoose, and the chip changes only when the parent passes chosen
 * back.
 */
import { Pressable, type StyleProp, StyleSheet, Text, type ViewStyle } from "react-native";
import { haptic } from "@/platform/haptics";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { Icon } from "../../Icon";
import { aiCard, aiColors } from "../../look";
import type { Marked } from "../caseTables";
import { patientStyles } from "../look";

/**
 * The fields of Marked are props themselves, so a table entry that has all three can be spread
 * into the chip. The caller's style comes after the chip's own but before the chosen colours, so
 * it can't hide the choice.
 */
type Props = Marked & { chosen: boolean; onChoose: () => void; style?: StyleProp<ViewStyle> };

export function ChoiceChip({ label, icon, color, chosen, onChoose, style }: Props) {
  return (
    <Pressable
      role="radio"
      aria-checked={chosen}
      onPress={() => {
        haptic("light");
        onChoose();
      }}
      style={({ pressed }) => [
        styles.chip,
        style,
        chosen && { backgroundColor: color, borderColor: color },
        pressed && patientStyles.pressed,
      ]}
    >
      <Icon name={icon} size={17} color={chosen ? colors.black : color} />
      <Text style={[textStyles.label, { color: chosen ? colors.black : aiColors.textSoft }]}>{label}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  chip: { ...aiCard, ...patientStyles.row, justifyContent: "center", gap: 6, minHeight: 40, paddingHorizontal: 12 },
});
