import { randomBytes } from "node:crypto";
import type { DatabaseSync } from "node:sqlite";
import { z } from "zod";
import { identityIdOf, subOf } from "./ids";
import type { Mail } from "./mailbox";
import { passwordSecret } from "./srp";

export const newAccountSchema = z.strictObject({
  email: z.string().min(1),
  /** null for someone who signed up through a social provider. */
  password: z.string().nullable(),
  status: z.enum(["CONFIRMED", "UNCONFIRMED", "RESET_REQUIRED"]).optional(),
  /** `name`, `family_name`, `birthdate`. */
  attributes: z.record(z.string(), z.string()).optional(),
});
export type NewAccount = z.infer<typeof newAccountSchema>;

export interface Account {
  email: string;
  sub: string;
  status: NonNullable<NewAccount["status"]>;
  attributes: Record<string, string>;
  /** The password itself is never kept. null for an account without one. */
  password: { salt: string; secret: string } | null;
  codes: Partial<Record<Mail["purpose"], { code: string; expiresAt: number }>>;
  /** When codes were last mailed, for the hourly limit. */
  mailedAt: number[];
}

export function hashPassword(sub: string, password: string): NonNullable<Account["password"]> {
  const salt = randomBytes(16).toString("hex");
  return { salt, secret: passwordSecret(sub, password, salt) };
}

/** The user pool's accounts. An account is found by its e-mail address or by its `sub`. */
export class Accounts {
  constructor(private readonly db: DatabaseSync) {
    db.exec("CREATE TABLE IF NOT EXISTS accounts (email TEXT PRIMARY KEY, sub TEXT, account TEXT)");
  }

  /** Only the sign-in account: the `User` record is made when a sign-up is confirmed, or by the samples. */
  add({ email, password, status = "CONFIRMED", attributes = {} }: NewAccount): Account {
    const sub = subOf(email);
    const hashed = password === null ? null : hashPassword(sub, password);
    return this.save({ email, sub, status, attributes, password: hashed, codes: {}, mailedAt: [] });
  }

  save(account: Account): Account {
    this.db
      .prepare("INSERT OR REPLACE INTO accounts VALUES (?, ?, ?)")
      .run(account.email, account.sub, JSON.stringify(account));
    return account;
  }

  find(username: string): Account | undefined {
    const row = this.db.prepare("SELECT account FROM accounts WHERE ? IN (email, sub)").get(username);
    return row && JSON.parse(String(row.account));
  }

  /** The address of the account that an identity of the identity pool belongs to; undefined for a guest's. */
  ownerOf(identityId: string): string | undefined {
    const rows = this.db.prepare("SELECT email FROM accounts").all();
    return rows.map(({ email }) => String(email)).find((email) => identityIdOf(email) === identityId);
  }

  expireCodes(email: string): void {
    const account = this.find(email);
    if (!account) throw new Error(`There is no account for ${email}`);
    for (const code of Object.values(account.codes)) code.expiresAt = 0;
    this.save(account);
  }

  clear(): void {
    this.db.exec("DELETE FROM accounts");
  }
}
