import { listOf, recordOf, textOf } from "@/lib/looseValues";

/** Each client and each system words a lost connection in its own English, and a network's login page as bad JSON. */
const LOST_CONNECTION = /network error|network request failed|failed to fetch|load failed|\bjson\b|^unknown error$/i;

/** The reason of a failure, for screens that show it to the user. */
export const inSpanish = (reason: string) =>
  LOST_CONNECTION.test(reason) ? "Revisa tu conexión a internet e inténtalo de nuevo." : reason;

/** What the server said about a failed request, a line for each error. Empty when the failure holds no words. */
export function extractGraphQLError(failure: unknown): string {
  const { errors, data, message } = recordOf(failure);
  const messages = listOf(Array.isArray(errors) ? errors : recordOf(data).errors).map((error) =>
    textOf(recordOf(error).message),
  );
  return inSpanish(messages.filter(Boolean).join("\n") || (textOf(message) ?? ""));
}
