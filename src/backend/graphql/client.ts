import { generateClient } from "aws-amplify/api";
import { recordOf, textOf } from "@/lib/looseValues";
import { checkUser } from "../identity/currentUser";
import { tokenContext } from "../identity/tokenContext";
import { type TracedRequest, traced } from "../trace";
import { checkReply } from "./checkReply";
import { isConditionFailure } from "./failures";
import type { TypedDocument, TypedSubscription } from "./typedDocument";

/** "userPool" sends the signed-in user's token; "iam" signs with identity-pool credentials, which guests have too. */
export type AuthMode = "userPool" | "iam";

export interface GraphQLRequest<Result, Variables> {
  query: TypedDocument<Result, Variables>;
  variables: NoInfer<Variables>;
  /** The user pool when left out. */
  authMode?: AuthMode;
  /** The failures that the caller counts on. They still reject, but leave no trace. */
  expected?: TracedRequest["expected"];
}

interface SubscriptionRequest<Result, Variables> {
  query: TypedSubscription<Result, Variables>;
  variables: NoInfer<Variables>;
}

export interface GraphQLResponse<Result> {
  data: Result;
  errors?: readonly { message?: string; errorType?: string }[];
}

interface LiveSource<Result> {
  subscribe(observer: { next: (event: { data: Result }) => void; error?: (error: unknown) => void }): {
    unsubscribe(): void;
  };
}

type AnyRequest = Omit<GraphQLRequest<unknown, unknown>, "query"> & { query: string };

function traceOf({ query, variables, authMode = "userPool", expected }: AnyRequest): TracedRequest {
  const rootField = /\{\s*(\w+)/.exec(query)?.[1] ?? "";
  const isAlreadyThere = (error: unknown) => rootField.startsWith("create") && isConditionFailure(error);
  return {
    service: "graphql",
    operation: `${rootField} (${authMode})`,
    sent: variables,
    expected: (error) => isAlreadyThere(error) || Boolean(expected?.(error)),
  };
}

/** How the inputs of writes name the record's user. */
const USER_FIELDS = ["mail", "userId", "userID", "userCourseUserId"];

function userOf({ variables }: AnyRequest) {
  const input = recordOf(recordOf(variables).input);
  return USER_FIELDS.map((field) => textOf(input[field])).find(Boolean);
}

function createClient() {
  const clients = { userPool: generateClient(tokenContext()), iam: generateClient() };

  function graphql<Result, Variables>(request: SubscriptionRequest<Result, Variables>): LiveSource<Result>;
  /**
   * Rejects with the response, `{ data, errors }`, when the server sends no data, cannot be reached or reports errors,
   * other than that an item of a page is deleted or may not be read. A write that names a user is sent only while that
   * user is signed in.
   */
  function graphql<Result, Variables>(request: GraphQLRequest<Result, Variables>): Promise<GraphQLResponse<Result>>;
  function graphql(request: AnyRequest): unknown {
    const { expected, ...options } = request;
    const send = (): object => clients[request.authMode ?? "userPool"].graphql(options);
    // An upload or other requests may have come first, and another user may have signed in meanwhile.
    const user = userOf(request);
    const result = user ? checkUser(user).then(send) : send();
    return "subscribe" in result ? result : traced(traceOf(request), checkReply(result));
  }

  return { graphql };
}

let client: ReturnType<typeof createClient> | undefined;

/** The one GraphQL client. It holds nothing of a user: each request's mode decides which credentials go with it. */
export function getClient() {
  client ??= createClient();
  return client;
}
