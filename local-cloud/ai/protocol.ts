import { z } from "zod";
import { sleep } from "../../src/lib/time";
import type { Cloud } from "../cloud";
import { streamOf } from "../http";

const PIECE_PAUSE_MS = 30;

interface AiCall {
  cloud: Cloud;
  body: unknown;
  /** The other answer that was ordered through the controls, if any. */
  variant: string | undefined;
}

export type AiPath = (call: AiCall) => Response | Promise<Response>;

/** A path that answers once its request has the expected shape. */
export function aiPath<Request>(
  schema: z.ZodType<Request>,
  answer: (request: Request, call: AiCall) => Response | Promise<Response>,
): AiPath {
  return (call) => {
    const request = schema.safeParse(call.body);
    if (request.success) return answer(request.data, call);
    return aiError(400, `Solicitud incorrecta: revisa ${request.error.issues[0]?.path.join(".") || "su contenido"}.`);
  };
}

/** A dialogue, reduced to what the user said. */
export const userTurns = z
  .array(z.object({ role: z.string(), content: z.string() }))
  .default([])
  .transform((turns) => turns.filter(({ role }) => role === "user").map(({ content }) => content));

export function aiError(status: number, error: string): Response {
  return Response.json({ error }, { status });
}

export function lineStream(lines: AsyncIterable<string>, type = "text/plain"): Response {
  // A browser that may sniff the type holds back the first kilobyte.
  const headers = { "Content-Type": `${type}; charset=utf-8`, "X-Content-Type-Options": "nosniff" };
  return new Response(streamOf(lines), { headers });
}

/** Text a few words at a time, as JSON strings, which keep their blanks and line breaks; then a record, if any. */
export function textStream(text: string, { thinkingMs = 400, record }: { thinkingMs?: number; record?: object } = {}) {
  async function* lines() {
    await sleep(thinkingMs);
    for (const piece of text.match(/\s*(\S+\s*){1,3}/g) ?? []) {
      yield `0:${JSON.stringify(piece)}\n`;
      await sleep(PIECE_PAUSE_MS);
    }
    if (record) yield `data: ${JSON.stringify(record)}\n`;
    yield "[DONE]\n";
  }
  return lineStream(lines());
}
