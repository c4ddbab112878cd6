import { getDiffieHellman } from "node:crypto";

// The arithmetic of the SRP sign-in, which Amplify does natively on a phone. Numbers travel as hexadecimal text.
const number = (hex: string) => BigInt(`0x${hex}`);
const N = number(getDiffieHellman("modp15").getPrime("hex"));

function power(base: bigint, exponent: bigint, divisor: bigint): bigint {
  return [...exponent.toString(2)].reduce((result, bit) => (result * result * (bit === "1" ? base : 1n)) % divisor, 1n);
}

export const AmplifyRTNCore = {
  async computeModPow({ base, exponent, divisor }: Record<"base" | "exponent" | "divisor", string>) {
    return power(number(base), number(exponent), number(divisor)).toString(16);
  },
  async computeS({ a, b, g, k, u, x }: Record<"a" | "b" | "g" | "k" | "u" | "x", string>) {
    const base = (((number(b) - number(k) * power(number(g), number(x), N)) % N) + N) % N;
    return power(base, number(a) + number(u) * number(x), N).toString(16);
  },
};
