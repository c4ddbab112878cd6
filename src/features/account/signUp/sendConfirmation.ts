/*
 * Confirms the code first, then signs in with the waiting password, and picks the next screen from
 * the origin and the result.
 */
import { signIn } from "@/backend/identity/signIn";
import { confirmSignUp_ } from "@/backend/identity/signUp";
import { PROFILE } from "@/navigation/routes";
import type { Navigate } from "@/navigation/useNavigate";
import { colors } from "@/ui/theme/colors";
import { showErrorToast } from "@/ui/toast/toast";
import { takePassword } from "./confirmationRoute";

/** Confirms the code, signs in if a password was handed over, and moves on. */
export async function sendConfirmation(
  code: string,
  mail: string,
  fromScreen: boolean,
  navigate: Navigate,
): Promise<void> {
  const confirmation = await confirmSignUp_(code, mail);
  if (!confirmation.successfull) return showErrorToast(confirmation.message, colors.error);

  // Taken only after the code is accepted, so a wrong code leaves the password waiting for another
  // try.
  const password = takePassword(mail);
  if (password === null) {
    if (fromScreen) navigate.backTo(PROFILE);
    else navigate.replace("/(auth)/sign-in");
    return;
  }

  const { successfull } = await signIn(mail, password);
  // Without fromScreen, both sign-in results lead back to the screen that opened the confirmation.
  if (!fromScreen) navigate.back();
  else if (successfull) navigate.replace({ pathname: "/wizard", params: { fromScreen: "true" } });
  else navigate.backTo(PROFILE);
}
