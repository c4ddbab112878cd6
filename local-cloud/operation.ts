import { RESPONSE_ALREADY_SENT } from "@hono/node-server/utils/response";
import { sleep } from "../src/lib/time";
import type { Cloud } from "./cloud";
import type { ArmedFault } from "./controls/faults";
import type { Failure } from "./controls/protocol";
import type { CloudContext } from "./http";
import { type Caller, callerOf } from "./identity/caller";

const REQUESTS_KEPT = 5000;
/** Longer than any body that a journey reads back, and short enough to keep uploads out of the log. */
const LONGEST_LOGGED_TEXT = 100_000;
const SLOW_PIECES = 20;
const SLOW_PAUSE_MS = 200;

interface Operation {
  /** What a journey calls it: a GraphQL root field, an identity action, "s3.put", "/like", "medisearch". */
  name: string;
  /** The object that it is about, for services that have keys. */
  key?: string;
  /** The parsed request. */
  body?: unknown;
  /** This service's own error shape, for a failure that was ordered through the controls. */
  refuse?(failure: Failure): Response;
}

type Answer = (call: { caller: Caller; variant: string | undefined }) => Response | Promise<Response>;

/** Every service answers through this: it logs the request and applies the fault that waits for it, if any. */
export async function serveOperation(
  cloud: Cloud,
  c: CloudContext,
  { name, key, body, refuse = plainRefusal }: Operation,
  answer: Answer,
): Promise<Response> {
  const caller = await callerOf(cloud, c.req.raw);
  cloud.requests.push({ name, method: c.req.method, path: c.req.path, key, body: shortened(body), caller });
  if (cloud.requests.length > REQUESTS_KEPT) cloud.requests.shift();

  const fault = cloud.faults.take(name, () => `${key ?? ""} ${JSON.stringify(body) ?? ""}`);
  if (!fault) return answer({ caller, variant: undefined });

  const early = fault.afterWork ? await answer({ caller, variant: fault.variant }) : undefined;
  if (fault.afterPieces === undefined) {
    await fault.waited();
    if (fault.cut) return cutBeforeAnswer(c);
    if (fault.fail?.body !== undefined) return scriptedAnswer(fault.fail);
    if (fault.fail) return refuse(fault.fail);
  }
  const response = early ?? (await answer({ caller, variant: fault.variant }));
  const isPaced = fault.afterPieces !== undefined || fault.variant === "slow" || fault.variant === "no-length";
  return isPaced ? sendPaced(c, response, fault) : response;
}

function shortened(body: unknown): unknown {
  if (body === undefined) return undefined;
  const clip = (_: string, value: unknown) => (typeof value === "string" ? value.slice(0, LONGEST_LOGGED_TEXT) : value);
  return JSON.parse(JSON.stringify(body, clip));
}

function plainRefusal({ status = 500, message = "Internal server error" }: Failure): Response {
  return Response.json({ message }, { status });
}

function scriptedAnswer({ status = 500, body }: Failure): Response {
  return typeof body === "string" ? new Response(body, { status }) : Response.json(body, { status });
}

function cutBeforeAnswer(c: CloudContext): Response {
  // A browser silently repeats a request whose connection just closes, but gives up on a broken answer.
  c.env.incoming.socket.end("HTTP/1.1 200 OK\r\nContent-Length: 1\r\nContent-Length: 2\r\n\r\n");
  return RESPONSE_ALREADY_SENT;
}

/** A stream's own pieces, or a file in equal parts. */
async function* piecesOf(response: Response): AsyncGenerator<Uint8Array> {
  if (response.headers.has("Content-Length")) {
    const bytes = new Uint8Array(await response.arrayBuffer());
    const size = Math.ceil(bytes.length / SLOW_PIECES);
    for (let start = 0; start < bytes.length; start += size) yield bytes.subarray(start, start + size);
    return;
  }
  const reader = response.body?.getReader();
  for (let piece = await reader?.read(); piece?.value; piece = await reader?.read()) yield piece.value;
}

async function sendPaced(c: CloudContext, response: Response, fault: ArmedFault): Promise<Response> {
  const { outgoing } = c.env;
  const headers = new Headers(response.headers);
  if (fault.variant === "no-length") headers.delete("Content-Length");
  outgoing.writeHead(response.status, Object.fromEntries(headers)).flushHeaders();

  let sent = 0;
  for await (const piece of piecesOf(response)) {
    if (sent++ === fault.afterPieces) {
      await fault.waited();
      if (fault.cut) outgoing.socket?.end();
    }
    if (!outgoing.socket?.writable) return RESPONSE_ALREADY_SENT;
    outgoing.write(piece);
    if (fault.variant === "slow") await sleep(SLOW_PAUSE_MS);
  }
  outgoing.end();
  return RESPONSE_ALREADY_SENT;
}
