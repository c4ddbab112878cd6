/*
 * Serves GraphQL operations over HTTP, on the public endpoint for identified callers and below the
 * control path as staff. Both routes go through `withOperation`, which refuses a malformed body
 * before anything runs. Both end in `answer`, which runs the operation and emits a "reply" event
 * for each mutation result that is a record; the real-time channel feeds its subscriptions from
 * these events.
 */
import { isRecord, parseJson } from "../../src/lib/json";
import type { Cloud } from "../cloud";
import { CONTROL_PATH, type Failure } from "../controls/protocol";
import { type CloudContext, type Routes, routesAt } from "../http";
import type { Caller } from "../identity/caller";
import { serveOperation } from "../operation";
import type { Viewer } from "./access";
import { type Operation, prepare, type Reply, requestSchema, run } from "./api";
import { notAuthenticated } from "./errors";

export function graphqlRoutes(cloud: Cloud): Routes {
  const routes = routesAt(cloud.origin);

  routes.post(new URL(cloud.settings.aws.graphqlEndpoint).pathname, (c) =>
    withOperation(c, (operation, body) => {
      // Ordered failures and the request's name go by the first root field, not by the name that
      // the client gave the operation.
      const name = operation.rootFields[0]?.name.value ?? "graphql";
      return serveOperation(cloud, c, { name, body, refuse: orderedFailure(name) }, ({ caller, variant }) =>
        answerCaller(cloud, operation, caller, variant),
      );
    }),
  );
  // The editors' way in, for the records that no user may write.
  routes.post(`${CONTROL_PATH}/graphql`, (c) =>
    withOperation(c, (operation) => Response.json(answer(cloud, operation, { kind: "staff" }))),
  );

  return routes;
}

async function withOperation(
  c: CloudContext,
  serve: (operation: Operation, body: unknown) => Response | Promise<Response>,
): Promise<Response> {
  const request = requestSchema.safeParse(parseJson(await c.req.text()));
  if (!request.success) {
    const error = { errorType: "MalformedHttpRequestException", message: "Invalid JSON payload in POST request." };
    return Response.json({ errors: [error] }, { status: 400 });
  }
  const prepared = prepare(request.data);
  // Errors found while preparing are answered with status 200, unlike the 400 for a malformed
  // body.
  return "document" in prepared ? serve(prepared, request.data) : Response.json(prepared);
}

function answerCaller(cloud: Cloud, operation: Operation, caller: Caller, variant?: string): Response {
  if (caller.kind === "nobody") return Response.json({ errors: [notAuthenticated(caller.reason)] }, { status: 401 });
  const reply = answer(cloud, operation, caller);
  // The replacer visits every depth, so nested pages change too: items [a, b] become [null, a, b].
  // Subscribers have already received the unchanged reply.
  return Response.json(variant === "null-items" ? JSON.parse(JSON.stringify(reply, withNullItem)) : reply);
}

/** A deployed backend leaves null in a page where a record is deleted or may not be read. */
function withNullItem(key: string, value: unknown): unknown {
  return key === "items" && Array.isArray(value) ? [null, ...value] : value;
}

function answer(cloud: Cloud, operation: Operation, viewer: Viewer): Reply {
  const reply = run(operation, { store: cloud.records, viewer });
  if (operation.definition.operation !== "mutation") return reply;
  for (const { name, alias } of operation.rootFields) {
    // Results are keyed by alias but emitted under the real name: `mine: createComment` is read
    // from `data.mine` and emitted as "createComment". A failed field is null and emits nothing.
    const result = reply.data?.[(alias ?? name).value];
    if (isRecord(result)) cloud.mutations.emit("reply", name.value, result);
  }
  return reply;
}

function orderedFailure(field: string) {
  return ({ error = "InternalFailure", status = 200, message }: Failure): Response => {
    const usual = error.startsWith("Unauthorized")
      ? `Not Authorized to access ${field}`
      : "An internal error occurred.";
    const errors = [{ path: [field], errorType: error, message: message ?? usual }];
    return Response.json(status === 200 ? { data: { [field]: null }, errors } : { errors }, { status });
  };
}
