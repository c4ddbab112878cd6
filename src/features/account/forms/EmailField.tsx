/*
 * Presets the shared text field for an e-mail address. The props are spread last, so a passed one
 * replaces its preset.
 */
import type { FieldValues } from "react-hook-form";
import { TextField, type TextFieldProps } from "./TextField";
import { withoutSpaces } from "./textRules";

export function EmailField<Values extends FieldValues>(props: TextFieldProps<Values>) {
  return (
    <TextField
      placeholder="nombre@ejemplo.com"
      inputMode="email"
      autoComplete="email"
      autoCapitalize="none"
      clean={withoutSpaces}
      {...props}
    />
  );
}
