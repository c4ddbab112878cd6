/*
 * Draws the box that stands for a picker while its list is closed. The caller supplies the choice
 * in words and opens its own list in onPress; nothing is remembered here. The words go to screen
 * readers as the value even when children draw the choice instead.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import type { ReactNode } from "react";
import { Keyboard, Pressable, StyleSheet, Text, View } from "react-native";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";

type Props = {
  label: string;
  /** The current choice in words; the placeholder shows while it is empty. */
  value: string;
  placeholder: string;
  onPress: () => void;
  invalid?: boolean;
  disabled?: boolean;
  /** Draws the choice instead of its words. */
  children?: ReactNode;
};

/** The closed state of a picker, in the look of `OzmiInput`. */
export function PickerBox({ label, value, placeholder, onPress, invalid, disabled, children }: Props) {
  // The keyboard goes first, so that it does not linger from a text field when the caller's list
  // opens.
  const open = () => {
    Keyboard.dismiss();
    onPress();
  };
  // An empty value wins over children: ChipInput passes a badge container even with no interests,
  // and the placeholder still shows because the value is then an empty string.
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-valuetext={value}
      disabled={disabled}
      onPress={open}
      style={({ pressed }) => [styles.box, invalid && styles.invalid, (pressed || disabled) && styles.dimmed]}
    >
      <View style={styles.choice}>
        {(value && children) || (
          <Text numberOfLines={1} style={[styles.value, !value && styles.placeholder]}>
            {value || placeholder}
          </Text>
        )}
      </View>
      <Ionicons name="chevron-down" size={18} color={colors.grey} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  box: {
    minHeight: 46,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.grey,
    backgroundColor: colors.white,
  },
  invalid: { borderColor: "red" },
  dimmed: { opacity: 0.7 },
  choice: { flex: 1 },
  value: { fontFamily: fonts.medium, fontSize: 13, color: colors.black },
  placeholder: { color: colors.grey },
});
