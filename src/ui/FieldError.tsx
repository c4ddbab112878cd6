import { type StyleProp, StyleSheet, Text, type TextStyle } from "react-native";
import { isRecord } from "@/lib/json";
import { useSpokenText } from "@/platform/useSpokenText";
import { textStyles } from "./theme/text";

/** A form's error map and the name of one field in it. */
export type FieldErrorProps = { name?: string; errors?: Record<string, unknown> };

/** The red line under a field. It takes no room while the field has no error. */
export function FieldError({ name, errors, style }: FieldErrorProps & { style?: StyleProp<TextStyle> }) {
  const error = name === undefined ? undefined : errors?.[name];
  const message = isRecord(error) && typeof error.message === "string" ? error.message : "";
  useSpokenText(message);
  if (!message) return null;
  return (
    <Text aria-live="polite" style={[textStyles.fieldError, styles.line, style]}>
      {message}
    </Text>
  );
}

const styles = StyleSheet.create({
  line: { marginTop: 4 },
});
