/*
 * Signs users in by SRP, where the password itself is never sent, and renews their tokens.
 * InitiateAuth stores a challenge under a random secret block, and RespondToAuthChallenge must
 * send that block back with a signature made from the password. The open challenges live in
 * memory, so both calls must reach the same table of actions. A correct answer opens a session,
 * whose refresh token GetTokensFromRefreshToken later takes.
 */
import { randomBytes } from "node:crypto";
import { z } from "zod";
import { type Actions, IdentityError } from "./jsonProtocol";
import { requireAccount, requireSession, username, wrongPassword } from "./requests";
import { type SrpChallenge, startChallenge } from "./srp";
import { type SessionTokens, TOKEN_LIFETIME_SECONDS } from "./tokens";

const opening = z.object({
  AuthFlow: z.literal("USER_SRP_AUTH"),
  AuthParameters: z.object({ USERNAME: username, SRP_A: z.hex().min(1) }),
});
const claim = z.object({
  ChallengeName: z.literal("PASSWORD_VERIFIER"),
  ChallengeResponses: z.object({
    PASSWORD_CLAIM_SECRET_BLOCK: z.string(),
    PASSWORD_CLAIM_SIGNATURE: z.string(),
    TIMESTAMP: z.string(),
  }),
});

/**
 * Partial because a renewal brings no refresh token. The undefined field is then left out of the
 * JSON.
 */
function authenticated({ idToken, accessToken, refreshToken }: Partial<SessionTokens>) {
  return {
    AuthenticationResult: {
      IdToken: idToken,
      AccessToken: accessToken,
      RefreshToken: refreshToken,
      ExpiresIn: TOKEN_LIFETIME_SECONDS,
      TokenType: "Bearer",
    },
  };
}

export function signInActions(): Actions {
  /** By secret block. Each can be answered once. */
  const open = new Map<string, { sub: string; challenge: SrpChallenge }>();

  return {
    InitiateAuth(cloud, request) {
      const { USERNAME, SRP_A } = opening.parse(request).AuthParameters;
      const { sub, status, password } = requireAccount(cloud, USERNAME);
      // Thrown before a challenge starts, so the client learns of the needed reset whatever
      // password was typed.
      if (status === "RESET_REQUIRED") {
        throw new IdentityError("PasswordResetRequiredException", "Password reset required for the user");
      }
      // Empty when the account has no password or when startChallenge turns the client's value
      // down. Both end in the same error as a wrong password.
      const challenge = password && startChallenge(sub, password.secret, SRP_A);
      if (!challenge) throw wrongPassword();
      const SECRET_BLOCK = randomBytes(48).toString("base64");
      open.set(SECRET_BLOCK, { sub, challenge });
      return {
        ChallengeName: "PASSWORD_VERIFIER",
        ChallengeParameters: {
          USERNAME: sub,
          USER_ID_FOR_SRP: sub,
          SALT: password.salt,
          SRP_B: challenge.serverValue,
          SECRET_BLOCK,
        },
      };
    },

    async RespondToAuthChallenge(cloud, request) {
      const answer = claim.parse(request).ChallengeResponses;
      const block = answer.PASSWORD_CLAIM_SECRET_BLOCK;
      const opened = open.get(block);
      // Removed before the signature is compared, so a failed answer uses up the challenge too and
      // the client must start again with InitiateAuth.
      open.delete(block);
      // For an unknown or used block the left side is undefined, which never equals a string, so
      // `opened` is certain to be set below.
      if (opened?.challenge.expectedClaim(block, answer.TIMESTAMP) !== answer.PASSWORD_CLAIM_SIGNATURE) {
        throw wrongPassword();
      }
      const account = requireAccount(cloud, opened.sub);
      // Checked only after the signature, so the account's unconfirmed state is told just to
      // someone who has proved the password.
      if (account.status === "UNCONFIRMED") {
        throw new IdentityError("UserNotConfirmedException", "User is not confirmed.");
      }
      return authenticated(await cloud.tokens.openSession(account));
    },

    async GetTokensFromRefreshToken(cloud, request) {
      const { RefreshToken } = z.object({ RefreshToken: z.string() }).parse(request);
      const { account, session } = await requireSession(cloud, RefreshToken, "Refresh");
      return authenticated(await cloud.tokens.renew(account, session));
    },
  };
}
