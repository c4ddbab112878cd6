import { createHash } from "node:crypto";

/** The same UUID for the same text, so that an account keeps its ids across resets. */
function stableUuid(text: string): string {
  return createHash("md5")
    .update(text)
    .digest("hex")
    .replace(/^(.{8})(.{4})(.{4})(.{4})/, "$1-$2-$3-$4-");
}

export const subOf = (email: string) => stableUuid(`sub:${email}`);

/** The identity id that stands in the keys of a user's uploads. */
export const identityIdOf = (email: string) => `us-east-1:${stableUuid(`identity:${email}`)}`;
