/*
 * Renders the name, birth date and consent part of a sign-up, bound to a form that the caller
 * owns. Values, validation and sending stay with that form; the fields here register under the
 * names of SignUpValues and show their own messages. The next key leads from the name to the
 * family name, where a done key ends the chain.
 */
import type { ReactNode } from "react";
import { Controller, type UseFormReturn } from "react-hook-form";
import { StyleSheet, View } from "react-native";
import { Checkbox } from "@/ui/Checkbox";
import { FieldError } from "@/ui/FieldError";
import { BirthDateField } from "@/ui/profileFields/BirthDateField";
import type { BirthDateMessages } from "@/ui/profileFields/birthDate";
import { REQUIRED } from "@/ui/profileFields/fieldRules";
import { colors } from "@/ui/theme/colors";
import { fieldBox, TextField } from "../forms/TextField";
import { notBlank } from "../forms/textRules";
import type { SignUpValues } from "./useSignUpForm";

type Props = {
  /**
   * The whole form comes in because the parts need different things from it: all fields use its
   * control, the name uses setFocus and the birth date uses trigger.
   */
  form: UseFormReturn<SignUpValues>;
  birthDateMessages?: BirthDateMessages;
  /** The sentence beside the check box. */
  terms: ReactNode;
};

/** What a sign-up asks for beyond the e-mail and the password. */
export function NewUserFields({ form: { control, setFocus, trigger }, birthDateMessages, terms }: Props) {
  // A name made of spaces is refused by notBlank, while one with spaces around it passes and is
  // trimmed only when useSignUpForm sends it. The check box starts as false, which `required`
  // treats as missing, so the form can't be sent until it is ticked.
  return (
    <>
      <TextField
        control={control}
        name="name"
        placeholder="Nombre"
        autoComplete="given-name"
        autoCapitalize="words"
        rule={notBlank}
        onNext={() => setFocus("family_name")}
      />
      <TextField
        control={control}
        name="family_name"
        placeholder="Apellidos"
        autoComplete="family-name"
        autoCapitalize="words"
        returnKeyType="done"
        rule={notBlank}
      />
      <BirthDateField
        control={control}
        name="birthdate"
        trigger={trigger}
        messages={birthDateMessages}
        textColor={colors.white}
        style={fieldBox}
      />
      <Controller
        control={control}
        name="terms"
        rules={{ required: REQUIRED }}
        render={({ field, fieldState }) => (
          <View style={styles.terms}>
            <View style={styles.row}>
              <Checkbox
                label="Acepto los términos y condiciones y el aviso de privacidad"
                color="#00fbac"
                checked={field.value}
                onChange={field.onChange}
              />
              <View style={styles.sentence}>{terms}</View>
            </View>
            <FieldError name={field.name} errors={{ [field.name]: fieldState.error }} />
          </View>
        )}
      />
    </>
  );
}

const styles = StyleSheet.create({
  terms: { marginTop: 10, marginBottom: 4 },
  row: { flexDirection: "row", alignItems: "center", gap: 12 },
  sentence: { flex: 1 },
});
