/*
 * Serves users who already hold tokens: reads and changes their attributes, and ends their
 * sign-ins. The actions that take an access token find the account through requireSession, whereas
 * RevokeToken verifies a refresh token itself.
 */
import { z } from "zod";
import { type Actions, IdentityError } from "./jsonProtocol";
import { attributeList, requireSession } from "./requests";

const FIXED_ATTRIBUTES = ["sub", "email", "email_verified"];

const withToken = z.object({ AccessToken: z.string() });

export const signedInActions: Actions = {
  async GetUser(cloud, request) {
    const { account } = await requireSession(cloud, withToken.parse(request).AccessToken, "Access");
    // The fixed values are spread last, so they win over stored attributes of the same name.
    const attributes = { ...account.attributes, sub: account.sub, email: account.email, email_verified: "true" };
    return {
      Username: account.sub,
      UserAttributes: Object.entries(attributes).map(([Name, Value]) => ({ Name, Value })),
    };
  },

  async UpdateUserAttributes(cloud, request) {
    const { AccessToken, UserAttributes } = withToken.extend({ UserAttributes: attributeList }).parse(request);
    const { account } = await requireSession(cloud, AccessToken, "Access");
    // Naming a fixed attribute is refused even if its value would stay the same.
    const fixed = FIXED_ATTRIBUTES.find((name) => name in UserAttributes);
    if (fixed) throw new IdentityError("InvalidParameterException", `The attribute ${fixed} cannot be changed.`);
    // Merges by name: attributes that the request leaves out keep their values.
    cloud.accounts.save({ ...account, attributes: { ...account.attributes, ...UserAttributes } });
    return {};
  },

  async RevokeToken(cloud, request) {
    const session = await cloud.tokens.verify(z.object({ Token: z.string() }).parse(request).Token, "refresh");
    // Ends the whole sign-in, including its access and ID tokens. An invalid, expired or already
    // revoked token changes nothing and still gets an empty success.
    if (typeof session !== "string" && session.origin_jti) cloud.tokens.revoke(session.origin_jti);
    return {};
  },

  async GlobalSignOut(cloud, request) {
    const { account } = await requireSession(cloud, withToken.parse(request).AccessToken, "Access");
    // Revoking by e-mail address ends each sign-in made up to now; a later one has a newer
    // `signed_in_at` and stays valid.
    cloud.tokens.revoke(account.email);
    return {};
  },
};
