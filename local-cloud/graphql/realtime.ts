/*
 * Serves GraphQL subscriptions over WebSocket. The upgrade handler claims requests for the
 * real-time path and hands each opened socket to `serve`, which keeps that connection's
 * subscriptions in a map of its own. Incoming messages pass one by one through `receive`, which
 * accepts "start" and "stop" only after a successful "connection_init". Replies to mutations
 * arrive as "reply" events on `cloud.mutations`, and `deliver` forwards them to the subscriptions
 * whose source mutation and arguments match.
 */
import type { IncomingMessage } from "node:http";
import type { Duplex } from "node:stream";
import { getArgumentValues } from "graphql";
import { type WebSocket, WebSocketServer } from "ws";
import { z } from "zod";
import { errorMessage, ignore } from "../../src/lib/errors";
import { parseJson } from "../../src/lib/json";
import type { Cloud } from "../cloud";
import { type Caller, callerOf } from "../identity/caller";
import { type Operation, prepare, requestSchema, selectFrom, servedSchema } from "./api";
import { type ErrorEntry, notAuthenticated } from "./errors";
import type { Row } from "./store";

const PROTOCOL = "graphql-ws";
const CREDENTIALS_PROTOCOL = "header-";
/**
 * At 30 seconds apart, about ten keep-alives fit into the 300-second timeout that the
 * acknowledgement announces.
 */
const KEEP_ALIVE_MS = 30_000;
const CONNECTION_TIMEOUT_MS = 300_000;

/** The mutation whose replies feed each subscription. */
const SOURCES: Record<string, string> = {
  onCreateCommentByProductId: "createComment",
  onUpdateCommentByProductId: "updateComment",
  onDeleteCommentByProductId: "deleteComment",
};

/**
 * Anything but a record of strings becomes an empty record, so unusable credentials lead to a
 * "nobody" caller instead of an exception.
 */
const headersSchema = z.record(z.string(), z.string()).catch({});
const startSchema = z.object({ data: z.string(), extensions: z.object({ authorization: headersSchema }) });
const messageSchema = z.object({ type: z.string(), id: z.string().default(""), payload: z.unknown().optional() });

/**
 * `wanted` holds the subscription's argument values, which a reply must equal to be delivered.
 */
type Subscription = { operation: Operation; field: string; wanted: Row };

/** The real-time channel: one WebSocket for each client, which carries all of its subscriptions. */
export function realtimeChannel(cloud: Cloud) {
  const path = `${new URL(cloud.settings.aws.graphqlEndpoint).pathname}/realtime`;
  const server = new WebSocketServer({
    noServer: true,
    // Without this choice ws would select the first protocol offered, which may be the one that
    // carries the credentials.
    handleProtocols: (offered) => offered.has(PROTOCOL) && PROTOCOL,
  });

  return (request: IncomingMessage, socket: Duplex, head: Buffer): boolean => {
    // The query string plays no part in the match. False leaves the socket untouched for another
    // handler.
    if (request.url?.split("?")[0] !== path) return false;
    server.handleUpgrade(request, socket, head, (webSocket) => serve(cloud, webSocket, path, credentialsOf(request)));
    return true;
  };
}

/** A browser cannot set headers on a WebSocket, so they come encoded as a second protocol. */
function credentialsOf(request: IncomingMessage): Record<string, string> {
  const offered = request.headers["sec-websocket-protocol"]?.split(/,\s*/) ?? [];
  // For "graphql-ws, header-e30" this gives "e30", which decodes to "{}".
  const encoded = offered.find((name) => name.startsWith(CREDENTIALS_PROTOCOL))?.slice(CREDENTIALS_PROTOCOL.length);
  return headersSchema.parse(parseJson(Buffer.from(encoded ?? "", "base64url").toString()));
}

