import { identityIdOf, subOf } from "./ids";
import type { TokenProblem, Tokens } from "./tokens";

export type Caller =
  /** `via` tells a user-pool token from a request signed with identity-pool credentials. */
  | { kind: "user"; via: "userPool" | "iam"; email: string; sub: string; identityId: string }
  | { kind: "guest"; identityId: string }
  | { kind: "nobody"; reason: TokenProblem | "missing" };

/**
 * Who sent a request: by the user-pool token in "Authorization" (with or without "Bearer"), or by the session token of
 * identity-pool credentials, in a header or in a signed address. The request's own signature is not recomputed.
 */
export async function callerOf(
  cloud: { tokens: Tokens },
  request: { headers: Headers; url?: string },
): Promise<Caller> {
  const sessionToken =
    request.headers.get("x-amz-security-token") ??
    (request.url ? new URL(request.url).searchParams.get("X-Amz-Security-Token") : null);
  const token = sessionToken ?? request.headers.get("authorization")?.replace(/^Bearer\s*/i, "");
  if (!token) return { kind: "nobody", reason: "missing" };

  const claims = await (sessionToken
    ? cloud.tokens.verify(token, "credentials")
    : cloud.tokens.verify(token, "id", "access"));
  if (typeof claims === "string") return { kind: "nobody", reason: claims };
  const { email, identity_id = "" } = claims;
  if (!email) return { kind: "guest", identityId: identity_id };
  const via = sessionToken ? "iam" : "userPool";
  return { kind: "user", via, email, sub: subOf(email), identityId: identityIdOf(email) };
}
