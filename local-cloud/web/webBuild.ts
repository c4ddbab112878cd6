import { readFile } from "node:fs/promises";
import { join } from "node:path";
import { getMimeType } from "hono/utils/mime";
import { climbsOut } from "../../src/lib/safePath";
import { bytesResponse, type CloudContext, decodePath } from "../http";

/** Files under these folders carry a hash of their content in their name. */
const HASHED = /^\/(_expo\/static|assets)\//;

/** A file of the web build, or the app's page for one of its routes. */
export async function serveWebBuild(c: CloudContext, webRoot: string): Promise<Response> {
  const path = decodePath(new URL(c.req.url).pathname);
  const file = climbsOut(path) ? undefined : await readFile(join(webRoot, path)).catch(() => undefined);
  if (file) {
    return bytesResponse(c, file, {
      "Content-Type": getMimeType(path) ?? "application/octet-stream",
      "Cache-Control": HASHED.test(path) ? "public, max-age=31536000, immutable" : "no-cache",
    });
  }
  // A route can end in anything, such as an e-mail address, so a missing file is told by who asks for it.
  const wantsPage = c.req.header("accept")?.includes("text/html") || !getMimeType(path);
  if (!wantsPage || HASHED.test(path)) return c.notFound();
  return c.html(await readFile(join(webRoot, "index.html"), "utf8"), 200, { "Cache-Control": "no-cache" });
}
