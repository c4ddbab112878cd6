import { settings } from "../settings/settings";

/** The backend's gateways give up on a request after this long, so no later answer is worth waiting for. */
const ANSWER_LIMIT_MS = 30_000;

/** Each job of the AI service has a limit of its own, and a browser has the app's own files by a path without a host. */
const mayTakeLonger = (address: string) => address.startsWith(`${settings.hosts.ai}/`) || address.startsWith("/");

/**
 * Gives up on a request whose answer has not begun in time, so that no spinner or queue waits for ever. It is cut off
 * too: Android keeps only five requests open to a host.
 */
export function withAnswerLimit(send: typeof fetch): typeof fetch {
  return async (input, init) => {
    if (mayTakeLonger(String(input))) return send(input, init);

    const limit = new AbortController();
    const timer = setTimeout(() => limit.abort(), ANSWER_LIMIT_MS);
    const signal = init?.signal ? AbortSignal.any([init.signal, limit.signal]) : limit.signal;
    try {
      return await send(input, { ...init, signal });
    } catch (error) {
      if (!limit.signal.aborted) throw error;
      // The clients would repeat a "TimeoutError" or a `TypeError`, which triples the wait and can double a write.
      throw Object.assign(new Error("El servidor no respondió a tiempo."), { name: "NoAnswerError" });
    } finally {
      clearTimeout(timer);
    }
  };
}
