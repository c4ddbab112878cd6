/*
 * Shows the sign-in form as a screen of its own, and leaves once the user is signed in.
 */
import { LoginScreen } from "../forms/LoginScreen";
import { useLeaveWhenSignedIn } from "../forms/useLeaveWhenSignedIn";
import { SignIn } from "./SignIn";

export function SignInScreen() {
  useLeaveWhenSignedIn();
  return (
    <LoginScreen title="Inicia sesión para continuar." disclosure="iniciar sesión" flag>
      <SignIn />
    </LoginScreen>
  );
}
