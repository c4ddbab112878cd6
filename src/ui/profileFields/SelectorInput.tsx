/*
 * Binds a closed picker box and an option sheet to one text field of a form. Pressing the box
 * opens the sheet, and a pick writes the text to the form and closes it. The form holds the
 * choice, while this component only remembers whether the sheet is open.
 */
import { useState } from "react";
import { type Control, type FieldPath, type FieldValues, type PathValue, useController } from "react-hook-form";
import { StyleSheet, Text, View } from "react-native";
import { FieldError } from "@/ui/FieldError";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { REQUIRED } from "./fieldRules";
import { OptionSheet } from "./OptionSheet";
import { PickerBox } from "./PickerBox";

type Props<Values extends FieldValues, Name extends FieldPath<Values>> = {
  control: Control<Values>;
  name: Name;
  items: readonly string[];
  title: string;
  required?: boolean;
  defaultValue?: PathValue<Values, Name>;
  /** A dark label, for the light profile editor. */
  isProfile?: boolean;
};

/** A form's text field that is chosen from a fixed list. */
export function SelectorInput<Values extends FieldValues, Name extends FieldPath<Values>>(props: Props<Values, Name>) {
  const { control, name, items, title, required, defaultValue, isProfile } = props;
  // The required rule counts an empty string as missing, so picking a list's empty item fails it
  // just as never choosing does. Without required the rule is falsy and nothing is checked.
  const { field, fieldState } = useController({
    control,
    name,
    defaultValue,
    rules: { required: required && REQUIRED },
  });
  const [open, setOpen] = useState(false);
  // A field with no value yet is treated as the empty choice, which shows the placeholder.
  const value: string = field.value ?? "";

  // One pick completes the choice, so the sheet closes at once. Closing it by other means leaves
  // the field untouched.
  const pick = (item: string) => {
    field.onChange(item);
    setOpen(false);
  };

  return (
    <View style={styles.field}>
      <Text style={[textStyles.label, styles.label, isProfile && styles.onLight]}>{title}</Text>
      <PickerBox
        label={title}
        value={value}
        placeholder="Seleccionar..."
        invalid={fieldState.invalid}
        onPress={() => setOpen(true)}
      />
      <FieldError name={name} errors={{ [name]: fieldState.error }} />
      <OptionSheet
        visible={open}
        title={title}
        items={items}
        chosen={[value]}
        onPick={pick}
        onClose={() => setOpen(false)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  field: { width: "100%", marginTop: 10, marginBottom: 5 },
  label: { marginBottom: 6 },
  onLight: { color: colors.black },
});
