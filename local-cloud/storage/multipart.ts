/*
 * Holds multipart uploads in memory from the request that starts one to the request that joins it.
 * `start` hands out a random id, `continue` files each part under that id by its number, and
 * completing joins the parts and puts them in the object store with the headers given at the
 * start. Nothing reaches the store before that.
 */
import { randomUUID } from "node:crypto";
import type { ObjectHeaders, ObjectStore } from "./objectStore";
import { elements, etagOf, storageError, xmlResponse } from "./xml";

interface Upload {
  key: string;
  headers: ObjectHeaders;
  parts: Map<number, Uint8Array>;
}

/** The client sends anything over 5 MB in parts. */
export class MultipartUploads {
  private readonly uploads = new Map<string, Upload>();

  constructor(private readonly objects: ObjectStore) {}

  start(key: string, headers: ObjectHeaders): Response {
    const UploadId = randomUUID();
    this.uploads.set(UploadId, { key, headers, parts: new Map() });
    return xmlResponse("InitiateMultipartUploadResult", elements({ Key: key, UploadId }));
  }

  /** Takes a part, lists the parts so far, joins them or gives up, by the request's method. */
  async continue(UploadId: string, key: string, request: Request): Promise<Response> {
    const upload = this.uploads.get(UploadId);
    // An unknown id gives undefined, which equals no key, so this one test refuses both a missing
    // upload and an id used with another key.
    if (upload?.key !== key) return storageError(404, "NoSuchUpload", "The specified upload does not exist.");

    switch (request.method) {
      case "PUT": {
        const bytes = new Uint8Array(await request.arrayBuffer());
        // Parts are filed by number, so one that is sent again replaces the earlier one.
        upload.parts.set(Number(new URL(request.url).searchParams.get("partNumber")), bytes);
        return new Response(null, { headers: { ETag: etagOf(bytes) } });
      }
      case "POST":
        return this.complete(UploadId, upload, await request.text());
      case "DELETE":
        this.uploads.delete(UploadId);
        return new Response(null, { status: 204 });
      default: {
        const parts = [...upload.parts].map(
          ([PartNumber, bytes]) => `<Part>${elements({ PartNumber, ETag: etagOf(bytes), Size: bytes.length })}</Part>`,
        );
        return xmlResponse("ListPartsResult", elements({ UploadId }) + parts.join(""));
      }
    }
  }

  private complete(id: string, { key, headers, parts }: Upload, list: string): Response {
    // The client's list sets which parts are joined and in what order: with 1, 2 and 3 stored, a
    // list of 1 and 3 gives the bytes of 1, then 3.
    const listed = [...list.matchAll(/<PartNumber>(\d+)</g)].map(([, number]) => parts.get(Number(number)));
    // `every` passes on an empty list, hence the length test. A refusal leaves the upload in
    // place.
    if (listed.length === 0 || !listed.every((part) => part !== undefined)) {
      return storageError(400, "InvalidPart", "One or more of the specified parts could not be found.");
    }
    const bytes = Buffer.concat(listed);
    this.objects.put(key, bytes, headers);
    this.uploads.delete(id);
    return xmlResponse("CompleteMultipartUploadResult", elements({ Key: key, ETag: etagOf(bytes) }));
  }
}
