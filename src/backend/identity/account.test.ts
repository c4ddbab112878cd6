import { setUpCloud } from "@testing/cloud";
import { waitFor } from "@testing-library/react-native";
import { cognitoUserPoolsTokenProvider } from "aws-amplify/auth/cognito";
import { ignore } from "@/lib/errors";
import { showAlert } from "@/platform/dialogs";
import { required } from "../graphql/required";
import { getPresignedUrl } from "../storage/objects";
import { getUserAttributes, isSignedIn } from "./currentUser";
import { onIdentityEvent } from "./identityEvents";
import { changePassword, forgotPassword, forgotPasswordSubmit } from "./passwords";
import { signIn } from "./signIn";
import { signOut } from "./signOut";
import { confirmSignUp_, resendCode, signUp } from "./signUp";

jest.mock("@/platform/dialogs", () => ({ showAlert: jest.fn() }));

const cloud = setUpCloud();
const { complete, mustReset, passwordless, unconfirmed } = cloud.accounts;
const NOBODY = "nadie@ozmi.example";
const NEW_PASSWORD = "nueva clave";
const newAccount = (email: string) => ({
  email,
  password: "Ozmi2026!",
  name: "Ana",
  family_name: "Prado",
  birthdate: "1990-01-31",
});

const lastCode = async (email: string) => (await cloud.lastCode(email)) ?? "";

beforeEach(() => void jest.spyOn(console, "warn").mockImplementation(ignore));

test("each refusal has its own sentence", async () => {
  const refusals = [
    [await signIn(NOBODY, "x"), "Usuario no encontrado"],
    [await signIn(complete.email, "x"), "Contraseña incorrecta"],
    [await signIn(unconfirmed.email, unconfirmed.password), "Usuario no confirmado"],
    [await signIn(mustReset.email, mustReset.password), "Se requiere actualizar la contraseña"],
    [await signUp(newAccount(complete.email.toUpperCase())), "Hay una cuenta existente"],
    [await signUp(newAccount("sin-arroba")), "Asegúrate de escribir un correo válido"],
    [await confirmSignUp_("", unconfirmed.email), "No puede estar vacío el código"],
    [await confirmSignUp_("000", unconfirmed.email), "Código inválido"],
    [await forgotPassword(""), "El correo no puede ir vacio"],
    [await forgotPassword(NOBODY), "Usuario no encontrado"],
    [await forgotPassword(passwordless.email), "no tiene contraseña que recuperar"],
    [await changePassword("antigua", "nueva clave"), "Intenta más tarde"],
  ] as const;
  expect(refusals.map(([result]) => result)).toMatchObject(
    refusals.map(([, sentence]) => ({ successfull: false, message: expect.stringContaining(sentence) })),
  );
  expect(await cloud.requests("ResendConfirmationCode")).toEqual([]);
});

test.each([
  ["LimitExceededException", "Has solicitado el código demasiadas veces."],
  ["CodeDeliveryFailureException", "escríbenos a soporte@ozmi.example."],
  ["ForbiddenException", "(Código: ForbiddenException)"],
])("a reset code refused with %s is explained, and the form is released", async (error, sentence) => {
  await cloud.fail("ForgotPassword", { error });
  const setBusy = jest.fn();
  expect(await forgotPassword(complete.email, setBusy)).toEqual({
    successfull: false,
    message: expect.stringContaining(sentence),
    code: error,
  });
  expect(setBusy.mock.calls).toEqual([[true], [false]]);
});

test("a reset counts as done even when the sign-in after it fails", async () => {
  await forgotPassword(complete.email);
  const code = await lastCode(complete.email);
  await cloud.fail("InitiateAuth", { error: "ForbiddenException", times: 1 });
  expect(await forgotPasswordSubmit(code, "nueva clave", complete.email)).toEqual({ successfull: true });
  expect(await signIn(complete.email.toUpperCase(), "nueva clave")).toMatchObject({ successfull: true });
});

