/*
 * Joins the e-mail and password fields with NewUserFields in the one form of useSignUpForm, which
 * also sends it. The next key leads from the e-mail through the password to the name, a field that
 * NewUserFields registers.
 */
import { Text, View } from "react-native";
import { OzmiButton } from "@/ui/OzmiButton";
import { textStyles } from "@/ui/theme/text";
import { useSingleRun } from "@/ui/useSingleRun";
import { EmailField } from "../forms/EmailField";
import { PasswordField } from "../forms/PasswordField";
import { emailRule, newPasswordRule } from "../forms/textRules";
import { NewUserFields } from "./NewUserFields";
import { useSignUpForm } from "./useSignUpForm";

export function SignUp() {
  const { form, sendSignUp } = useSignUpForm();
  const { control, handleSubmit, setFocus } = form;
  // sendSignUp runs only when all rules pass. The boolean that it gives isn't needed here, because
  // it has already told the user of a failure.
  const { busy, run: submit } = useSingleRun(async () => void (await handleSubmit(sendSignUp)()));

  return (
    <View>
      <EmailField
        control={control}
        name="email"
        placeholder="Correo"
        rule={emailRule()}
        onNext={() => setFocus("password")}
      />
      <PasswordField
        control={control}
        name="password"
        placeholder="Contraseña"
        autoComplete="new-password"
        rule={newPasswordRule()}
        onNext={() => setFocus("name")}
      />
      <NewUserFields
        form={form}
        terms={
          <Text style={textStyles.caption}>
            Al registrarte, aceptas los términos y condiciones y el aviso de privacidad de Ozmi.
          </Text>
        }
      />
      <OzmiButton text="Crear cuenta" loading={busy} onPress={submit} />
    </View>
  );
}
