import { randomUUID } from "expo-crypto";
import { type GraphQLRequest, getClient } from "./client";
import { isConditionFailure } from "./failures";
import type { TypedDocument } from "./typedDocument";

// A write can be stored and its answer lost. Sending it again must then neither double it nor fail for ever.

/** The ids of the creations that were sent and never confirmed, by their document and fields. */
const unconfirmed = new Map<string, string>();

/**
 * Creates a record. Asked again for the same one after a failure, it sends the same id, so that the backend keeps only
 * one. `data` is null when an earlier request turns out to have been stored. A failure rejects.
 */
export async function createOnce<Result, Variables extends { input: { id?: string | null } }>(
  query: TypedDocument<Result, Variables>,
  variables: NoInfer<Variables>,
  send = (request: GraphQLRequest<Result, Variables>) => getClient().graphql(request),
): Promise<{ id: string; data: Result | null }> {
  const key = JSON.stringify([query, variables]);
  const id = unconfirmed.get(key) ?? randomUUID();
  unconfirmed.set(key, id);

  const data = await send({ query, variables: { ...variables, input: { ...variables.input, id } } }).then(
    (response) => response.data,
    (error) => (isConditionFailure(error) ? null : Promise.reject(error)),
  );
  unconfirmed.delete(key);
  return { id, data };
}

/**
 * Changes a record. That it is gone already is no failure; any other one rejects. A deletion needs no such care: the
 * backend takes that of a missing record for done, and when it refuses one, the record is still there.
 */
export async function updateUnlessGone<Result, Variables>(
  query: TypedDocument<Result, Variables>,
  variables: NoInfer<Variables>,
): Promise<void> {
  try {
    await getClient().graphql({ query, variables, expected: isConditionFailure });
  } catch (error) {
    if (!isConditionFailure(error)) throw error;
  }
}