test("a stored sign-in gives way to the right password only, and ends only for another user", async () => {
  const { second } = cloud.accounts;
  await cloud.signIn(complete);
  const events: string[] = [];
  const stop = onIdentityEvent((event) => events.push(event));

  expect(await signIn(complete.email, "x")).toMatchObject({ message: "Contraseña incorrecta" });
  expect(await signIn(second.email, "x")).toMatchObject({ message: "Contraseña incorrecta" });
  expect([(await getUserAttributes()).email, events]).toEqual([complete.email, []]);

  await signIn(complete.email, complete.password);
  expect(events.splice(0)).toEqual(["signedIn"]);
  await signIn(second.email, second.password);
  expect([(await getUserAttributes()).email, events]).toEqual([second.email, ["left", "signedOut", "signedIn"]]);
  stop();
});

test("an answer that comes late for the earlier user does not lock out the next one", async () => {
  const { second } = cloud.accounts;
  await cloud.signIn(complete);
  const held = await cloud.holdAnswer("GetId");
  const late = getPresignedUrl("nota.txt");
  await waitFor(async () => expect(await cloud.requests("GetId")).toHaveLength(1));
  await signIn(second.email, second.password);
  await held.lift().then(() => late);
  expect(await getPresignedUrl("nota.txt")).toEqual(expect.any(String));
});

test("a sign-out does not wait for the network, and revokes the sign-in when it can", async () => {
  await cloud.signIn(complete);
  const tokens = required(await cognitoUserPoolsTokenProvider.authTokenStore.loadTokens());
  const held = await cloud.hold("RevokeToken");
  await signOut();
  expect(await isSignedIn()).toBe(false);

  await held.lift();
  await cognitoUserPoolsTokenProvider.authTokenStore.storeTokens(tokens);
  await waitFor(() => expect(getUserAttributes()).rejects.toThrow(/revoked/));
});

describe.each([
  ["the client", 1],
  ["the user", 3],
])("a request whose answer was lost, sent again by %s", (_, times) => {
  test.each<[string, () => Promise<() => Promise<{ successfull: boolean }>>]>([
    ["RespondToAuthChallenge", async () => () => signIn(complete.email, complete.password)],
    ["SignUp", async () => () => signUp(newAccount(NOBODY))],
    [
      "ConfirmSignUp",
      async () => {
        await signUp(newAccount(NOBODY));
        const code = await lastCode(NOBODY);
        return () => confirmSignUp_(code, NOBODY);
      },
    ],
    [
      "ConfirmForgotPassword",
      async () => {
        await forgotPassword(complete.email);
        const code = await lastCode(complete.email);
        return () => forgotPasswordSubmit(code, NEW_PASSWORD, complete.email);
      },
    ],
    [
      "ChangePassword",
      async () => {
        await cloud.signIn(complete);
        return () => changePassword(complete.password, NEW_PASSWORD);
      },
    ],
  ])("%s counts as done", async (action, prepare) => {
    const send = await prepare();
    await cloud.loseAnswer(action, { times });
    if (times > 1) expect(await send()).toMatchObject({ successfull: false });
    expect(await send()).toMatchObject({ successfull: true });
  });
});

test("a lost answer makes no wrong password right, and nobody else's account the user's own", async () => {
  await cloud.signIn(complete);
  for (const action of ["ChangePassword", "SignUp"]) await cloud.loseAnswer(action, { times: 1 });
  expect(await changePassword("equivocada", NEW_PASSWORD)).toMatchObject({ message: "Contraseña actual incorrecta." });
  expect(await signUp({ ...newAccount(unconfirmed.email), password: NEW_PASSWORD })).toMatchObject({
    message: "Hay una cuenta existente con el correo proporcionado",
  });
});

test("a new code for a confirmed account ends in an alert with the reason", async () => {
  await resendCode(complete.email);
  expect(showAlert).toHaveBeenCalledWith("Error resend code", expect.stringMatching(/confirmed/i));
});
