import { errorMessage } from "./errors";
import { isRecord } from "./json";

type Detail = { error?: unknown } & Record<string, unknown>;

/** The marks of an e-mail address, a token, the query of a signed address, and the address or name of a user's file. */
const PRIVATE = /@|%40|eyJ|\?[\w-]+=|(file|content):\/|“/;

const withoutPrivateWords = (text: string) => text.replace(/“.*?”|\S+/g, (word) => (PRIVATE.test(word) ? "…" : word));

const knownCauses = new WeakMap<object, string>();

/** Settles how every warning words a failure. Only a request's sender can tell which of its words are the user's. */
export function setCause(error: unknown, cause: string): void {
  if (isRecord(error)) knownCauses.set(error, cause);
}

export function hasCause(error: unknown): boolean {
  return isRecord(error) && knownCauses.has(error);
}

/** A client's error object can hold the whole request, so only its name and message are kept. */
function causeOf(error: unknown): string {
  const known = isRecord(error) && knownCauses.get(error);
  if (known) return known;
  return error instanceof Error && error.name !== "Error" ? `${error.name}: ${error.message}` : errorMessage(error);
}

/**
 * Leaves the trace of a failure: `warn("[sources] could not be shared", { error })`. Hand it the error as it was thrown,
 * not its message. The rest of the detail is logged as it is, and never holds a token, a password or what the user wrote.
 */
export function warn(sentence: string, detail: Detail = {}): void {
  const shown = "error" in detail ? { ...detail, error: withoutPrivateWords(causeOf(detail.error)) } : detail;
  // biome-ignore lint/suspicious/noConsole: the app's one way to the console
  console.warn(sentence, shown);
}

/**
 * For work whose failure must not reach the user: `work().catch(warnAs("[feed] the copy could not be stored"))`.
 * It passes over a failed request, which has left its own trace.
 */
export function warnAs(sentence: string): (error: unknown) => undefined {
  return (error) => {
    if (!hasCause(error)) warn(sentence, { error });
  };
}
