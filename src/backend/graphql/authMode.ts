import { isSignedIn } from "../identity/currentUser";
import { type AuthMode, type GraphQLResponse, getClient } from "./client";
import type { TypedDocument } from "./typedDocument";

/** The mode of a read that guests may make too. Screens pass the session's `userIsLogged`. */
export function authModeFor(signedIn: boolean): AuthMode {
  return signedIn ? "userPool" : "iam";
}

/** Sends a read as the signed-in user, or as a guest when there is none. A failure is final. */
export async function queryGraphQLData<Result, Variables>(
  query: TypedDocument<Result, Variables>,
  variables: NoInfer<Variables>,
): Promise<GraphQLResponse<Result>> {
  return getClient().graphql({ query, variables, authMode: authModeFor(await isSignedIn()) });
}
