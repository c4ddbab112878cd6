import type { HttpBindings } from "@hono/node-server";
import { type Context, Hono } from "hono";

type CloudEnv = { Bindings: HttpBindings };
export type CloudContext = Context<CloudEnv>;
export type Routes = Hono<CloudEnv>;

/** The routes of one service, below the path of its address in the settings. */
export function routesAt(address: string): Routes {
  return new Hono<CloudEnv>().basePath(new URL(address).pathname);
}

/** What follows a service's address and "/" in the request's path, still percent-encoded. */
export function pathBelow(c: CloudContext, address: string): string {
  // Read from the request line: a parsed URL has already folded "." and ".." segments.
  const [path = ""] = (c.env.incoming.url ?? "").split("?");
  return path.slice(new URL(address).pathname.length + 1);
}

export function decodePath(path: string): string {
  try {
    return decodeURIComponent(path);
  } catch {
    return path;
  }
}

/** A file's bytes, or the range of them that was asked for. */
export function bytesResponse(c: CloudContext, bytes: Uint8Array, headers: Record<string, string>): Response {
  const send = (status: number, part: Uint8Array, more?: Record<string, string>) =>
    new Response(new Uint8Array(part), {
      status,
      headers: { ...headers, "Accept-Ranges": "bytes", "Content-Length": String(part.length), ...more },
    });
  const [, from, to] = /^bytes=(\d*)-(\d*)$/.exec(c.req.header("range") ?? "") ?? [];
  if (!from && !to) return send(200, bytes);
  const start = from ? Number(from) : Math.max(0, bytes.length - Number(to));
  const end = from && to ? Math.min(Number(to), bytes.length - 1) : bytes.length - 1;
  if (start > end) return send(416, new Uint8Array(), { "Content-Range": `bytes */${bytes.length}` });
  return send(206, bytes.subarray(start, end + 1), { "Content-Range": `bytes ${start}-${end}/${bytes.length}` });
}

/** A body that leaves piece by piece, without a Content-Length. */
export function streamOf(pieces: AsyncIterable<Uint8Array | string>): ReadableStream<Uint8Array> {
  const iterator = pieces[Symbol.asyncIterator]();
  return new ReadableStream({
    async pull(controller) {
      const { done, value } = await iterator.next();
      if (done) controller.close();
      else controller.enqueue(typeof value === "string" ? Buffer.from(value) : value);
    },
    async cancel() {
      await iterator.return?.();
    },
  });
}