function serve(cloud: Cloud, socket: WebSocket, path: string, credentials: Record<string, string>): void {
  const subscriptions = new Map<string, Subscription>();
  const send = (message: object) => socket.send(JSON.stringify(message));
  const identify = (headers: Record<string, string>) => callerOf(cloud, { headers: new Headers(headers) });
  let isConnected = false;

  async function connect() {
    const caller = await identify(credentials);
    if (caller.kind === "nobody") {
      send({ type: "connection_error", payload: { errors: [{ ...notAuthenticated(caller.reason), errorCode: 401 }] } });
      return socket.close();
    }
    isConnected = true;
    send({ type: "connection_ack", payload: { connectionTimeoutMs: CONNECTION_TIMEOUT_MS } });
    send({ type: "ka" });
  }

  async function start(id: string, payload: unknown) {
    const { data, extensions } = startSchema.parse(payload);
    const body = requestSchema.parse(parseJson(data));
    // Each subscription is judged by the authorization in its own message, not by the credentials
    // that opened the connection.
    const caller = await identify(extensions.authorization);
    const prepared = prepare(body);
    const result = "document" in prepared ? subscribe(prepared, caller) : (prepared.errors ?? []);
    if (Array.isArray(result)) return send({ type: "error", id, payload: { errors: result } });

    // Recorded before a fault is taken, so a start that is made to fail still shows among the
    // requests.
    cloud.requests.push({ name: result.field, method: "WS", path, body, caller });
    const failure = cloud.faults.take(result.field, () => data)?.fail;
    if (failure) {
      const errors = [{ errorType: failure.error ?? "InternalFailure", message: failure.message }];
      return send({ type: "error", id, payload: { errors } });
    }
    // A start that reuses an id replaces the earlier subscription.
    subscriptions.set(id, result);
    send({ type: "start_ack", id });
  }

  async function receive(text: string) {
    const { type, id, payload } = messageSchema.catch({ type: "", id: "" }).parse(parseJson(text));
    // An error that escaped would leave `turn` rejected, and the messages after it would be
    // skipped.
    try {
      if (type === "connection_init") await connect();
      else if (type === "start" && isConnected) await start(id, payload);
      else if (type === "stop" && isConnected) {
        subscriptions.delete(id);
        send({ type: "complete", id });
      } else throw new Error("The message is not expected here.");
    } catch (error) {
      const errors = [{ errorType: "UnsupportedOperation", message: errorMessage(error) }];
      send({ type: "error", id, payload: { errors } });
    }
  }

  function deliver(mutation: string, reply: Row) {
    for (const [id, { operation, field, wanted }] of subscriptions) {
      // The reply holds just what the mutation selected, so a mutation that leaves out a filtered
      // field reaches no subscriber that asked for a value of it. Without arguments, every reply
      // of the source mutation matches.
      const isWanted = Object.entries(wanted).every(([name, value]) => reply[name] === value);
      if (SOURCES[field] !== mutation || !isWanted) continue;
      send({ type: "data", id, payload: selectFrom(operation, { [field]: reply }) });
    }
  }

  // One at a time: checking a token takes a moment, and a "stop" must not overtake its "start".
  let turn = Promise.resolve();
  const keepAlive = setInterval(() => send({ type: "ka" }), KEEP_ALIVE_MS);
  cloud.mutations.on("reply", deliver);
  socket.on("error", ignore);
  socket.on("message", (data) => {
    turn = turn.then(() => receive(String(data)));
  });
  // The emitter is shared by all connections, so a listener left behind would go on sending to a
  // closed socket.
  socket.on("close", () => {
    clearInterval(keepAlive);
    cloud.mutations.off("reply", deliver);
  });
}

/**
 * Gives the subscription, or the errors that refuse it. Only the first root field is considered.
 */
function subscribe(operation: Operation, caller: Caller): Subscription | ErrorEntry[] {
  if (caller.kind === "nobody") return [notAuthenticated(caller.reason)];
  const [node] = operation.rootFields;
  const field = node && servedSchema().getSubscriptionType()?.getFields()[node.name.value];
  if (!field) return [{ errorType: "UnsupportedOperation", message: "Only subscriptions are served here." }];
  if (caller.kind === "guest") {
    return [{ errorType: "Unauthorized", message: `Not Authorized to access ${field.name} on type Subscription` }];
  }
  // Throws when a required argument is missing, which `receive` turns into an error message.
  return { operation, field: field.name, wanted: getArgumentValues(field, node, operation.variables) };
}
