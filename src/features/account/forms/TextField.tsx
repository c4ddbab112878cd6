import { type ComponentProps, useState } from "react";
import { type Control, type FieldPathByValue, type FieldValues, useController } from "react-hook-form";
import { StyleSheet, View } from "react-native";
import { FieldError } from "@/ui/FieldError";
import { OzmiInput } from "@/ui/OzmiInput";
import { colors } from "@/ui/theme/colors";
import { required, type TextRule } from "./textRules";

const LOOK = { backgroundColor: colors.surface, borderColor: "rgba(255,255,255,0.18)" };

/** For a control that stands among these fields. */
export const fieldBox = { ...LOOK, borderWidth: 1, borderRadius: 8 };

export type TextFieldProps<Values extends FieldValues> = Omit<
  ComponentProps<typeof OzmiInput>,
  "name" | "errors" | "value" | "onChangeText"
> & {
  control: Control<Values>;
  name: FieldPathByValue<Values, string>;
  rule?: TextRule;
  /** Applied to every change before the form holds it. */
  clean?: (text: string) => string;
  /** Makes the submit key move on to another field, with the keyboard staying up. */
  onNext?: () => void;
};

/** A dark input bound to a form's field, with its message underneath. */
export function TextField<Values extends FieldValues>(props: TextFieldProps<Values>) {
  const { control, name, rule = required, clean, onNext, ...input } = props;
  const {
    field: { ref, value, onChange },
    fieldState: { error },
  } = useController({ control, name, rules: { validate: (text: string) => rule(text) ?? true } });
  const [focused, setFocused] = useState(false);
  const restingBorder = focused ? colors.mint : LOOK.borderColor;

  return (
    <View style={styles.field}>
      <OzmiInput
        ref={ref}
        value={value}
        onChangeText={(text) => onChange(clean ? clean(text) : text)}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        autoCorrect={false}
        keyboardAppearance="dark"
        color={LOOK.backgroundColor}
        borderColor={error ? colors.error : restingBorder}
        textColor={colors.white}
        style={styles.input}
        // The browser's text input knows only `blurOnSubmit`.
        {...(onNext && { returnKeyType: "next", submitBehavior: "submit", blurOnSubmit: false })}
        onSubmitEditing={onNext}
        {...input}
      />
      <FieldError name={name} errors={{ [name]: error }} style={styles.error} />
    </View>
  );
}

const styles = StyleSheet.create({
  field: { width: "100%" },
  input: { minHeight: 48, fontSize: 15 },
  error: { marginTop: 0, marginBottom: 4 },
});
