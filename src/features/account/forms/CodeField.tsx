import type { FieldValues } from "react-hook-form";
import { TextField, type TextFieldProps } from "./TextField";
import { withoutSpaces } from "./textRules";

/** For a code that came by e-mail, and with it the blanks around it when it is pasted. */
export function CodeField<Values extends FieldValues>(props: TextFieldProps<Values>) {
  return (
    <TextField
      placeholder="XXX-XXX"
      autoComplete="one-time-code"
      autoCapitalize="none"
      clean={withoutSpaces}
      {...props}
    />
  );
}
