import { isRecord } from "@/lib/json";
import { type AuthMode, type GraphQLRequest, type GraphQLResponse, getClient } from "./client";

const AUTH_PHRASES = [
  "unauthorized",
  "unauthenticated",
  "not authorized",
  "not authenticated",
  "needs to be authenticated",
  "no current user",
  "no credentials",
  "no valid auth",
  "jwt",
  "federated",
];

/** Whether a failure's name, its message or one of its GraphQL errors holds one of the phrases, in any case. */
export function failureMentions(error: unknown, phrases: readonly string[]): boolean {
  if (!isRecord(error)) return false;
  const entries = Array.isArray(error.errors) ? error.errors.filter(isRecord) : [];
  return [error.name, error.message, ...entries.flatMap((entry) => [entry.message, entry.errorType])]
    .map((text) => String(text ?? "").toLowerCase())
    .some((text) => phrases.some((phrase) => text.includes(phrase)));
}

export function isAuthFailureError(error: unknown): boolean {
  return failureMentions(error, AUTH_PHRASES);
}

export function createGraphQLResponseError<Result>({ data, errors }: GraphQLResponse<Result>) {
  const messages = (errors ?? []).map((error) => error.message).filter(Boolean);
  return Object.assign(new Error(messages.join(" | ") || "GraphQL request failed"), { errors, data });
}

/** Tries the modes in order, and moves on to the next only when a mode was not authorised. */
export async function graphqlWithAuthFallback<Result, Variables>(
  request: GraphQLRequest<Result, Variables>,
  modes: readonly AuthMode[] = ["userPool", "iam"],
): Promise<GraphQLResponse<Result>> {
  let failure: unknown;
  for (const authMode of modes) {
    try {
      const response = await getClient().graphql({ ...request, authMode });
      if (!response.errors?.length) return response;
      failure = createGraphQLResponseError(response);
      if (!isAuthFailureError(failure)) return response;
    } catch (error) {
      if (!isAuthFailureError(error)) throw error;
      failure = error;
    }
  }
  throw failure;
}
