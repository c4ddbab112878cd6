import { parseJson, type UnknownRecord } from "@/lib/json";
import { recordOf } from "@/lib/looseValues";
import { sleep } from "@/lib/time";
import { type TracedRequest, traced } from "../trace";
import { appendNdjsonFragment, createNdjsonAccumulator, type StreamEventListener } from "./eventStream";
import { exchange, renewToken, type TalyxPath, type TalyxRequest } from "./exchange";
import { buildTalyxResponseError, createTalyxApiError, sessionExpired, TalyxServiceError } from "./serviceError";
import { readBody } from "./streamLines";
import { type ChunkListener, consumeTalyxStreamResponse, type TalyxStreamResult } from "./textStream";

const DEFAULT_TIMEOUT_MS = 60_000;
export const LONG_TIMEOUT_MS = 180_000;
const EVENT_STREAM_TIMEOUT_MS = 310_000;

const RETRIED_STATUSES = [429, 502, 503, 504];
const MAX_RETRIES = 2;
/** The service may still be working on these when a gateway gives up, and doing them twice is costly. */
const NEVER_RETRIED: TalyxPath[] = ["transcribe", "virtual-patient"];

const INVALID_ANSWER = "Respuesta invalida de OzmiIA.";

const retryDelay = (retries: number) => Math.min(1000 * 2 ** retries, 4000) + Math.random() * 500;

/** The retrying exchange: a successful answer, its body unread. A refresh of the token uses up one retry. */
async function talyxFetch(request: TalyxRequest, retries = 0): Promise<Response> {
  const response = await exchange(request, async (answer) => answer);
  if (response.ok) return response;

  const mayRetry = retries < MAX_RETRIES && !NEVER_RETRIED.includes(request.path);
  if (response.status === 401) {
    if (retries > 0) throw sessionExpired();
    await renewToken();
  } else if (mayRetry && RETRIED_STATUSES.includes(response.status)) {
    await sleep(retryDelay(retries));
  } else {
    throw await buildTalyxResponseError(response);
  }
  return talyxFetch(request, retries + 1);
}

/** The incremental exchange: the time-out covers the whole body, and only a refused token earns a second attempt. */
async function incrementalExchange<Result>(request: TalyxRequest, read: (response: Response) => Promise<Result>) {
  try {
    return await exchange(request, read);
  } catch (error) {
    if (!(error instanceof TalyxServiceError) || error.status !== 401) throw error;
    await renewToken();
    return exchange(request, read);
  }
}

function parseAnswer(body: string, failure: string): UnknownRecord {
  const answer = parseJson(body);
  if (answer === undefined) throw new TalyxServiceError(failure);
  return recordOf(answer);
}

interface JsonOptions {
  timeoutMs?: number;
  /** The failure's message when the answer is not JSON. */
  errorLabel?: string;
  /** Uses the incremental exchange, for long generations that must not start twice. */
  preferBackgroundTransport?: boolean;
}

const traceOf = (path: TalyxPath, body: UnknownRecord): TracedRequest => ({
  service: "ai",
  operation: path,
  sent: body,
});

export function talyxJsonPost(path: TalyxPath, body: UnknownRecord, options: JsonOptions = {}): Promise<UnknownRecord> {
  return traced(traceOf(path, body), postJson(path, body, options));
}

async function postJson(
  path: TalyxPath,
  body: UnknownRecord,
  { timeoutMs = DEFAULT_TIMEOUT_MS, errorLabel = INVALID_ANSWER, preferBackgroundTransport }: JsonOptions,
): Promise<UnknownRecord> {
  const request = { path, body: JSON.stringify(body), timeoutMs };
  if (preferBackgroundTransport) {
    return incrementalExchange(request, async (response) => {
      if (!response.ok) throw await buildTalyxResponseError(response);
      return parseAnswer((await response.text()) || "{}", INVALID_ANSWER);
    });
  }
  const response = await talyxFetch(request);
  return parseAnswer(await response.text().catch(() => ""), errorLabel);
}

/** Each piece of the answer reaches `onChunk` as soon as its line is complete. An error page never does. */
export function talyxStreamingPost(
  path: TalyxPath,
  body: UnknownRecord,
  onChunk?: ChunkListener,
  { timeoutMs = DEFAULT_TIMEOUT_MS } = {},
): Promise<TalyxStreamResult> {
  const request = { path, body: JSON.stringify(body), timeoutMs, streamed: true };
  const answer = incrementalExchange(request, async (response) => {
    if (!response.ok) throw createTalyxApiError(path, response, await response.text());
    return consumeTalyxStreamResponse(response, onChunk);
  });
  return traced(traceOf(path, body), answer);
}

/** Events are delivered whatever the status, before the request's own outcome. */
export function talyxNdjsonPost(path: TalyxPath, body: UnknownRecord, onEvent: StreamEventListener): Promise<void> {
  const request = {
    path,
    body: JSON.stringify(body),
    timeoutMs: EVENT_STREAM_TIMEOUT_MS,
    timeoutMessage: "Tiempo de espera agotado generando el podcast.",
    streamed: true,
  };
  const answer = incrementalExchange(request, async (response) => {
    const stream = createNdjsonAccumulator(onEvent);
    let failedBody = "";
    await readBody(response, (text) => {
      if (!response.ok) failedBody += text;
      appendNdjsonFragment(stream, text);
    });
    appendNdjsonFragment(stream, "", { flush: true });
    if (!response.ok) throw createTalyxApiError(path, response, failedBody);
  });
  return traced(traceOf(path, body), answer);
}
