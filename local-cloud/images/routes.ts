import sharp from "sharp";
import { z } from "zod";
import { errorMessage } from "../../src/lib/errors";
import { parseJson } from "../../src/lib/json";
import type { Cloud } from "../cloud";
import { bytesResponse, decodePath, pathBelow, type Routes, routesAt } from "../http";
import { serveOperation } from "../operation";
import { drawPicture } from "../pictures/drawPicture";
import { etagOf } from "../storage/xml";

const PUBLIC = "public/";
const side = z.int().min(1).max(4096).optional();
const fit = z.enum(["cover", "contain", "fill", "inside", "outside"]).optional();
const imageRequest = z.object({
  bucket: z.string(),
  key: z.string().startsWith(PUBLIC),
  edits: z.object({ resize: z.object({ width: side, height: side, fit }).optional() }).nullish(),
});

const refusal = (status: number, code: string, message: string) => Response.json({ status, code, message }, { status });

/** An upload if there is one. Any other key gets a drawing, unless it holds the word "missing". */
async function findPicture(cloud: Cloud, key: string): Promise<Uint8Array | undefined> {
  const stored = await cloud.objects.get(key);
  if (stored) return stored.bytes;
  return /\bmissing\b/.test(key) ? undefined : drawPicture(key.slice(PUBLIC.length));
}

export function imageRoutes(cloud: Cloud): Routes {
  const { imageCdn } = cloud.settings.hosts;
  return routesAt(imageCdn).get("*", (c) => {
    const request = imageRequest.safeParse(
      parseJson(Buffer.from(decodePath(pathBelow(c, imageCdn)), "base64").toString()),
    );
    if (!request.success) return refusal(400, "DecodeRequest::CannotDecodeRequest", z.prettifyError(request.error));
    const { bucket, key, edits } = request.data;
    if (bucket !== cloud.settings.aws.bucket) {
      return refusal(403, "ImageBucket::CannotAccessBucket", "The bucket you specified could not be accessed.");
    }

    return serveOperation(cloud, c, { name: "image", key, body: edits ?? undefined }, async () => {
      const picture = await findPicture(cloud, key);
      if (!picture) return refusal(404, "NoSuchKey", `The image ${key} does not exist.`);
      // A key can be uploaded to again, so the browser asks each time, and is mostly told that nothing changed.
      const headers = { ETag: etagOf(picture), "Cache-Control": "no-cache" };
      if (c.req.header("if-none-match") === headers.ETag) return c.body(null, 304, headers);
      try {
        // Uploads are typed "image/*" and named ".webp" whatever they hold, so only the bytes tell the format.
        const { format } = await sharp(picture).metadata();
        const bytes = edits?.resize ? await sharp(picture).autoOrient().resize(edits.resize).toBuffer() : picture;
        const subtype = format !== "svg" ? format : edits?.resize ? "png" : "svg+xml";
        return bytesResponse(c, bytes, { ...headers, "Content-Type": `image/${subtype}` });
      } catch (error) {
        return refusal(400, "ImageProcessing::CannotReadImage", errorMessage(error));
      }
    });
  });
}
