/*
 * Draws a number box with its unit and problem text. What is typed is cleaned and stored as text,
 * not as a number, so that an unfinished entry such as "1." stays as it is while typing. Turning
 * it into a number is left to the rules and the computation. Where the focus goes on submit is
 * decided by the parent.
 */
import { getLocales } from "expo-localization";
import type { Ref } from "react";
import { StyleSheet, Text, TextInput, View } from "react-native";
import type { NumericField } from "../engine/model";
import { framed, palette } from "../palette";
import { type ControlProps, Field, useInputValue } from "./Field";
import { cleanNumericText } from "./formRules";

type Props = ControlProps<NumericField> & {
  /** The inputs to check again when this one changes. */
  dependents: string[];
  /**
   * Lets the parent focus this box from the one before it.
   */
  ref: Ref<TextInput>;
  returnKeyType: "next" | "done";
  onSubmitEditing: () => void;
};

export function NumericInput({ control, input, dependents, ref, returnKeyType, onSubmitEditing }: Props) {
  const { value, setValue, problem } = useInputValue({ control, input }, dependents);
  // The same wording serves the key on Android and the button above the keypad on iOS, whose
  // decimal pad has no return key.
  const actionLabel = returnKeyType === "next" ? "Siguiente" : "Listo";
  // Where the decimal separator is a comma, "1,2" is stored as "1.2"; where it is a point, the
  // comma stays and the range check refuses the entry. blurOnSubmit is off so that the keyboard
  // does not close and reopen between two boxes; the parent closes it after the last.
  return (
    <Field label={input.label} problem={problem}>
      <View style={[styles.row, problem !== undefined && styles.invalid]}>
        <TextInput
          ref={ref}
          aria-label={input.label}
          value={String(value ?? "")}
          onChangeText={(text) => setValue(cleanNumericText(text, getLocales()[0].decimalSeparator ?? "."))}
          placeholder={input.placeholder}
          placeholderTextColor="#6b7280"
          keyboardType="decimal-pad"
          returnKeyType={returnKeyType}
          returnKeyLabel={actionLabel}
          inputAccessoryViewButtonLabel={actionLabel}
          blurOnSubmit={false}
          onSubmitEditing={onSubmitEditing}
          style={styles.text}
        />
        {input.unit !== "" && <Text style={styles.unit}>{input.unit}</Text>}
      </View>
    </Field>
  );
}

const styles = StyleSheet.create({
  row: { ...framed, flexDirection: "row", alignItems: "center", gap: 8, paddingHorizontal: 14 },
  invalid: { borderColor: palette.invalid },
  text: { flex: 1, minWidth: 0, height: 48, color: "white", fontSize: 16 },
  unit: { color: palette.muted, fontSize: 14 },
});
