/*
 * Sends the mailed code and the new password for the address named in the route, then goes back to
 * the profile route with a flag that the password was changed. The request is made only when the
 * form validates. A refusal shows its message and leaves the user here, with the typed values
 * still in place.
 */
import { useForm } from "react-hook-form";
import { forgotPasswordSubmit } from "@/backend/identity/passwords";
import { PROFILE } from "@/navigation/routes";
import { useNavigate } from "@/navigation/useNavigate";
import { useRouteParams } from "@/navigation/useRouteParams";
import { OzmiButton } from "@/ui/OzmiButton";
import { showErrorToast } from "@/ui/toast/toast";
import { useSingleRun } from "@/ui/useSingleRun";
import { CodeField } from "../forms/CodeField";
import { LoginScreen } from "../forms/LoginScreen";
import { PasswordField } from "../forms/PasswordField";
import { newPasswordRule } from "../forms/textRules";

/** Sets a forgotten password anew, with the mailed code. */
export function ChangePasswordScreen() {
  const { mail = "" } = useRouteParams<"/(auth)/change-password">();
  return (
    <LoginScreen title="Llena los siguientes campos; se envió un código de validación a tu correo.">
      <ChangePassword mail={mail} />
    </LoginScreen>
  );
}

function ChangePassword({ mail }: { mail: string }) {
  const navigate = useNavigate();
  const { control, handleSubmit, setFocus } = useForm({ defaultValues: { code: "", new_password: "" } });
  // The button and the keyboard's submit key share this run. handleSubmit only builds a handler,
  // so the trailing call is what starts the validation and gives a promise to wait for.
  const { busy, run: submit } = useSingleRun(() =>
    handleSubmit(async ({ code, new_password }) => {
      // The address is lower-cased for this request alone; the route parameter keeps the case that
      // it came with.
      const result = await forgotPasswordSubmit(code, new_password, mail.toLowerCase());
      if (result.successfull) navigate.backTo({ pathname: PROFILE, params: { passwordChange: "true" } });
      else showErrorToast(result.message);
    })(),
  );

  return (
    <>
      <CodeField control={control} name="code" label="Código de validación" onNext={() => setFocus("new_password")} />
      <PasswordField
        control={control}
        name="new_password"
        label="Nueva Contraseña"
        placeholder="********"
        autoComplete="new-password"
        rule={newPasswordRule()}
        onSubmitEditing={submit}
      />
      <OzmiButton text="Cambiar contraseña" loading={busy} onPress={submit} />
    </>
  );
}
