/*
 * Makes a pressable word whose caller's style is applied last, so it can replace the grey, as the
 * comment form does with its accent colour.
 */
import { Pressable, type StyleProp, StyleSheet, Text, type TextStyle } from "react-native";
import { textStyles } from "@/ui/theme/text";

type Props = { label: string; onPress: () => void; disabled?: boolean; style?: StyleProp<TextStyle> };

/** A small grey word that acts on a comment. */
export function TextAction({ label, onPress, disabled, style }: Props) {
  // The press event is not passed on, so handlers run without arguments.
  return (
    <Pressable role="button" aria-label={label} disabled={disabled} hitSlop={8} onPress={() => onPress()}>
      <Text style={[textStyles.label, styles.text, style]}>{label}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({ text: { paddingVertical: 5, fontSize: 12, color: "#8e8e93" } });
