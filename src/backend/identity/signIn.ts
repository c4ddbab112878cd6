import { signIn as requestSignIn } from "aws-amplify/auth";
import { type AuthResult, contactUs, errorName, failed, succeeded } from "./authResult";

export const NOT_CONFIRMED = "UserNotConfirmedException";
export const RESET_REQUIRED = "PasswordResetRequiredException";

function signInMessage(error: unknown): string {
  switch (errorName(error)) {
    case "UserNotFoundException":
      return "Usuario no encontrado";
    case "NotAuthorizedException":
      return "Contraseña incorrecta";
    case "InvalidParameterException":
      return `No puede tener espacios ni caracteres raros el correo ${error}`;
    default:
      return contactUs("inciar sesión", errorName(error));
  }
}

/** The session hears of a success from the identity service, and loads the user by itself. */
export async function signIn(email: string, password: string): Promise<AuthResult> {
  try {
    const { nextStep } = await requestSignIn({ username: email.toLowerCase(), password });
    if (nextStep.signInStep === "DONE") return succeeded("Inicio de sesión exitoso");
    if (nextStep.signInStep === "RESET_PASSWORD") return failed("Se requiere actualizar la contraseña", RESET_REQUIRED);
    return failed("Usuario no confirmado", NOT_CONFIRMED);
  } catch (error) {
    return failed(signInMessage(error), errorName(error));
  }
}
