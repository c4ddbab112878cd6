/*
 * Gives out identity ids and randomly made credentials, both to guests and to signed-in users.
 * Each action first turns the request's ID token into an e-mail address. A user's identity id is
 * derived from that address and so stays the same, while a guest gets a random one from GetId and
 * passes it back to GetCredentialsForIdentity.
 */
import { randomBytes, randomUUID } from "node:crypto";
import { z } from "zod";
import type { Cloud } from "../cloud";
import { identityIdOf } from "./ids";
import { type Actions, IdentityError } from "./jsonProtocol";
import { TOKEN_LIFETIME_SECONDS } from "./tokens";

const withLogins = z.object({ Logins: z.record(z.string(), z.string()).default({}) });

/** The e-mail address of the ID token among the logins; undefined for a guest. */
async function emailOf(cloud: Cloud, request: unknown): Promise<string | undefined> {
  // Only the first login is read. A request without `Logins` parses to an empty record, which
  // makes the caller a guest.
  const [idToken] = Object.values(withLogins.parse(request).Logins);
  if (idToken === undefined) return undefined;
  const claims = await cloud.tokens.verify(idToken, "id");
  if (typeof claims === "string") throw new IdentityError("NotAuthorizedException", `Invalid login token: ${claims}.`);
  return claims.email;
}

export const identityPoolActions: Actions = {
  async GetId(cloud, request) {
    const email = await emailOf(cloud, request);
    return { IdentityId: email ? identityIdOf(email) : `us-east-1:${randomUUID()}` };
  },

  async GetCredentialsForIdentity(cloud, request) {
    const email = await emailOf(cloud, request);
    const asked = z.object({ IdentityId: z.string() }).parse(request).IdentityId;
    const owner = cloud.accounts.ownerOf(asked);
    // An owned identity is refused to guests too, because their undefined `email` never equals the
    // owner.
    if (owner && owner !== email) {
      throw new IdentityError("NotAuthorizedException", "Logins don't match the identity.");
    }
    // A guest who signs in takes on the user's own identity.
    const IdentityId = email ? identityIdOf(email) : asked;
    return {
      IdentityId,
      Credentials: {
        AccessKeyId: `LOCAL${randomBytes(8).toString("hex").toUpperCase()}`,
        SecretKey: randomBytes(30).toString("base64"),
        SessionToken: await cloud.tokens.sign({ token_use: "credentials", identity_id: IdentityId, email }),
        Expiration: Math.floor(Date.now() / 1000) + TOKEN_LIFETIME_SECONDS,
      },
    };
  },
};
