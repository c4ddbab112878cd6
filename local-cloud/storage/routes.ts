/*
 * Answers the storage host's requests by turning the path into a bucket and a key and the method
 * into an operation. Each request for the right bucket passes through `serveOperation`, which
 * supplies the caller. Access is then checked before anything is read or changed, and the request
 * goes on to the multipart uploads or to the object store.
 */
import type { Cloud } from "../cloud";
import type { Failure } from "../controls/protocol";
import { bytesResponse, type CloudContext, decodePath, pathBelow, type Routes, routesAt } from "../http";
import { serveOperation } from "../operation";
import { accessRefusal } from "./access";
import { MultipartUploads } from "./multipart";
import { etagOf, storageError } from "./xml";

/**
 * Any other method counts as "s3.put", so the POST requests that start and complete a multipart
 * upload go by that name too.
 */
const OPERATIONS: Record<string, string> = { GET: "s3.get", HEAD: "s3.head", DELETE: "s3.delete" };

// Status 403 by default: the client would try a 500 three times.
const refuse = ({ status = 403, error = "AccessDenied", message = "Access Denied" }: Failure) =>
  storageError(status, error, message);

export function storageRoutes(cloud: Cloud): Routes {
  const { bucket, endpoints } = cloud.settings.aws;
  // One instance serves all requests to these routes, because an upload spans several of them.
  const multipart = new MultipartUploads(cloud.objects);

  async function read(c: CloudContext, key: string): Promise<Response> {
    const object = await cloud.objects.get(key);
    if (!object) return storageError(404, "NoSuchKey", "The specified key does not exist.");
    return bytesResponse(c, object.bytes, {
      "Content-Type": object.contentType,
      // Left out, a browser would guess a lifetime from the date and show a note as it was before its last edit.
      "Cache-Control": object.cacheControl ?? "no-cache",
      "Last-Modified": object.modifiedAt.toUTCString(),
      ETag: etagOf(object.bytes),
    });
  }

  return routesAt(endpoints.storage).all("*", (c) => {
    const [askedBucket, ...segments] = pathBelow(c, endpoints.storage).split("/");
    if (askedBucket !== bucket) return storageError(404, "NoSuchBucket", "The specified bucket does not exist");
    // Joining the segments again keeps the empty ones, so "public/a//b" stays a different key from
    // "public/a/b".
    const key = decodePath(segments.join("/"));
    const { method } = c.req;
    const name = OPERATIONS[method] ?? "s3.put";
    const headers = { contentType: c.req.header("content-type"), cacheControl: c.req.header("cache-control") };

    return serveOperation(
      cloud,
      c,
      { name, key, body: name === "s3.put" ? headers : undefined, refuse },
      async (call) => {
        const refusal = accessRefusal(call.caller, key, c.req.raw);
        if (refusal) return refusal;

        const uploadId = c.req.query("uploadId");
        // This comes before the tests of the method: with an upload id, GET, PUT and DELETE
        // concern the upload's parts, and a DELETE that fell through would remove the stored
        // object.
        if (uploadId) return multipart.continue(uploadId, key, c.req.raw);
        // The parameter counts by its presence, even without a value, hence the comparison with
        // undefined.
        if (method === "POST" && c.req.query("uploads") !== undefined) return multipart.start(key, headers);
        if (method === "GET" || method === "HEAD") return read(c, key);
        if (method === "DELETE") {
          cloud.objects.delete(key);
          return c.body(null, 204);
        }
        if (method !== "PUT") return storageError(405, "MethodNotAllowed", "The specified method is not allowed.");
        const bytes = new Uint8Array(await c.req.arrayBuffer());
        cloud.objects.put(key, bytes, headers);
        return c.body(null, 200, { ETag: etagOf(bytes) });
      },
    );
  });
}
