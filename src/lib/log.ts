import { errorMessage } from "./errors";

type Detail = { error?: unknown } & Record<string, unknown>;

/** A client's error object can hold the whole request, so only its name and message are kept. */
function causeOf(error: unknown): string {
  return error instanceof Error && error.name !== "Error" ? `${error.name}: ${error.message}` : errorMessage(error);
}

/**
 * Leaves the trace of a failure: `warn("[sources] could not be shared", { error })`.
 * The detail never holds a token, a password or what the user wrote.
 */
export function warn(sentence: string, detail: Detail = {}): void {
  console.warn(sentence, "error" in detail ? { ...detail, error: causeOf(detail.error) } : detail);
}
