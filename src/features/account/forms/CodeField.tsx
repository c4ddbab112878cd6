import type { FieldValues } from "react-hook-form";
import { TextField, type TextFieldProps } from "./TextField";

/** For a code that came by e-mail. */
export function CodeField<Values extends FieldValues>(props: TextFieldProps<Values>) {
  return <TextField placeholder="XXX-XXX" autoComplete="one-time-code" autoCapitalize="none" {...props} />;
}
