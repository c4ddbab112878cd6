import { type AuthMode, type GraphQLRequest, type GraphQLResponse, getClient } from "./client";
import { failureMentions } from "./failures";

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
      const expected = authMode === modes.at(-1) ? undefined : isAuthFailureError;
      const response = await getClient().graphql({ ...request, authMode, expected });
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
