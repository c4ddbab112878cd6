/*
 * Holds the checks that the user pool's actions share: schemas for request fields, the password
 * rule, and lookups that throw instead of returning nothing. Failures carry the error names that
 * clients tell apart, so an action can use the result without testing it again.
 */
import { z } from "zod";
import type { Cloud } from "../cloud";
import type { Account } from "./accounts";
import { IdentityError } from "./jsonProtocol";
import type { TokenProblem } from "./tokens";

const MIN_PASSWORD_LENGTH = 8;

export const username = z.string().regex(/^\S+$/u, "must not hold white space");

/**
 * Turns the list of pairs into an object. A missing list gives {}, a missing Value an empty
 * string, and the last of two equal names wins. A birthdate of "1990-1-1" fails with 8 characters,
 * while an empty one passes.
 */
export const attributeList = z
  .array(z.object({ Name: z.string(), Value: z.string().default("") }))
  .default([])
  .transform((list) => Object.fromEntries(list.map(({ Name, Value }) => [Name, Value])))
  .refine(({ birthdate }) => !birthdate || birthdate.length === 10, "birthdate must be 10 characters long");

export function checkPasswordPolicy(password: string): void {
  if (password.length >= MIN_PASSWORD_LENGTH) return;
  throw new IdentityError("InvalidPasswordException", "Password did not conform with policy: Password not long enough");
}

/**
 * `name` may be an e-mail address or a `sub`; answering a sign-in challenge looks the account up
 * by `sub`.
 */
export function requireAccount(cloud: Cloud, name: string): Account {
  const account = cloud.accounts.find(name);
  if (!account) throw new IdentityError("UserNotFoundException", "User does not exist.");
  return account;
}

export const wrongPassword = () => new IdentityError("NotAuthorizedException", "Incorrect username or password.");

/** The account and the sign-in that a token stands for. */
export async function requireSession(cloud: Cloud, token: string, use: "Access" | "Refresh") {
  const session = await cloud.tokens.verify(token, use === "Access" ? "access" : "refresh");
  // A string from `verify` names a problem; anything else is the token's claims.
  if (typeof session !== "string") return { session, account: requireAccount(cloud, session.email ?? "") };
  const messages: Record<TokenProblem, string> = {
    expired: `${use} Token has expired`,
    revoked: `${use} Token has been revoked`,
    invalid: `Invalid ${use} Token`,
  };
  throw new IdentityError("NotAuthorizedException", messages[session]);
}
