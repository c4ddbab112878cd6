/*
 * Draws the fields of an application and tells when a guest has filled in enough of them. The
 * fields share one react-hook-form control owned by the caller, so their values outlast these
 * components. None of the text fields has a rule of its own that can fail: `useSignUpFilled` gates
 * the caller's button, and the only message made here is the one about unequal passwords.
 */
import { type Control, type UseFormReturn, useWatch } from "react-hook-form";
import { StyleSheet, Text, View } from "react-native";
import { EmailField } from "@/features/account/forms/EmailField";
import { PasswordField } from "@/features/account/forms/PasswordField";
import { fieldBox, TextField } from "@/features/account/forms/TextField";
import { SIGN_IN } from "@/navigation/routes";
import { useNavigate } from "@/navigation/useNavigate";
import { BirthDateField } from "@/ui/profileFields/BirthDateField";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { textStyles } from "@/ui/theme/text";
import { diplomaColors } from "../look";
import type { ApplicationValues } from "./useNewAccount";

/** The button waits for the texts that an account needs, and the identity service judges them. */
const anyText = () => undefined;

type FormControl = Control<ApplicationValues>;

/**
 * Watches the whole form, so the caller renders again as its values change. Names of blanks alone
 * do not count, while the passwords are compared as typed: "abc1" and "abc1 " differ. An empty
 * confirmation needs no check of its own, since it cannot equal a non-empty password. Phone and
 * birth date play no part.
 */
export function useSignUpFilled(control: FormControl): boolean {
  const { name, family_name, email, password, confirmPassword } = useWatch({ control });
  return Boolean(name?.trim() && family_name?.trim() && email && password) && password === confirmPassword;
}

/**
 * Stands alone for a signed-in user and inside the guest's form below. Its rule accepts
 * everything, so an empty phone never stops the form from being submitted.
 */
export function PhoneField({ control, editable }: { control: FormControl; editable: boolean }) {
  return (
    <TextField
      control={control}
      name="phone"
      rule={anyText}
      editable={editable}
      label="Celular (opcional)"
      placeholder="Ingresa tu celular"
      inputMode="tel"
      autoComplete="tel"
    />
  );
}

/**
 * `fieldsDisabled` is meant for the time a request runs: it locks the whole form, not single
 * fields.
 */
type Props = { form: UseFormReturn<ApplicationValues>; fieldsDisabled: boolean };

/** What a guest fills in to get an account and apply at once. */
export function CombinedUserForm({ form: { control, setFocus, trigger }, fieldsDisabled }: Props) {
  const navigate = useNavigate();
  const [password, confirmPassword] = useWatch({ control, name: ["password", "confirmPassword"] });
  // Softer than `useSignUpFilled`: an empty confirmation counts as a match here, so no error shows
  // before the guest gets to that field. With "abc" over "" there is no message, yet the button
  // stays disabled; with "abc" over "ab" the red border and the alert appear.
  const passwordsMatch = confirmPassword === "" || confirmPassword === password;
  // Spread first into the fields, so that a prop written after it wins. `PhoneField` and
  // `BirthDateField` do not take it and get their props one by one.
  const field = { control, rule: anyText, editable: !fieldsDisabled };

  // The lock works twice: `editable` stops typing in the text fields, and the wrapper's `locked`
  // style stops touches on everything within, including the birth date and the sign-in link, which
  // get no disabled flag. Each `onNext` moves the focus to the field drawn next, so a new field
  // must be put into that chain.
  return (
    <View style={fieldsDisabled && styles.locked}>
      <Text role="heading" style={styles.section}>
        Información de cuenta
      </Text>
      <Text style={styles.prompt}>
        Si ya cuentas con cuenta,{" "}
        <Text role="link" onPress={() => navigate.open(SIGN_IN)} style={styles.link}>
          inicia sesión
        </Text>{" "}
        para aplicar
      </Text>
      <EmailField
        {...field}
        name="email"
        label="Correo"
        placeholder="Enter your email"
        onNext={() => setFocus("password")}
      />
      <PasswordField
        {...field}
        name="password"
        label="Contraseña"
        placeholder="Enter your password"
        autoComplete="new-password"
        onNext={() => setFocus("confirmPassword")}
      />
      <PasswordField
        {...field}
        {...(!passwordsMatch && { borderColor: colors.error })}
        name="confirmPassword"
        label="Confirmar Contraseña"
        placeholder="Confirme su contraseña"
        autoComplete="new-password"
        onNext={() => setFocus("name")}
      />
      {!passwordsMatch && (
        <Text role="alert" style={textStyles.fieldError}>
          Las contraseñas no coinciden
        </Text>
      )}

      <Text role="heading" style={[styles.section, styles.secondSection]}>
        Información Personal
      </Text>
      <TextField
        {...field}
        name="name"
        label="Nombre"
        placeholder="Enter your name"
        autoComplete="given-name"
        autoCapitalize="words"
        onNext={() => setFocus("family_name")}
      />
      <TextField
        {...field}
        name="family_name"
        label="Apellido"
        placeholder="Enter your last name"
        autoComplete="family-name"
        autoCapitalize="words"
        returnKeyType="done"
      />
      <PhoneField control={control} editable={!fieldsDisabled} />
      <BirthDateField control={control} name="birthdate" trigger={trigger} textColor={colors.white} style={fieldBox} />
    </View>
  );
}

const styles = StyleSheet.create({
  locked: { opacity: 0.6, pointerEvents: "none" },
  section: { ...textStyles.strong, marginBottom: 8, fontSize: 17 },
  secondSection: { marginTop: 22 },
  prompt: { ...textStyles.body, marginBottom: 10, fontSize: 14, lineHeight: 20, color: diplomaColors.dimText },
  link: { fontFamily: fonts.bold, color: "#2A5AAC", textDecorationLine: "underline" },
});
