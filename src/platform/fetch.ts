import { errorMessage, ignore } from "@/lib/errors";
import { withTimeLimit } from "@/lib/time";

/** Neither system has a limit of its own, and a signal that fades away never closes the connection. */
const SILENCE_LIMIT_MS = 60_000;
/** The AI service may send its headers minutes before it has anything to say. This outlasts its longest job. */
const FIRST_BYTE_LIMIT_MS = 360_000;

/** The size that the body must reach, or 0 where the headers do not tell. */
function promisedBytes({ headers, status }: Response, method = "GET"): number {
  if (method.toUpperCase() === "HEAD" || status === 304 || headers.has("content-encoding")) return 0;
  return Number(headers.get("content-length")) || 0;
}

/** Resolves once all of a body has come, and rejects if it breaks off or falls silent. */
async function awaitWholeBody(copy: Response, promised: number): Promise<void> {
  const reader = copy.body?.getReader();
  if (!reader) return;
  let received = 0;
  // Expo hands over a first piece at once, if only an empty one, unless the connection is already lost.
  let piece = await withTimeLimit(reader.read(), SILENCE_LIMIT_MS);
  while (!piece.done) {
    received += piece.value.length;
    const stillWorking = received === 0 && promised === 0;
    piece = await withTimeLimit(reader.read(), stillWorking ? FIRST_BYTE_LIMIT_MS : SILENCE_LIMIT_MS);
  }
  if (received < promised) throw new Error(`Only ${received} of ${promised} bytes came`);
}

/**
 * Makes the phone's `fetch`, which is Expo's, fail as a browser's does: a lost connection is a `TypeError`, which is
 * how the backend's clients know it. Expo reports a body that breaks off only to whoever streams it, while `text()` and
 * `arrayBuffer()` hang on iOS and give the part that came on Android. So a copy of every body is streamed, and those
 * two (which `json()` and the rest call) wait for its end.
 */
export function withNetworkErrors(send: typeof fetch): typeof fetch {
  return async (input, init) => {
    const fail = (error: unknown): never => {
      throw init?.signal?.aborted ? error : new TypeError(`Network request failed (${errorMessage(error)})`);
    };

    const response = await send(input, init).catch(fail);
    if (!/^https?:/.test(response.url)) return response;

    const whole = awaitWholeBody(response.clone(), promisedBytes(response, init?.method)).catch(fail);
    // The body may never be asked for.
    whole.catch(ignore);
    const { text, arrayBuffer } = response;
    return Object.assign(response, {
      text: () => whole.then(() => text.call(response)),
      arrayBuffer: () => whole.then(() => arrayBuffer.call(response)),
    });
  };
}
