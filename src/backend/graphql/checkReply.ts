import { isRecord, type UnknownRecord } from "@/lib/json";
import { present } from "@/lib/lists";
import { listOf, recordOf } from "@/lib/looseValues";
import { checkSignIn } from "../identity/currentUser";

/** A backend leaves null in a page, at any depth, where a record is deleted or may not be read. */
function dropNullItems(value: unknown): void {
  if (isRecord(value) && Array.isArray(value.items)) value.items = present(value.items);
  if (typeof value === "object" && value !== null) Object.values(value).forEach(dropNullItems);
}

/** Whether an error's path leads into a null item of a page. */
function leadsToNullItem(value: unknown, [step, ...rest]: unknown[]): boolean {
  if (typeof step === "string") return leadsToNullItem(recordOf(value)[step], rest);
  if (typeof step !== "number") return false;
  const item = listOf(value)[step];
  return item === null || leadsToNullItem(item, rest);
}

/** Whether an error only tells why an item is null: it may not be read, or a record that it needs is deleted. */
function explainsNullItem({ errorType, message, path }: UnknownRecord, data: UnknownRecord): boolean {
  const { items } = recordOf(data[String(listOf(path)[0])]);
  // A list that is refused whole must not pass for "nothing stored".
  if (Array.isArray(items) && present(items).length === 0) return false;
  const isLasting = errorType === "Unauthorized" || String(message).startsWith("Cannot return null for non-nullable");
  return isLasting && leadsToNullItem(data, listOf(path));
}

/** One such item would otherwise fail its whole page, at every try. */
function acceptNullItems(failure: unknown): UnknownRecord {
  const { data, errors } = recordOf(failure);
  if (!isRecord(data) || !listOf(errors).every((error) => explainsNullItem(recordOf(error), data))) throw failure;
  return { data };
}

/** The request never reached a field, because its token was not taken. */
function refusesToken(failure: unknown): boolean {
  const causes = listOf(recordOf(failure).errors).map((error) => recordOf(recordOf(error).originalError));
  return causes.some(({ response }) => recordOf(response).statusCode === 401);
}

/** Makes a reply true to its generated type: it has `data`, and no page holds a null. */
export async function checkReply(request: unknown): Promise<unknown> {
  try {
    const reply = recordOf(await Promise.resolve(request).catch(acceptNullItems));
    if (!isRecord(reply.data)) throw { data: null, errors: [{ message: "The reply holds no data" }] };
    dropNullItems(reply.data);
    return reply;
  } catch (failure) {
    if (refusesToken(failure)) void checkSignIn();
    throw failure;
  }
}
