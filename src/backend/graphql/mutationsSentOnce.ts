import { parseJson } from "@/lib/json";
import { recordOf, textOf } from "@/lib/looseValues";

const isMutation = (body: unknown) => /^mutation\b/m.test(textOf(recordOf(parseJson(body)).query) ?? "");

/**
 * The GraphQL client repeats any request that fails with a `TypeError`, and has no setting against it. That suits a
 * query, but a mutation may have been stored with only its answer lost. Whether to send it again is for its caller.
 */
export function withMutationsSentOnce(send: typeof fetch): typeof fetch {
  return (input, init) =>
    send(input, init).catch((error) => {
      throw error instanceof TypeError && isMutation(init?.body) ? new Error(error.message) : error;
    });
}
