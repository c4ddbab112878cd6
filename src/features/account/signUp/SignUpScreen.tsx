/*
 * Shows the sign-up form as a screen of its own, and leaves once the user is signed in.
 */
import { LoginScreen } from "../forms/LoginScreen";
import { useLeaveWhenSignedIn } from "../forms/useLeaveWhenSignedIn";
import { SignUp } from "./SignUp";

export function SignUpScreen() {
  useLeaveWhenSignedIn();
  return (
    <LoginScreen title="Crea una cuenta" disclosure="crear una cuenta" flag>
      <SignUp />
    </LoginScreen>
  );
}
