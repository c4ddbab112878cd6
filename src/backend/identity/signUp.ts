import { confirmSignUp, signUp as requestSignUp, resendSignUpCode } from "aws-amplify/auth";
import { errorMessage } from "@/lib/errors";
import { showAlert } from "@/platform/dialogs";
import { type AuthResult, contactUs, errorName, failed, succeeded } from "./authResult";
import { identityRequest } from "./identityRequest";
import { wasAnswerLost } from "./lostAnswers";
import { NOT_CONFIRMED, signIn } from "./signIn";

export interface NewAccount {
  email: string;
  password: string;
  name: string;
  family_name: string;
  /** YYYY-MM-DD. */
  birthdate: string;
}

function signUpMessage(error: unknown): string {
  if (errorName(error) === "UsernameExistsException") return "Hay una cuenta existente con el correo proporcionado";
  if (errorMessage(error) === "Invalid email address format.") return "Asegúrate de escribir un correo válido";
  return contactUs("crear el usuario", String(error));
}

/** Whether the address is taken only by an earlier try of the same sign-up, whose answer was lost. */
async function isOwnAccount(error: unknown, email: string, password: string): Promise<boolean> {
  if (errorName(error) !== "UsernameExistsException" || !wasAnswerLost("SignUp")) return false;
  return (await signIn(email, password)).code === NOT_CONFIRMED;
}

/** Creates an unconfirmed account, to which the identity service mails a code. */
export async function signUp(account: NewAccount): Promise<Omit<AuthResult, "code">> {
  const { password, name, family_name, birthdate } = account;
  const email = account.email.toLowerCase();
  try {
    const userAttributes = { email, name, family_name, birthdate };
    await identityRequest("signUp", requestSignUp, { username: email, password, options: { userAttributes } });
  } catch (error) {
    if (!(await isOwnAccount(error, email, password))) return { successfull: false, message: signUpMessage(error) };
  }
  return { successfull: true, message: "Confirme el correo para terminar la creación de la cuenta" };
}

function confirmationMessage(error: unknown, code: string): string {
  if (code === "") return "No puede estar vacío el código";
  const wrongCode =
    errorMessage(error) === "Invalid verification code provided, please try again." ||
    errorName(error) === "InvalidParameterException";
  return wrongCode ? "Código inválido" : contactUs("confirmar el código", errorName(error));
}

export async function confirmSignUp_(code: string, email: string): Promise<AuthResult> {
  try {
    await identityRequest("confirmSignUp", confirmSignUp, { username: email.toLowerCase(), confirmationCode: code });
  } catch (error) {
    // The answer to an earlier try was lost, and the account needs no further code.
    const isConfirmed = errorMessage(error).endsWith("Current status is CONFIRMED");
    if (!isConfirmed) return failed(confirmationMessage(error, code), errorName(error));
  }
  return succeeded("¡Código confirmado!");
}

/** Mails a new sign-up code, and tells the user how that went. */
export async function resendCode(email: string): Promise<void> {
  try {
    await identityRequest("resendSignUpCode", resendSignUpCode, { username: email.toLowerCase() });
    showAlert("Código enviado al correo");
  } catch (error) {
    showAlert("Error resend code", errorMessage(error));
  }
}
