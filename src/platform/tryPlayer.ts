import { ignore } from "@/lib/errors";

/**
 * Makes a call to a video or audio player, and gives undefined when it fails. A player throws once it has been released,
 * which is before the clean-ups of its screen run, and while a phone call holds the sound. The user can do nothing about
 * either.
 */
export function tryPlayer<Result>(call: () => Result): Result | undefined {
  try {
    const result = call();
    if (result instanceof Promise) result.catch(ignore);
    return result;
  } catch {
    return undefined;
  }
}
