/*
 * Takes the mailed code for a new account and hands it to sendConfirmation, which also chooses the
 * next screen. The address and the origin come from the route, while the password stays in
 * confirmationRoute. It is taken from there by an accepted code, or else by the cleanup when this
 * form unmounts.
 */
import { useEffect } from "react";
import { useForm } from "react-hook-form";
import { StyleSheet, Text } from "react-native";
import { useNavigate } from "@/navigation/useNavigate";
import { useRouteParams } from "@/navigation/useRouteParams";
import { useUser } from "@/session/UserContext";
import { OzmiButton } from "@/ui/OzmiButton";
import { textStyles } from "@/ui/theme/text";
import { showUnexpectedFailure } from "@/ui/toast/toast";
import { useSingleRun } from "@/ui/useSingleRun";
import { CodeField } from "../forms/CodeField";
import { LoginScreen } from "../forms/LoginScreen";
import { takePassword } from "./confirmationRoute";
import { sendConfirmation } from "./sendConfirmation";

export function ConfirmSignUpScreen() {
  return (
    <LoginScreen>
      <ConfirmSignUp />
    </LoginScreen>
  );
}

function ConfirmSignUp() {
  const navigate = useNavigate();
  const { mail = "", fromScreen } = useRouteParams<"/(auth)/confirm-sign-up">();
  const { loadingUserData } = useUser();
  const { control, handleSubmit } = useForm({ defaultValues: { code: "" } });
  const { busy, run: submit } = useSingleRun(() =>
    handleSubmit(async ({ code }) => {
      // A link can open this screen without an address, and then there is no account to confirm.
      if (!mail) return showUnexpectedFailure();
      // Route parameters are text, so Boolean() turns "true" into true and a missing value into
      // false; even the text "false" would count as true.
      await sendConfirmation(code, mail, Boolean(fromScreen), navigate).catch(showUnexpectedFailure);
    })(),
  );

  // A user who gives up leaves no password behind.
  useEffect(() => () => void takePassword(mail), [mail]);

  return (
    <>
      <Text style={[textStyles.body, styles.instruction]}>
        Se envió un código a tu correo electrónico, favor de colocarlo aquí abajo.
      </Text>
      <CodeField control={control} name="code" label="Código de verificación" onSubmitEditing={submit} />
      <OzmiButton text="Ingresar" loading={busy || loadingUserData} onPress={submit} />
    </>
  );
}

const styles = StyleSheet.create({
  instruction: { marginBottom: 20, lineHeight: 21, textAlign: "center" },
});
