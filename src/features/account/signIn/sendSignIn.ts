/*
 * Attempts a sign-in and sorts the refusals: an unconfirmed account goes to the code confirmation,
 * one that needs a reset goes to the change-password screen with a new code requested, and the
 * others just show their message.
 */
import { forgotPassword } from "@/backend/identity/passwords";
import { NOT_CONFIRMED, RESET_REQUIRED, signIn } from "@/backend/identity/signIn";
import { resendCode } from "@/backend/identity/signUp";
import { settings } from "@/backend/settings/settings";
import type { Navigate } from "@/navigation/useNavigate";
import { Event } from "@/platform/analytics";
import { showErrorToast } from "@/ui/toast/toast";
import { type Credentials, openConfirmation } from "../signUp/confirmationRoute";

/** Signs in, or leads the user to the step that the account still needs. After a success the session takes over. */
export async function sendSignIn(
  { email, password }: Credentials,
  navigate: Navigate,
  onRefused?: () => void,
): Promise<void> {
  Event("SignIn", `${email} Clicked Sign In`, "User Clicked Sign In");
  const result = await signIn(email, password);
  if (result.successfull) return;

  // Runs on each refusal before any follow-up request, so the caller needn't wait for those.
  onRefused?.();
  if (result.code === NOT_CONFIRMED) {
    // Awaited, so that the confirmation opens after the resend has finished.
    await resendCode(email);
    openConfirmation({ email, password }, navigate);
  } else if (result.code === RESET_REQUIRED) {
    const request = await forgotPassword(email);
    if (request.successfull) navigate.open({ pathname: "/(auth)/change-password", params: { mail: email } });
    else showErrorToast(`Error: favor de contactárnos a ${settings.supportEmail}`);
  } else {
    showErrorToast(result.message);
  }
}
