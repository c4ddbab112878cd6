import { errorMessage } from "@/lib/errors";
import { parseJson } from "@/lib/json";
import { hasCause, setCause, warn } from "@/lib/log";
import { listOf, numberOf, recordOf, textOf } from "@/lib/looseValues";

export interface TracedRequest {
  service: "graphql" | "rest" | "storage" | "identity" | "search" | "ai" | "podcasts";
  operation: string;
  /** What went with the request. None of it is logged: it tells which words of the server's message are an echo. */
  sent?: unknown;
  /** The failures that are an answer like any other, and leave no trace. */
  expected?: (error: unknown) => boolean;
}

const LONGEST_MESSAGE = 300;

function wordsIn(value: unknown): string[] {
  // A word is whatever stands between spaces and ASCII punctuation.
  if (typeof value === "string") return value.toLowerCase().match(/[^\s!-/:-@[-`{-~]+/g) ?? [];
  return typeof value === "object" && value !== null ? Object.values(value).flatMap(wordsIn) : [];
}

/** It goes word by word, since a server may quote only a part of a value, or escape it. */
function withoutEchoes(message: string, sent: unknown): string {
  const sentWords = new Set(wordsIn(sent));
  const isEcho = (piece: string) => piece.includes("\\") || wordsIn(piece).some((word) => sentWords.has(word));
  return message.replace(/\S+/g, (piece) => (isEcho(piece) ? "…" : piece)).replace(/…(\s+…)+/g, "…");
}

const firstError = (reply: unknown) => listOf(recordOf(reply).errors)[0];

/** The kind, status and message of a failure, wherever its client keeps them. */
function causeOf(error: unknown, sent: unknown): string {
  const listed = firstError(error) ?? error;
  const { name, status, response, $metadata } = recordOf(recordOf(listed).originalError ?? listed);
  const { statusCode, body } = recordOf(response);
  // Of a GraphQL reply with an error status the client says only "Unknown error", and leaves the body unread.
  const reason = firstError(parseJson(body)) ?? listed;
  const { errorType, serverMessage } = recordOf(reason);

  const kind = textOf(errorType ?? name) ?? "Error";
  const code = numberOf(status ?? statusCode ?? recordOf($metadata).httpStatusCode);
  const message = withoutEchoes(textOf(serverMessage) || errorMessage(reason), sent).slice(0, LONGEST_MESSAGE);
  return `${kind}${code ? ` ${code}` : ""}: ${message}`;
}

/** Logs a failure once, however many requests it takes down. */
export function traceFailure({ service, operation, sent, expected }: TracedRequest, error: unknown): void {
  if (hasCause(error)) return;
  setCause(error, causeOf(error, sent));
  if (!expected?.(error)) warn(`[${service}] a request failed`, { operation, error });
}

/** Every request passes through here, so that its callers are free to swallow the failure. */
export function traced<Result>(request: TracedRequest, answer: Promise<Result>): Promise<Result> {
  return answer.catch((error: unknown) => {
    traceFailure(request, error);
    throw error;
  });
}

export function statusError({ status }: Response): Error {
  return Object.assign(new Error("The server refused"), { status });
}

/** For a plain `fetch`, which does not reject on an error status. */
export function requireOk(response: Response): Response {
  if (!response.ok) throw statusError(response);
  return response;
}
