/*
 * Collects an e-mail address and a password and passes them to sendSignIn, which makes the request
 * and deals with each kind of refusal. The form itself does nothing after a success; the screens
 * around it watch the session and leave.
 */
import { useForm } from "react-hook-form";
import { Keyboard, View } from "react-native";
import { useNavigate } from "@/navigation/useNavigate";
import { useUser } from "@/session/UserContext";
import { OzmiButton } from "@/ui/OzmiButton";
import { useSingleRun } from "@/ui/useSingleRun";
import { EmailField } from "../forms/EmailField";
import { PasswordField } from "../forms/PasswordField";
import { RecoverLink } from "./RecoverLink";
import { sendSignIn } from "./sendSignIn";

export function SignIn() {
  const navigate = useNavigate();
  const { loadingUserData } = useUser();
  const { control, handleSubmit, setFocus } = useForm({ defaultValues: { username: "", password: "" } });
  const { busy, run: submit } = useSingleRun(() =>
    handleSubmit(async ({ username, password }) => {
      // While user data is loading, a submit is dropped without a message. The keyboard's submit
      // key can still get here then, and the button shows its spinner meanwhile.
      if (loadingUserData) return;
      Keyboard.dismiss();
      await sendSignIn({ email: username, password }, navigate);
    })(),
  );

  return (
    <View>
      <EmailField control={control} name="username" label="Usuario" onNext={() => setFocus("password")} />
      <PasswordField
        control={control}
        name="password"
        label="Contraseña"
        placeholder="*********"
        onSubmitEditing={submit}
      />
      <OzmiButton text="Ingresar" marginVertical={8} loading={busy || loadingUserData} onPress={submit} />
      <RecoverLink />
    </View>
  );
}
