/*
 * Changes passwords in two ways: with a mailed code for someone who forgot theirs, or with the old
 * password for someone signed in. ForgotPassword mails the code that ConfirmForgotPassword then
 * checks, while ChangePassword needs a valid access token. Both ways end by saving a copy of the
 * account with a newly hashed password.
 */
import { z } from "zod";
import { hashPassword } from "./accounts";
import { checkCode, mailCode } from "./codes";
import { type Actions, IdentityError } from "./jsonProtocol";
import { checkPasswordPolicy, requireAccount, requireSession, username, wrongPassword } from "./requests";
import { passwordSecret } from "./srp";

const reset = z.object({ Username: username, ConfirmationCode: z.string().regex(/^\S+$/), Password: z.string() });
const change = z.object({ AccessToken: z.string(), PreviousPassword: z.string(), ProposedPassword: z.string() });

export const passwordActions: Actions = {
  ForgotPassword(cloud, request) {
    const account = requireAccount(cloud, z.object({ Username: username }).parse(request).Username);
    // An account that never confirmed its sign-up, or that has no password, gets no reset code.
    if (!account.password || account.status === "UNCONFIRMED") {
      throw new IdentityError(
        "InvalidParameterException",
        "Cannot reset password for the user as there is no registered/verified email or phone_number",
      );
    }
    return mailCode(cloud, account, "password-reset");
  },

  ConfirmForgotPassword(cloud, request) {
    const { Username, ConfirmationCode, Password } = reset.parse(request);
    const account = requireAccount(cloud, Username);
    checkCode(account, "password-reset", ConfirmationCode);
    checkPasswordPolicy(Password);
    // Reached only when code and password have both passed, since either check throws. Confirming
    // the status also lifts RESET_REQUIRED, which blocks sign-in, and emptying `codes` drops the
    // used code.
    cloud.accounts.save({ ...account, status: "CONFIRMED", codes: {}, password: hashPassword(account.sub, Password) });
    return {};
  },

  async ChangePassword(cloud, request) {
    const { AccessToken, PreviousPassword, ProposedPassword } = change.parse(request);
    const { account } = await requireSession(cloud, AccessToken, "Access");
    const { password, sub } = account;
    // The account holds a derived secret, not the password, so the old password is derived again
    // with the stored salt and the results are compared.
    if (!password || passwordSecret(sub, PreviousPassword, password.salt) !== password.secret) throw wrongPassword();
    checkPasswordPolicy(ProposedPassword);
    cloud.accounts.save({ ...account, password: hashPassword(sub, ProposedPassword) });
    return {};
  },
};
