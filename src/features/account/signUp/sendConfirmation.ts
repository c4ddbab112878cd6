import { router } from "expo-router";
import { signIn } from "@/backend/identity/signIn";
import { confirmSignUp_ } from "@/backend/identity/signUp";
import { safeBack } from "@/navigation/safeBack";
import { colors } from "@/ui/theme/colors";
import { showErrorToast } from "@/ui/toast/toast";
import { takePassword } from "./confirmationRoute";

/** Confirms the code, signs in if a password was handed over, and moves on. */
export async function sendConfirmation(code: string, mail: string, fromScreen: boolean): Promise<void> {
  const confirmation = await confirmSignUp_(code, mail);
  if (!confirmation.successfull) return showErrorToast(confirmation.message, colors.error);

  const password = takePassword(mail);
  if (password === null) return router.replace(fromScreen ? "/profile-home" : "/(auth)/sign-in");

  const { successfull } = await signIn(mail, password);
  if (!fromScreen) safeBack(router);
  else if (successfull) router.replace({ pathname: "/wizard", params: { fromScreen: "true" } });
  else router.replace("/profile-home");
}
