/*
 * Requests a reset code for the typed e-mail address and, on success, opens the change-password
 * screen. The address goes along as `mail`, because that screen has to send it back together with
 * the code. On a refusal the message is shown as a toast and the user can correct the address.
 */
import { useState } from "react";
import { useForm } from "react-hook-form";
import { Keyboard } from "react-native";
import { forgotPassword } from "@/backend/identity/passwords";
import { useNavigate } from "@/navigation/useNavigate";
import { OzmiButton } from "@/ui/OzmiButton";
import { showErrorToast } from "@/ui/toast/toast";
import { useSingleRun } from "@/ui/useSingleRun";
import { EmailField } from "../forms/EmailField";
import { LoginScreen } from "../forms/LoginScreen";
import { emailRule } from "../forms/textRules";

export function ForgotPasswordScreen() {
  return (
    <LoginScreen title="Ingresa tu correo" disclosure="ingresar tu correo">
      <ForgotPassword />
    </LoginScreen>
  );
}

function ForgotPassword() {
  const navigate = useNavigate();
  const { control, handleSubmit } = useForm({ defaultValues: { username: "" } });
  // The button's spinner follows this state, whose setter is handed to forgotPassword, and not the
  // busy flag that useSingleRun offers.
  const [busy, setBusy] = useState(false);
  const { run: submit } = useSingleRun(() =>
    handleSubmit(async ({ username }) => {
      Keyboard.dismiss();
      const result = await forgotPassword(username, setBusy);
      if (result.successfull) navigate.open({ pathname: "/(auth)/change-password", params: { mail: username } });
      else showErrorToast(result.message);
    })(),
  );

  return (
    <>
      <EmailField
        control={control}
        name="username"
        label="Usuario"
        clean={undefined}
        rule={emailRule("Correo invalido, revisa que no tengas espacios no deseados o caracteres especiales.")}
        onSubmitEditing={submit}
      />
      <OzmiButton text="Enviar código" loading={busy} onPress={submit} />
    </>
  );
}
