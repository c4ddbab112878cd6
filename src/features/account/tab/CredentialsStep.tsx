/*
 * Draws the second step of the e-mail-first login, where the user gives a password and, for a new
 * account, the personal details as well. All state lives in the `login` object that comes in from
 * the caller: its `mode` picks the sign-in or the sign-up fields, and both sets write to the same
 * form. Its handlers lead back to the e-mail step, switch between the two modes and submit, so
 * nothing here sends anything by itself.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { useWatch } from "react-hook-form";
import { Pressable, StyleSheet, Text } from "react-native";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { textStyles } from "@/ui/theme/text";
import { PasswordField } from "../forms/PasswordField";
import { PromptLink } from "../forms/PromptLink";
import { newPasswordRule } from "../forms/textRules";
import { openOnLegalSite } from "../legal/legalPages";
import { TermsLine } from "../legal/TermsLine";
import { RecoverLink } from "../signIn/RecoverLink";
import { NewUserFields } from "../signUp/NewUserFields";
import { GradientButton } from "./GradientButton";
import type { EmailFirstState } from "./useEmailFirstLogin";

/**
 * The two keys cover opposite ends: a birth date too recent for an adult, and one too far back to
 * be plausible.
 */
const BIRTH_DATE_MESSAGES = {
  tooYoung: "Debes ser mayor de edad para crear una cuenta",
  tooOld: "Asegúrate de ingresar una fecha congruente",
};

type Props = { login: EmailFirstState };

export function CredentialsStep({ login }: Props) {
  // The e-mail field is not mounted in this step, so the address is read from the form, and the
  // subscription redraws the row when it changes.
  const email = useWatch({ control: login.form.control, name: "email" });
  return (
    <>
      <Pressable
        role="button"
        aria-label="Cambiar"
        aria-valuetext={email}
        onPress={login.goBackToEmail}
        style={styles.emailRow}
      >
        <Ionicons name="mail-outline" size={18} color={colors.textMuted} />
        <Text numberOfLines={1} style={[textStyles.label, styles.email]}>
          {email}
        </Text>
        <Text style={styles.change}>Cambiar</Text>
      </Pressable>
      {login.mode === "signIn" ? <SignInFields login={login} /> : <SignUpFields login={login} />}
    </>
  );
}

/**
 * The keyboard's done key and the button run the same `submit`, which does nothing while the
 * user's data is loading.
 */
function SignInFields({ login: { form, submitting, submit, switchToSignUp } }: Props) {
  return (
    <>
      <PasswordField
        control={form.control}
        name="password"
        placeholder="Contraseña"
        returnKeyType="done"
        onSubmitEditing={submit}
      />
      <GradientButton text="Iniciar Sesión" loading={submitting} onPress={submit} />
      <RecoverLink />
      <PromptLink question="¿No tienes cuenta?" action="Regístrate" onPress={switchToSignUp} />
    </>
  );
}

/**
 * The password field has the same name as in SignInFields, and a switch of mode keeps the form's
 * values, so a password typed there is still filled in here. Only here does it get the rule for
 * new passwords. Moving on from it calls `setFocus("name")`, which needs a field registered under
 * that name among the NewUserFields.
 */
function SignUpFields({ login: { form, submitting, submit, switchToSignIn } }: Props) {
  return (
    <>
      <PasswordField
        control={form.control}
        name="password"
        placeholder="Contraseña"
        autoComplete="new-password"
        rule={newPasswordRule("La contraseña debe tener al menos 8 caracteres")}
        onNext={() => form.setFocus("name")}
      />
      <NewUserFields
        form={form}
        birthDateMessages={BIRTH_DATE_MESSAGES}
        terms={<TermsLine action="registrarte" ending="." open={openOnLegalSite} style={styles.terms} />}
      />
      <GradientButton text="Crear cuenta" loading={submitting} onPress={submit} />
      <PromptLink question="¿Ya tienes cuenta?" action="Inicia sesión" onPress={switchToSignIn} />
    </>
  );
}

const styles = StyleSheet.create({
  emailRow: {
    height: 46,
    flexDirection: "row",
    alignItems: "center",
    gap: 10,
    marginBottom: 5,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: "rgba(255,255,255,0.08)",
  },
  email: { flex: 1 },
  change: { fontFamily: fonts.bold, fontSize: 13, color: colors.mint },
  terms: { textAlign: "left" },
});
