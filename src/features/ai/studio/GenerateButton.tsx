/*
 * Draws a wide accent-coloured button with a label and, before it, an icon or a spinner while
 * busy. Being busy changes only that picture: a caller that wants to block presses meanwhile must
 * also set `disabled`.
 */
import { ActivityIndicator, Pressable, StyleSheet, Text } from "react-native";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { Icon } from "../Icon";
import { aiColors } from "../look";

type Props = { label: string; isBusy?: boolean; disabled?: boolean; onPress: () => void };

export function GenerateButton({ label, isBusy = false, disabled = false, onPress }: Props) {
  // The press handler is wrapped so that the caller's function does not receive the press event.
  return (
    <Pressable
      role="button"
      aria-label={label}
      disabled={disabled}
      onPress={() => onPress()}
      style={({ pressed }) => [styles.button, pressed && styles.pressed, disabled && styles.disabled]}
    >
      {isBusy ? (
        <ActivityIndicator size="small" color={colors.black} />
      ) : (
        <Icon name="creation" size={20} color={colors.black} />
      )}
      <Text style={[textStyles.strong, styles.label]}>{label}</Text>
    </Pressable>
  );
}

/**
 * A minimum height and a label that may shrink let a long text wrap and the button grow with it.
 */
const styles = StyleSheet.create({
  button: {
    minHeight: 50,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderRadius: 16,
    borderCurve: "continuous",
    backgroundColor: aiColors.accent,
  },
  pressed: { backgroundColor: "#00bfa8" },
  disabled: { opacity: 0.5 },
  label: { flexShrink: 1, color: colors.black },
});
