import { isRecord } from "@/lib/json";
import { graphqlWithAuthFallback } from "../graphql/authFallback";
import type { GraphQLRequest } from "../graphql/client";
import { inSpanish } from "../graphql/extractGraphQLError";

/** One line for whatever was thrown, or for a response that carries `errors`. */
export function getMiniGameErrorMessage(error: unknown, fallback = "No se pudo cargar el juego."): string {
  if (!isRecord(error)) return fallback;
  const entries = error.errors ?? (isRecord(error.data) ? error.data.errors : null);
  const messages = Array.isArray(entries) ? entries.filter(isRecord).map((entry) => entry.message) : [];
  const reason = messages.filter(Boolean).join(" | ") || (typeof error.message === "string" && error.message);
  return reason ? inSpanish(reason) : fallback;
}

/** The data of a read. An answer with errors rejects, so that it is never mistaken for "nothing stored". */
export async function readGameData<Result, Variables>(
  request: GraphQLRequest<Result, Variables>,
  failureText?: string,
): Promise<Result> {
  const response = await graphqlWithAuthFallback(request);
  if (response.errors?.length) throw new Error(getMiniGameErrorMessage(response, failureText));
  return response.data;
}
