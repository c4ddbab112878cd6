/*
 * Turns a text seed into a repeatable stream of numbers from 0 up to, but not including, 1. Every
 * helper takes exactly one number from the shared `state`, so the order and count of calls decide
 * what later calls return.
 */
import { createHash } from "node:crypto";

export type Random = ReturnType<typeof seededRandom>;

/** Chance that repeats: the same seed always gives the same sequence. */
export function seededRandom(seed: string) {
  let state = createHash("md5").update(seed).digest().readUInt32LE();
  const next = () => {
    state = (state + 0x6d2b79f5) | 0;
    let bits = Math.imul(state ^ (state >>> 15), state | 1);
    bits ^= bits + Math.imul(bits ^ (bits >>> 7), bits | 61);
    return ((bits ^ (bits >>> 14)) >>> 0) / 2 ** 32;
  };
  const between = (low: number, high: number) => low + next() * (high - low);
  // Both ends are included: `whole(0, 2)` floors a value below 3 and gives 0, 1 or 2.
  const whole = (low: number, high: number) => Math.floor(between(low, high + 1));
  return {
    between,
    whole,
    chance: (probability: number) => next() < probability,
    pick<T>(choices: readonly T[]): T {
      // An empty list makes `whole(0, -1)` give 0, which finds nothing and leads to the error.
      const choice = choices[whole(0, choices.length - 1)];
      if (choice === undefined) throw new Error("There is nothing to pick from");
      return choice;
    },
  };
}
