/*
 * Issues and checks the codes that accounts receive by mail. `mailCode` stores a code and its
 * expiry on the account before mailing it, and `checkCode` compares against that entry. A
 * successful check changes nothing, so using up the code is left to its caller.
 */
import { randomInt } from "node:crypto";
import type { Cloud } from "../cloud";
import type { Account } from "./accounts";
import { IdentityError } from "./jsonProtocol";
import type { Mail } from "./mailbox";

const HOUR_MS = 3_600_000;
const CODES_PER_HOUR = 5;
const LIFETIME_MS: Record<Mail["purpose"], number> = { "sign-up": 24 * HOUR_MS, "password-reset": HOUR_MS };

/** Mails a new code, which replaces the last one for that purpose. */
export function mailCode(cloud: Cloud, account: Account, purpose: Mail["purpose"]) {
  const now = Date.now();
  // The limit covers the past 60 minutes and counts both purposes together. A refused attempt
  // saves nothing, so it does not extend the wait.
  const recent = account.mailedAt.filter((time) => time > now - HOUR_MS);
  if (recent.length >= CODES_PER_HOUR) {
    throw new IdentityError("LimitExceededException", "Attempt limit exceeded, please try after some time.");
  }
  // The upper bound is exclusive, so a code has six digits, from 100000 to 999999.
  const code = String(randomInt(100_000, 1_000_000));
  const codes = { ...account.codes, [purpose]: { code, expiresAt: now + LIFETIME_MS[purpose] } };
  cloud.accounts.save({ ...account, codes, mailedAt: [...recent, now] });
  cloud.mailbox.send(account.email, purpose, code);

  const Destination = account.email.replace(/^(.).*@(.).*$/, "$1***@$2***");
  return { CodeDeliveryDetails: { AttributeName: "email", DeliveryMedium: "EMAIL", Destination } };
}

export function checkCode(account: Account, purpose: Mail["purpose"], code: string): void {
  const mailed = account.codes[purpose];
  if (mailed?.code !== code) {
    throw new IdentityError("CodeMismatchException", "Invalid verification code provided, please try again.");
  }
  if (mailed.expiresAt < Date.now()) {
    throw new IdentityError("ExpiredCodeException", "Invalid code provided, please request a code again.");
  }
}
