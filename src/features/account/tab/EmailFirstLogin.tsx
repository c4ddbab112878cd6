/*
 * Shows the login form of the account tab: a logo and title, then either the e-mail field or the
 * credentials, then the legal links. The hook useEmailFirstLogin owns the form, the step and the
 * mode, and this component only turns them into one value that decides what is drawn. Continuing
 * from the e-mail validates it and moves the hook to the credentials, where CredentialsStep takes
 * over with the same `login` object.
 */
import logo from "@assets/images/logos/mark.png";
import { Image } from "expo-image";
import { StyleSheet, Text, View } from "react-native";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { EmailField } from "../forms/EmailField";
import { emailRule } from "../forms/textRules";
import { LegalLink } from "../legal/LegalLink";
import { openOnLegalSite } from "../legal/legalPages";
import { CredentialsStep } from "./CredentialsStep";
import { GradientButton } from "./GradientButton";
import { useEmailFirstLogin } from "./useEmailFirstLogin";

/**
 * The keys must match the values that `showing` can take: the e-mail step, or one of the two
 * modes.
 */
const TITLES = { email: "Bienvenido a Ozmi", signIn: "Inicia sesión", signUp: "Crea tu cuenta" };

/** Asks for the e-mail first, and then for what signing in or signing up needs. */
export function EmailFirstLogin() {
  const login = useEmailFirstLogin();
  // The step wins over the mode, because the mode outlasts a return to the e-mail. Someone who
  // goes back while signing up has step "email" and mode "signUp": the e-mail title shows, and
  // continuing leads to "signUp" again.
  const showing = login.step === "email" ? "email" : login.mode;

  // The footer is left out while signing up, since SignUpFields brings its own line about the
  // terms.
  return (
    <View style={styles.column}>
      <View style={styles.header}>
        <Image source={logo} contentFit="contain" style={styles.logo} />
        <Text role="heading" style={[textStyles.title, styles.title]}>
          {TITLES[showing]}
        </Text>
        <Text style={[textStyles.body, styles.subtitle]}>La plataforma de educación en salud</Text>
        <Text style={[textStyles.body, styles.subtitle]}>más completa en español.</Text>
      </View>
      {showing === "email" ? (
        <>
          <EmailField
            control={login.form.control}
            name="email"
            label="Correo electrónico"
            rule={emailRule()}
            onNext={login.handleContinue}
          />
          <GradientButton text="Continuar" onPress={login.handleContinue} />
        </>
      ) : (
        <CredentialsStep login={login} />
      )}
      {showing !== "signUp" && (
        <Text style={[textStyles.caption, styles.footer]}>
          <LegalLink page="terms" open={openOnLegalSite}>
            Términos y condiciones
          </LegalLink>
          {"  ·  "}
          <LegalLink page="privacy" open={openOnLegalSite}>
            Aviso de privacidad
          </LegalLink>
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { width: "100%", maxWidth: 480, alignSelf: "center", paddingHorizontal: 28 },
  header: { alignItems: "center", marginBottom: 24 },
  logo: { width: 70, height: 70 },
  title: { marginTop: 16, marginBottom: 8, fontSize: 26, textAlign: "center" },
  subtitle: { fontSize: 14, lineHeight: 20, color: colors.textMuted, textAlign: "center" },
  footer: { marginTop: 20, textAlign: "center" },
});
