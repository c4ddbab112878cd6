import { isRecord } from "@/lib/json";
import { present } from "@/lib/lists";
import { listOf, recordOf } from "@/lib/looseValues";
import { checkSignIn } from "../identity/currentUser";

/** A backend leaves null in a page, at any depth, where a record is deleted or may not be read. */
function dropNullItems(value: unknown): void {
  if (isRecord(value) && Array.isArray(value.items)) value.items = present(value.items);
  if (typeof value === "object" && value !== null) Object.values(value).forEach(dropNullItems);
}

/** The request never reached a field, because its token was not taken. */
function refusesToken(failure: unknown): boolean {
  const causes = listOf(recordOf(failure).errors).map((error) => recordOf(recordOf(error).originalError));
  return causes.some(({ response }) => recordOf(response).statusCode === 401);
}

/** Makes a reply true to its generated type: it has `data`, and no page holds a null. */
export async function checkReply(request: unknown): Promise<unknown> {
  try {
    const reply = recordOf(await request);
    if (!isRecord(reply.data)) throw { data: null, errors: [{ message: "The reply holds no data" }] };
    dropNullItems(reply.data);
    return reply;
  } catch (failure) {
    if (refusesToken(failure)) void checkSignIn();
    // Some callers make do with the part that did arrive.
    dropNullItems(recordOf(failure).data);
    throw failure;
  }
}
