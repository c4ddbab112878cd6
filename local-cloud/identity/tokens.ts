import { createPrivateKey, createPublicKey, generateKeyPairSync, type KeyObject, randomUUID } from "node:crypto";
import type { DatabaseSync } from "node:sqlite";
import { errors, type JWTPayload, jwtVerify, SignJWT } from "jose";
import type { Account } from "./accounts";
import { CLIENT_ID, ISSUER } from "./pool";

export const TOKEN_LIFETIME_SECONDS = 3600;
const REFRESH_LIFETIME_SECONDS = 30 * 24 * 3600;

type TokenUse = "id" | "access" | "refresh" | "credentials";

interface Claims extends JWTPayload {
  token_use: TokenUse;
  /** Absent only from a guest's credentials. */
  email?: string;
  /** The sign-in that the token descends from. */
  origin_jti?: string;
  /** When that sign-in took place, in milliseconds. */
  signed_in_at?: number;
  identity_id?: string;
}

export interface SessionTokens {
  /** The user pool's own name for the account, which is its `sub`. */
  username: string;
  idToken: string;
  accessToken: string;
  refreshToken: string;
}

export type TokenProblem = "expired" | "revoked" | "invalid";

/** The key lives in the database, so that a restart does not sign the app out. */
function loadKey(db: DatabaseSync): KeyObject {
  db.exec("CREATE TABLE IF NOT EXISTS signingKey (pem TEXT)");
  const stored = db.prepare("SELECT pem FROM signingKey").get();
  if (stored) return createPrivateKey(String(stored.pem));
  // An elliptic-curve key takes no time to make, unlike an RSA one, and no client checks the algorithm.
  const { privateKey } = generateKeyPairSync("ec", { namedCurve: "P-256" });
  db.prepare("INSERT INTO signingKey VALUES (?)").run(privateKey.export({ type: "pkcs8", format: "pem" }));
  return privateKey;
}

export class Tokens {
  private readonly privateKey: KeyObject;
  private readonly publicKey: KeyObject;

  constructor(private readonly db: DatabaseSync) {
    this.privateKey = loadKey(db);
    this.publicKey = createPublicKey(this.privateKey);
    db.exec("CREATE TABLE IF NOT EXISTS revocations (sessionOrEmail TEXT PRIMARY KEY, revokedAt INTEGER)");
  }

  sign(claims: Claims, lifetimeSeconds = TOKEN_LIFETIME_SECONDS): Promise<string> {
    return new SignJWT(claims)
      .setProtectedHeader({ alg: "ES256" })
      .setIssuer(ISSUER)
      .setJti(randomUUID())
      .setIssuedAt()
      .setExpirationTime(Math.floor(Date.now() / 1000) + lifetimeSeconds)
      .sign(this.privateKey);
  }

  async verify(token: string, ...uses: TokenUse[]): Promise<Claims | TokenProblem> {
    try {
      const { payload } = await jwtVerify<Claims>(token, this.publicKey, { algorithms: ["ES256"] });
      if (!uses.includes(payload.token_use)) return "invalid";
      return this.isRevoked(payload) ? "revoked" : payload;
    } catch (error) {
      return error instanceof errors.JWTExpired ? "expired" : "invalid";
    }
  }

  async openSession(account: Account, lifetimeSeconds?: number): Promise<SessionTokens> {
    const session = { email: account.email, origin_jti: randomUUID(), signed_in_at: Date.now() };
    return {
      username: account.sub,
      ...(await this.renew(account, session, lifetimeSeconds)),
      refreshToken: await this.sign({ ...session, token_use: "refresh" }, REFRESH_LIFETIME_SECONDS),
    };
  }

  async renew(account: Account, session: Pick<Claims, "origin_jti" | "signed_in_at">, lifetimeSeconds?: number) {
    const { sub, email, attributes } = account;
    const common = { sub, email, origin_jti: session.origin_jti, signed_in_at: session.signed_in_at };
    const identity = { ...attributes, ...common, aud: CLIENT_ID, email_verified: true, "cognito:username": sub };
    const access = { ...common, client_id: CLIENT_ID, username: sub, scope: "aws.cognito.signin.user.admin" };
    return {
      idToken: await this.sign({ ...identity, token_use: "id" }, lifetimeSeconds),
      accessToken: await this.sign({ ...access, token_use: "access" }, lifetimeSeconds),
    };
  }

  /** Ends one sign-in, named by its `origin_jti`, or all that an e-mail address has made so far. */
  revoke(sessionOrEmail: string): void {
    this.db.prepare("INSERT OR REPLACE INTO revocations VALUES (?, ?)").run(sessionOrEmail, Date.now());
  }

  clear(): void {
    this.db.exec("DELETE FROM revocations");
  }

  private isRevoked({ origin_jti, email, signed_in_at }: Claims): boolean {
    if (!origin_jti || !email || !signed_in_at) return false;
    const revocations = this.db.prepare("SELECT 1 FROM revocations WHERE sessionOrEmail IN (?, ?) AND revokedAt >= ?");
    return revocations.get(origin_jti, email, signed_in_at) !== undefined;
  }
}
