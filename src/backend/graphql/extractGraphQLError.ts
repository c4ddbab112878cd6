import { listOf, recordOf, textOf } from "@/lib/looseValues";

/** What the server said about a failed request, a line for each error. Empty when the failure holds no words. */
export function extractGraphQLError(failure: unknown): string {
  const { errors, data, message } = recordOf(failure);
  const messages = listOf(Array.isArray(errors) ? errors : recordOf(data).errors).map((error) =>
    textOf(recordOf(error).message),
  );
  return messages.filter(Boolean).join("\n") || (textOf(message) ?? "");
}
