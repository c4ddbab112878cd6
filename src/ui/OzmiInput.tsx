/*
 * Wraps a text input in a bordered box with an optional label, icons on either side and the
 * field's error line. The props are split: those for the box and the error are taken out, and the
 * rest go to the TextInput untouched, so value and change handling stay with the caller.
 */
import type { ReactNode, Ref } from "react";
import { StyleSheet, Text, TextInput, type TextInputProps, View } from "react-native";
import { FieldError, type FieldErrorProps } from "./FieldError";
import { colors } from "./theme/colors";
import { fonts } from "./theme/fonts";

/**
 * `name` and `errors` serve only the error line and do not reach the TextInput. `style` does reach
 * it, and does not style the box.
 */
type Props = TextInputProps &
  FieldErrorProps & {
    label?: string;
    /** The background of the box. */
    color?: string;
    textColor?: string;
    borderColor?: string;
    leftIcon?: ReactNode;
    rightIcon?: ReactNode;
    ref?: Ref<TextInput>;
  };

export function OzmiInput({
  label,
  color = colors.white,
  textColor = colors.black,
  borderColor = colors.grey,
  leftIcon,
  rightIcon,
  name,
  errors,
  style,
  ...input
}: Props) {
  // The order of the props matters. The accessible name and placeholder colour stand before the
  // spread, so a caller can replace them; the style stands after it, so that the caller's style is
  // merged with the base one instead of replacing it.
  return (
    <View style={[styles.box, { backgroundColor: color, borderColor }]}>
      {label ? <Text style={[styles.label, { color: textColor }]}>{label}</Text> : null}
      <View style={styles.row}>
        {leftIcon}
        <TextInput
          aria-label={label || input.placeholder}
          placeholderTextColor={colors.grey}
          {...input}
          style={[styles.input, input.multiline && styles.multiline, { color: textColor }, style]}
        />
        {rightIcon}
      </View>
      <FieldError name={name} errors={errors} style={styles.error} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { width: "100%", marginVertical: 5, paddingHorizontal: 12, borderWidth: 1, borderRadius: 8 },
  label: { marginTop: 8, marginBottom: -6, fontFamily: fonts.medium, fontSize: 12, opacity: 0.65 },
  row: { flexDirection: "row", alignItems: "center", gap: 8 },
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: 44,
    paddingHorizontal: 0,
    fontFamily: fonts.medium,
    fontSize: 13,
    outlineStyle: "solid",
    outlineWidth: 0,
  },
  multiline: { minHeight: 96, paddingVertical: 12, textAlignVertical: "top" },
  error: { marginTop: 0, marginBottom: 8 },
});
