/*
 * Creates accounts and confirms them with a mailed code. SignUp adds an unconfirmed account and
 * mails the code, ResendConfirmationCode mails one again, and ConfirmSignUp checks it, confirms
 * the account and creates the app's user record. The last two refuse an account that is not
 * UNCONFIRMED.
 */
import { z } from "zod";
import { checkCode, mailCode } from "./codes";
import { type Actions, IdentityError } from "./jsonProtocol";
import { attributeList, checkPasswordPolicy, requireAccount, username } from "./requests";
import { createUserRecord } from "./userRecord";

const signUp = z.object({ Username: username, Password: z.string(), UserAttributes: attributeList });
const confirmation = z.object({ Username: username, ConfirmationCode: z.string().regex(/^\S+$/) });

export const signUpActions: Actions = {
  SignUp(cloud, request) {
    const { Username: email, Password: password, UserAttributes: attributes } = signUp.parse(request);
    if (!/^[^@]+@[^@.]+(\.[^@.]+)+$/.test(email)) {
      throw new IdentityError("InvalidParameterException", "Invalid email address format.");
    }
    checkPasswordPolicy(password);
    if (cloud.accounts.find(email)) {
      throw new IdentityError("UsernameExistsException", "An account with the given email already exists.");
    }
    // The account must exist before mailCode, which takes it as an argument. The checks above come
    // first, so a refused sign-up adds nothing.
    const account = cloud.accounts.add({ email, password, attributes, status: "UNCONFIRMED" });
    return { UserConfirmed: false, UserSub: account.sub, ...mailCode(cloud, account, "sign-up") };
  },

  ConfirmSignUp(cloud, request) {
    const { Username, ConfirmationCode } = confirmation.parse(request);
    const account = requireAccount(cloud, Username);
    if (account.status !== "UNCONFIRMED") {
      throw new IdentityError(
        "NotAuthorizedException",
        `User cannot be confirmed. Current status is ${account.status}`,
      );
    }
    checkCode(account, "sign-up", ConfirmationCode);
    cloud.accounts.save({ ...account, status: "CONFIRMED", codes: {} });
    // This `account` still has the old status and codes, which does no harm: createUserRecord
    // reads only the e-mail address, `sub` and attributes, and returns early if the record exists.
    createUserRecord(cloud.records, account);
    return {};
  },

  ResendConfirmationCode(cloud, request) {
    const account = requireAccount(cloud, z.object({ Username: username }).parse(request).Username);
    if (account.status !== "UNCONFIRMED") {
      throw new IdentityError("InvalidParameterException", "User is already confirmed.");
    }
    return mailCode(cloud, account, "sign-up");
  },
};
