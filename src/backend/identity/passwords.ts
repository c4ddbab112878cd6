import { confirmResetPassword, getCurrentUser, resetPassword, updatePassword } from "aws-amplify/auth";
import { ignore } from "@/lib/errors";
import { warn } from "@/lib/log";
import { settings } from "../settings/settings";
import { type AuthFailure, type AuthResult, contactUs, errorName, failed, succeeded } from "./authResult";
import { identityRequest } from "./identityRequest";
import { wasAnswerLost } from "./lostAnswers";
import { signIn } from "./signIn";

function resetRequestMessage(name: string): string {
  const writeToUs = `escríbenos a ${settings.supportEmail}.`;
  switch (name) {
    case "EmptyResetPasswordUsername":
      return "El correo no puede ir vacio";
    case "UserNotFoundException":
      return "Usuario no encontrado";
    case "LimitExceededException":
      return "Has solicitado el código demasiadas veces. Espera unos minutos e inténtalo de nuevo.";
    case "CodeDeliveryFailureException":
    case "InvalidEmailRoleAccessPolicyException":
      return `No pudimos enviar el código a tu correo. Inténtalo más tarde o ${writeToUs}`;
    case "InvalidParameterException":
      return `Esta cuenta inició sesión con Facebook o Google, así que no tiene contraseña que recuperar. Vuelve e inicia sesión con Facebook o Google. Si crees que es un error, ${writeToUs}`;
    case "NetworkError":
    case "NetworkErrorException":
      return "Error de conexión. Revisa tu internet e inténtalo de nuevo.";
    default:
      return `No pudimos enviar el código. Revisa tu correo o inténtalo más tarde. (Código: ${name})`;
  }
}

/** Has a reset code mailed. */
export async function forgotPassword(email: string, setBusy: (busy: boolean) => void = ignore): Promise<AuthResult> {
  setBusy(true);
  try {
    await resetPassword({ username: email.toLowerCase() }).finally(() => setBusy(false));
    return succeeded("Código enviado");
  } catch (error) {
    const name = errorName(error);
    warn("forgotPassword error:", { error });
    return failed(resetRequestMessage(name), name);
  }
}

/** Sets the new password and signs in with it. The e-mail must be in lower case already. */
export async function forgotPasswordSubmit(
  code: string,
  newPassword: string,
  email: string,
): Promise<{ successfull: true } | AuthFailure> {
  try {
    const input = { username: email, confirmationCode: code, newPassword };
    await identityRequest("confirmResetPassword", confirmResetPassword, input);
  } catch (error) {
    const name = errorName(error);
    const isRefusal = ["CodeMismatchException", "ExpiredCodeException"].includes(name);
    // The code was spent by an earlier try, whose answer was lost, if the new password is in force.
    if (isRefusal && wasAnswerLost("ConfirmForgotPassword") && (await signIn(email, newPassword)).successfull) {
      return { successfull: true };
    }
    const message =
      name === "CodeMismatchException"
        ? "Código invalido, revisa que el código coincida con el último código que enviamos a tu correo."
        : contactUs("cambiar contraseña", name);
    return failed(message, name);
  }
  // The code is spent and the new password is in force, whatever becomes of the sign-in.
  await signIn(email, newPassword);
  return { successfull: true };
}

const CHANGE_MESSAGES = new Map([
  ["LimitExceededException", "Has excedido el el límite de cambio de contraseña, inténtalo más tarde."],
  ["InvalidParameterException", "La contraseña debe ser mayor de 8 caracteres."],
  ["NotAuthorizedException", "Contraseña actual incorrecta."],
]);

function requestChange(oldPassword: string, newPassword: string): Promise<void> {
  return identityRequest("updatePassword", updatePassword, { oldPassword, newPassword });
}

/** Changes the password of the signed-in user, who stays signed in. */
export async function changePassword(oldPassword: string, newPassword: string): Promise<AuthResult> {
  try {
    await getCurrentUser();
    await requestChange(oldPassword, newPassword).catch((error) => {
      if (errorName(error) !== "NotAuthorizedException" || !wasAnswerLost("ChangePassword")) throw error;
      // The service takes the new password for the old one only if an earlier try has changed it.
      return requestChange(newPassword, newPassword);
    });
    return succeeded("Contraseña modificada exitosamente.");
  } catch (error) {
    const name = errorName(error);
    const message = CHANGE_MESSAGES.get(name);
    return failed(message ?? "Intenta más tarde, si persiste el error comunicate con nosotros por favor.", name);
  }
}
