import { isRecord } from "@/lib/json";

/** Whether a failure's name, its message or one of its GraphQL errors holds one of the phrases, in any case. */
export function failureMentions(error: unknown, phrases: readonly string[]): boolean {
  if (!isRecord(error)) return false;
  const entries = Array.isArray(error.errors) ? error.errors.filter(isRecord) : [];
  return [error.name, error.message, ...entries.flatMap((entry) => [entry.message, entry.errorType])]
    .map((text) => String(text ?? "").toLowerCase())
    .some((text) => phrases.some((phrase) => text.includes(phrase)));
}

/** How the backend refuses to create a record that exists, or to change or delete one that does not. */
export function isConditionFailure(error: unknown): boolean {
  return failureMentions(error, ["conditionalcheckfailed"]);
}
