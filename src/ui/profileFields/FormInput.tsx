import type { ComponentProps } from "react";
import { type Control, type FieldPath, type FieldValues, useController } from "react-hook-form";
import { OzmiInput } from "@/ui/OzmiInput";
import { REQUIRED } from "./fieldRules";

type Props<Values extends FieldValues> = Omit<ComponentProps<typeof OzmiInput>, "name" | "errors" | "value"> & {
  control: Control<Values>;
  name: FieldPath<Values>;
  required?: boolean;
};

/** An `OzmiInput` bound to a form's field. While it is not mounted the field keeps its value and has no rule. */
export function FormInput<Values extends FieldValues>({ control, name, required, ...input }: Props<Values>) {
  const validate = (text: string | undefined) => !required || Boolean(text?.trim()) || REQUIRED;
  const { field, fieldState } = useController({ control, name, rules: { validate } });
  return (
    <OzmiInput
      name={name}
      errors={{ [name]: fieldState.error }}
      value={field.value ?? ""}
      onChangeText={field.onChange}
      onBlur={field.onBlur}
      {...input}
    />
  );
}
