/*
 * Serves sample films from the media folder as streams, downloads and promotional videos. Stream
 * and download addresses carry a video id, which `clipOf` reduces to one of a few recordings, so
 * many ids share the same files. The routes hand media requests to `serveOperation` under a name
 * and a key, and `mediaResponse` reads the file or answers 404.
 */
import { readFile } from "node:fs/promises";
import path from "node:path";
import { ignore } from "../../src/lib/errors";
import type { Cloud } from "../cloud";
import { bytesResponse, type CloudContext, type Routes, routesAt } from "../http";
import { serveOperation } from "../operation";
import { clipOf, MEDIA_FOLDER, NO_LENGTH } from "./clips";

const CONTENT_TYPES = {
  m3u8: "application/vnd.apple.mpegurl",
  mpegts: "video/mp2t",
  mp4: "video/mp4",
  mov: "video/quicktime",
};

/**
 * Takes the id from a download's name: "lesson-a_640x360p.mp4" gives "lesson-a".
 */
const DOWNLOAD_NAME = /^(.+)_640x360p\.mp4$/;

/** `name` never holds a request's own text unless a route's pattern has limited it to letters. */
async function mediaResponse(c: CloudContext, name: string | undefined, extension: keyof typeof CONTENT_TYPES) {
  // A missing name and a file that cannot be read both end in the 404 below.
  const bytes = name && (await readFile(path.join(MEDIA_FOLDER, `${name}.${extension}`)).catch(ignore));
  return bytes ? bytesResponse(c, bytes, { "Content-Type": CONTENT_TYPES[extension] }) : c.text("No such video", 404);
}

function clipResponse(c: CloudContext, videoId: string, extension: keyof typeof CONTENT_TYPES) {
  const clip = clipOf(videoId);
  // The path is built from the clip's name, not from the id: "surgery-a" reads "clips/surgery". An
  // unknown id passes on undefined.
  return mediaResponse(c, clip && `clips/${clip}`, extension);
}

function playerPage(address: string) {
  return `<!doctype html><html lang="es"><meta charset="utf-8"><title>Video del caso</title>
<meta name="viewport" content="width=device-width, initial-scale=1">
<body style="margin:0;background:#000">
<video src="${address}" aria-label="Video del caso" controls playsinline style="display:block;width:100%;height:100vh"></video>`;
}

export function videoRoutes(cloud: Cloud): Routes {
  const { videoCdn, videoDownloads } = cloud.settings.hosts;
  return routesAt(videoCdn)
    .get("/public/:id/:file", (c) => {
      const { id, file } = c.req.param();
      // A segment is named after the clip and a playlist after the whole id:
      // "/public/surgery-a/surgery.ts" beside "/public/surgery-a/surgery-a.m3u8".
      if (file === `${clipOf(id)}.ts`) {
        return serveOperation(cloud, c, { name: "video.segment", key: id }, () => clipResponse(c, id, "mpegts"));
      }
      if (file !== `${id}.m3u8`) return c.notFound();
      return serveOperation(cloud, c, { name: "video", key: id }, () => clipResponse(c, id, "m3u8"));
    })
    .get("/watch/:id", (c) => {
      const clip = clipOf(c.req.param("id"));
      // A clip's bare name is also a valid video id, so the page can point at
      // "surgery_640x360p.mp4" whatever id was asked for.
      return clip ? c.html(playerPage(`${videoDownloads.production}/public/${clip}_640x360p.mp4`)) : c.notFound();
    });
}

export function downloadRoutes(cloud: Cloud): Routes {
  return routesAt(cloud.settings.hosts.videoDownloads.production).get("/public/:file", (c) => {
    const [, id] = DOWNLOAD_NAME.exec(c.req.param("file")) ?? [];
    if (!id) return c.notFound();
    return serveOperation(cloud, c, { name: "download", key: id }, async () => {
      const response = await clipResponse(c, id, "mp4");
      // Only a full answer loses its length: a 206 for a range, or a 404, goes out as it is.
      if (response.status !== 200 || !id.includes(NO_LENGTH)) return response;
      const headers = { "Content-Type": CONTENT_TYPES.mp4, "Transfer-Encoding": "chunked" };
      // The body moves to a new response with just these headers, which leaves Content-Length
      // behind.
      return new Response(response.body, { headers });
    });
  });
}

export function promotionalRoutes(cloud: Cloud): Routes {
  const serve = (c: CloudContext, name: string, extension: "mov" | "mp4") =>
    serveOperation(cloud, c, { name: "promo", key: name }, () => mediaResponse(c, name, extension));
  // The second pattern takes only lower-case letters before ".mp4", which keeps slashes and dots
  // out of the path. The extension is cut off because `mediaResponse` adds it: "paciente.mp4"
  // becomes "videos/AI/paciente".
  return routesAt(cloud.settings.hosts.promotionalMedia)
    .get("/videos/Pitch.mov", (c) => serve(c, "videos/Pitch", "mov"))
    .get("/videos/AI/:file{[a-z]+\\.mp4}", (c) =>
      serve(c, `videos/AI/${path.basename(c.req.param("file"), ".mp4")}`, "mp4"),
    );
}
