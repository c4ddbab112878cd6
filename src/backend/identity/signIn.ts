import { signIn as requestSignIn } from "aws-amplify/auth";
import { cognitoUserPoolsTokenProvider } from "aws-amplify/auth/cognito";
import { type AuthResult, contactUs, errorName, failed, succeeded } from "./authResult";
import { isSignedIn } from "./currentUser";
import { asDeparture } from "./identityEvents";
import { identityRequest } from "./identityRequest";
import { wasAnswerLost } from "./lostAnswers";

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

async function requestWithFreshProof(input: { username: string; password: string }) {
  try {
    return await identityRequest("signIn", requestSignIn, input);
  } catch (error) {
    // Each proof of the password counts once, so one that is sent again is refused. A new one is not.
    const mayBeRight = errorName(error) === "NotAuthorizedException" && wasAnswerLost("RespondToAuthChallenge");
    if (!mayBeRight) throw error;
    return identityRequest("signIn", requestSignIn, input);
  }
}

/**
 * The client signs nobody in while a sign-in is stored, even one that the session has not managed to restore. That one
 * is set aside, and put back unless a new one takes its place: a mistyped password must not cost its user anything.
 */
async function signInOverStored(username: string, password: string) {
  const { authTokenStore } = cognitoUserPoolsTokenProvider;
  const request = () => requestWithFreshProof({ username, password });
  const earlier = await authTokenStore.loadTokens();
  if (!earlier) return request();

  const isSameUser = String(earlier.idToken?.payload.email).toLowerCase() === username;
  await authTokenStore.clearTokens();
  try {
    return await (isSameUser ? request() : asDeparture(request));
  } finally {
    if (!(await isSignedIn())) await authTokenStore.storeTokens(earlier);
  }
}

/** The session hears of a success from the identity service, and loads the user by itself. */
export async function signIn(email: string, password: string): Promise<AuthResult> {
  try {
    const { nextStep } = await signInOverStored(email.toLowerCase(), password);
    if (nextStep.signInStep === "DONE") return succeeded("Inicio de sesión exitoso");
    if (nextStep.signInStep === "RESET_PASSWORD") return failed("Se requiere actualizar la contraseña", RESET_REQUIRED);
    return failed("Usuario no confirmado", NOT_CONFIRMED);
  } catch (error) {
    return failed(signInMessage(error), errorName(error));
  }
}
