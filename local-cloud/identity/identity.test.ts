/*
 * Exercises the local identity service through the Amplify client, as an app would use it, and
 * through plain HTTP where a token has to be tampered with. The tests use one `testCloud`, and
 * those that need a special account create it under an address of its own. `cloud.controls` does
 * what the client cannot: it reads mailed codes, expires them, orders failures, revokes sessions
 * and inspects stored records.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import * as auth from "aws-amplify/auth";
import { DOCTOR, testCloud } from "../testing/testCloud";

const cloud = testCloud();
const { email, password } = DOCTOR;
const lastCode = async (to: string) => (await cloud.controls.lastCode(to)) ?? "";

test("signs up, confirms with the mailed code and signs in", async () => {
  const username = "nuevo@test.example";
  const userAttributes = { email: username, name: "Raúl", family_name: "Núñez", birthdate: "1990-02-03" };
  await auth.signUp({ username, password: "contraseña", options: { userAttributes } });
  // Signing in to an unconfirmed account does not reject; it names the step that is still open.
  assert.equal((await auth.signIn({ username, password: "contraseña" })).nextStep.signInStep, "CONFIRM_SIGN_UP");

  // Codes start at 100000, so this one can never be right by chance.
  await assert.rejects(auth.confirmSignUp({ username, confirmationCode: "000000" }), {
    name: "CodeMismatchException",
    message: "Invalid verification code provided, please try again.",
  });
  // The correct code is needed here, because a wrong one is reported as a mismatch before its
  // expiry is looked at.
  await cloud.controls.expireCodes(username);
  await assert.rejects(auth.confirmSignUp({ username, confirmationCode: await lastCode(username) }), {
    name: "ExpiredCodeException",
  });
  // The new mail replaces the expired code, so `lastCode` now gives one that works.
  await auth.resendSignUpCode({ username });
  await auth.confirmSignUp({ username, confirmationCode: await lastCode(username) });
  assert.partialDeepStrictEqual(await cloud.controls.record("User", username), {
    first_name: "Raúl",
    last_name: "Núñez",
  });
  // Confirming must also have made exactly one statistics record for the new user.
  assert.equal((await cloud.controls.records("UserStats", { userID: username })).length, 1);

  assert.equal((await auth.signIn({ username, password: "contraseña" })).isSignedIn, true);
  await auth.updateUserAttributes({ userAttributes: { name: "Raúl Iván" } });
  // A partial comparison, since the service may return further attributes; it also shows that
  // changing the name left the others alone.
  assert.partialDeepStrictEqual(await auth.fetchUserAttributes(), { ...userAttributes, name: "Raúl Iván" });
  // The log of requests must not hold the password in readable form.
  assert.doesNotMatch(JSON.stringify(await cloud.controls.requests()), /contraseña/);
});

test("refuses with the errors that the app tells apart", async () => {
  await cloud.controls.addAccount({ email: "social@test.example", password: null });
  // Ordered in advance for the last of the cases, the only one that asks for a code to be resent.
  await cloud.controls.fail("ResendConfirmationCode", { error: "CodeDeliveryFailureException" });
  const cases: [() => Promise<unknown>, string, string?][] = [
    [() => auth.signIn({ username: email, password: "otra clave" }), "NotAuthorizedException"],
    [() => auth.signIn({ username: "nadie@test.example", password }), "UserNotFoundException"],
    [() => auth.signIn({ username: `${email} `, password }), "InvalidParameterException"],
    [() => auth.signUp({ username: email, password }), "UsernameExistsException"],
    [() => auth.signUp({ username: "a@b", password }), "InvalidParameterException", "Invalid email address format."],
    [() => auth.signUp({ username: "a@b.co", password: "corta" }), "InvalidPasswordException"],
    [() => auth.resetPassword({ username: "social@test.example" }), "InvalidParameterException"],
    [() => auth.resendSignUpCode({ username: email }), "CodeDeliveryFailureException"],
  ];
  // The attempts are functions, so each starts only after the one before it has been refused.
  for (const [attempt, name, message] of cases) await assert.rejects(attempt, message ? { name, message } : { name });
});

test("resets a password by code, changes it, and limits the codes", async () => {
  const username = "vencida@test.example";
  await cloud.controls.addAccount({ email: username, password, status: "RESET_REQUIRED" });
  assert.equal((await auth.signIn({ username, password })).nextStep.signInStep, "RESET_PASSWORD");
  // Five mails use up the hourly allowance, so the sixth request is refused.
  for (let count = 0; count < 5; count++) await auth.resetPassword({ username });
  await assert.rejects(auth.resetPassword({ username }), { name: "LimitExceededException" });

  // This is the code from the fifth mail: each mail replaced the code before it, and the refused
  // request sent none.
  const reset = { username, confirmationCode: await lastCode(username), newPassword: "segunda clave" };
  await auth.confirmResetPassword(reset);
  // A code works once; after the reset the same code counts as a mismatch, not as expired.
  await assert.rejects(auth.confirmResetPassword(reset), { name: "CodeMismatchException" });
  await auth.signIn({ username, password: "segunda clave" });

  const newPassword = "tercera clave";
  // The original password stopped being valid with the reset, so it no longer serves as the old
  // one.
  await assert.rejects(auth.updatePassword({ oldPassword: password, newPassword }), { name: "NotAuthorizedException" });
  await auth.updatePassword({ oldPassword: "segunda clave", newPassword });
  await auth.signOut();
  assert.equal((await auth.signIn({ username, password: newPassword })).isSignedIn, true);
});

test("gives guests and users their own credentials, and refreshes until the session is revoked", async () => {
  // Fetched before signing in, so these are a guest's credentials to compare with the user's.
  const guest = await auth.fetchAuthSession();
  await cloud.signIn();
  const first = await auth.fetchAuthSession();
  const second = await auth.fetchAuthSession({ forceRefresh: true });
  assert.ok(guest.credentials && first.credentials);
  assert.notEqual(first.identityId, guest.identityId);
  // A refresh issues a new ID token but keeps the identity.
  assert.equal(second.identityId, first.identityId);
  assert.notEqual(String(second.tokens?.idToken), String(first.tokens?.idToken));
  assert.equal(second.tokens?.idToken?.payload.email, email);

  await cloud.controls.revokeSessions(email);
  // Once revoked, a forced refresh resolves without tokens instead of rejecting.
  assert.equal((await auth.fetchAuthSession({ forceRefresh: true })).tokens, undefined);
});

test("refuses forged, expired and misused tokens", async () => {
  // Calls the user pool directly, so that any string can be sent as the access token. Gives the
  // error message, or undefined when the token is accepted.
  const getUser = async (AccessToken: string) => {
    const response = await fetch(cloud.settings.aws.endpoints.userPool, {
      method: "POST",
      headers: { "x-amz-target": "AWSCognitoIdentityProviderService.GetUser" },
      body: JSON.stringify({ AccessToken }),
    });
    return (await response.json()).message;
  };
  const good = await cloud.controls.openSession(email);
  // The negative lifetime makes a session that has already run out.
  const expired = await cloud.controls.openSession(email, -10);
  // Puts the expired token's signature, the part after the last dot, on the good token's header
  // and payload, so the signature does not fit the content.
  const forged = good.accessToken.replace(/[^.]+$/, expired.accessToken.split(".")[2] ?? "");
  assert.equal(await getUser(good.accessToken), undefined);
  assert.equal(await getUser(expired.accessToken), "Access Token has expired");
  assert.equal(await getUser(forged), "Invalid Access Token");
  // A genuine token of another kind must not pass as an access token either.
  assert.equal(await getUser(good.refreshToken), "Invalid Access Token");
});
