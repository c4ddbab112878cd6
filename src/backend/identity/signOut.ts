import { signOut as requestSignOut } from "aws-amplify/auth";
import { cognitoUserPoolsTokenProvider } from "aws-amplify/auth/cognito";
import { Hub } from "aws-amplify/utils";
import { ignore } from "@/lib/errors";
import { warnAs } from "@/lib/log";
import { settings } from "../settings/settings";
import { requireOk, traceFailure } from "../trace";
import { errorName } from "./authResult";
import { asDeparture } from "./identityEvents";
import { identityRequest } from "./identityRequest";
import { runLastSaves } from "./lastSaves";

/** The answers to a renewal of the tokens after which no later one can succeed. */
const FINAL_REFUSALS = [
  "NotAuthorizedException",
  "TokenRevokedException",
  "RefreshTokenReuseException",
  "UserNotFoundException",
  "UserNotConfirmedException",
  "PasswordResetRequiredException",
];

async function revoke(refreshToken: string): Promise<void> {
  const { endpoints, userPoolId, userPoolClientId } = settings.aws;
  const [region] = userPoolId.split("_");
  await fetch(endpoints?.userPool ?? `https://cognito-idp.${region}.amazonaws.com/`, {
    method: "POST",
    headers: {
      "Content-Type": "application/x-amz-json-1.1",
      "X-Amz-Target": "AWSCognitoIdentityProviderService.RevokeToken",
    },
    body: JSON.stringify({ ClientId: userPoolClientId, Token: refreshToken }),
  }).then(requireOk);
}

/** The client would revoke the tokens before it drops them, and so keep the user signed in while that request hangs. */
async function dropSignIn(): Promise<void> {
  const { authTokenStore } = cognitoUserPoolsTokenProvider;
  const refreshToken = (await authTokenStore.loadTokens())?.refreshToken;
  await authTokenStore.clearTokens();
  if (refreshToken) identityRequest("revokeToken", revoke, refreshToken).catch(ignore);
  await requestSignOut();
}

let ending: Promise<void> | undefined;

/** Several requests can be refused at once, and make one sign-out between them. */
function endSignIn(): Promise<void> {
  ending ??= dropSignIn()
    .catch(warnAs("[identity] the sign-out failed"))
    .finally(() => {
      ending = undefined;
    });
  return ending;
}

/** The session hears of it from the identity service. After a failure the user is simply still signed in. */
export function signOut(): Promise<void> {
  return runLastSaves().then(() => asDeparture(endSignIn));
}

/** The client only drops the tokens of a revoked or expired sign-in. It keeps its credentials, and tells nobody. */
export function signOutWhenRenewalIsRefused(): void {
  Hub.listen("auth", ({ payload }) => {
    if (payload.event !== "tokenRefresh_failure") return;
    traceFailure({ service: "identity", operation: "renewTokens" }, payload.data?.error);
    const refusal = errorName(payload.data?.error);
    if (FINAL_REFUSALS.some((name) => refusal.startsWith(name))) void endSignIn();
  });
}
