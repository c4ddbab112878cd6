import { post } from "aws-amplify/api";
import { parseJson } from "@/lib/json";
import { REST_APIS } from "./clientSetup/createBackendConfig";
import { traced } from "./trace";

type Json = string | number | boolean | null | Json[] | JsonObject;
type JsonObject = { [name: string]: Json };

/**
 * Posts JSON, signed as the user or as a guest, and gives the reply's JSON for the caller to check (undefined when
 * the reply holds none). An error status rejects.
 */
export async function postToApi(api: keyof typeof REST_APIS, path: string, body: JsonObject): Promise<unknown> {
  // The client would repeat a call whose answer was lost, and a like or an event would count twice.
  const options = { body, retryStrategy: { strategy: "no-retry" } as const };
  const text = post({ apiName: REST_APIS[api], path, options }).response.then((reply) => reply.body.text());
  return parseJson(await traced({ service: "rest", operation: path, sent: body }, text));
}
