import { createHash, createHmac, getDiffieHellman, hkdfSync, randomBytes } from "node:crypto";
import { POOL_NAME } from "./pool";

// The server's half of SRP-6a as Cognito runs it, in the 3072-bit group of RFC 3526.
const toNumber = (hex: string) => BigInt(`0x${hex}`);
const N = toNumber(getDiffieHellman("modp15").getPrime("hex"));
const G = 2n;

/** Big-endian, with a leading zero byte where the first bit would read as a sign. */
function toBytes(value: bigint): Buffer {
  const digits = value.toString(16);
  const hex = digits.length % 2 ? `0${digits}` : digits;
  return Buffer.from(/^[89a-f]/.test(hex) ? `00${hex}` : hex, "hex");
}

const sha256 = (...parts: Buffer[]) => createHash("sha256").update(Buffer.concat(parts)).digest();
const hashNumbers = (...values: bigint[]) => toNumber(sha256(...values.map(toBytes)).toString("hex"));

function power(base: bigint, exponent: bigint): bigint {
  let result = 1n;
  for (const bit of exponent.toString(2)) result = (result * result * (bit === "1" ? base : 1n)) % N;
  return result;
}

/** SRP's x. Raising it to the verifier is the costly step, and is left until someone signs in. */
export function passwordSecret(userId: string, password: string, salt: string): string {
  return sha256(toBytes(toNumber(salt)), sha256(Buffer.from(`${POOL_NAME}${userId}:${password}`))).toString("hex");
}

export interface SrpChallenge {
  serverValue: string;
  /** The signature that only a client that knows the password can make. */
  expectedClaim(secretBlock: string, timestamp: string): string;
}

/** undefined for a client value that would let anyone in. */
export function startChallenge(userId: string, secret: string, clientValue: string): SrpChallenge | undefined {
  const A = toNumber(clientValue);
  if (A % N === 0n) return undefined;
  const verifier = power(G, toNumber(secret));
  const b = toNumber(randomBytes(32).toString("hex"));
  const B = (hashNumbers(N, G) * verifier + power(G, b)) % N;
  return {
    serverValue: B.toString(16),
    expectedClaim(secretBlock, timestamp) {
      const u = hashNumbers(A, B);
      const shared = power((A * power(verifier, u)) % N, b);
      const key = hkdfSync("sha256", toBytes(shared), toBytes(u), "Caldera Derived Key", 16);
      return createHmac("sha256", Buffer.from(key))
        .update(POOL_NAME + userId)
        .update(Buffer.from(secretBlock, "base64"))
        .update(timestamp)
        .digest("base64");
    },
  };
}
