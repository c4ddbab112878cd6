import { execFileSync, spawn } from "node:child_process";
import { once } from "node:events";
import { mkdirSync, renameSync } from "node:fs";
import path from "node:path";
import sharp from "sharp";
import { type Size, svgDocument } from "../../local-cloud/pictures/svg";

export interface Film {
  size: Size;
  seconds: number;
  framesPerSecond: number;
  hasSound: boolean;
  /** What stands still at this moment. It is rendered again only when it changes. */
  background(time: number): string;
  /** What moves over it. */
  foreground(time: number): string;
}

const KEYFRAME_SECONDS = 5;

/** A soft chord that swells every few seconds: enough to tell that the sound is on. */
const CHORD = "0.02*(sin(2*PI*220*t)+0.6*sin(2*PI*277.18*t)+0.5*sin(2*PI*329.63*t))*(0.6-0.4*cos(2*PI*t/5))";

const words = (text: string) => text.split(" ");

export async function encode(film: Film, file: string) {
  const { size, seconds, framesPerSecond } = film;
  mkdirSync(path.dirname(file), { recursive: true });
  const ffmpeg = spawn(
    "ffmpeg",
    [
      ...words(`-v error -y -f rawvideo -pix_fmt rgba -s ${size.width}x${size.height} -r ${framesPerSecond} -i -`),
      ...(film.hasSound ? words(`-f lavfi -i aevalsrc=${CHORD}:s=22050:d=${seconds} -c:a aac -b:a 12k`) : []),
      ...words("-c:v libx264 -profile:v main -pix_fmt yuv420p -preset veryslow -tune animation -crf 30 -bf 0"),
      ...words(`-g ${KEYFRAME_SECONDS * framesPerSecond} -sc_threshold 0 -movflags +faststart -fflags +bitexact`),
      file,
    ],
    { stdio: ["pipe", "inherit", "inherit"] },
  );
  const finished = once(ffmpeg, "close");

  const svg = (body: string) => Buffer.from(svgDocument(size, body));
  let still = { drawing: "", pixels: Buffer.alloc(0) };
  for (let frame = 0; frame < seconds * framesPerSecond; frame++) {
    const time = frame / framesPerSecond;
    const drawing = film.background(time);
    if (drawing !== still.drawing)
      still = { drawing, pixels: await sharp(svg(drawing)).ensureAlpha().raw().toBuffer() };
    const pixels = await sharp(still.pixels, { raw: { ...size, channels: 4 } })
      .composite([{ input: svg(film.foreground(time)) }])
      .raw()
      .toBuffer();
    if (!ffmpeg.stdin.write(pixels)) await once(ffmpeg.stdin, "drain");
  }
  ffmpeg.stdin.end();
  const [code] = await finished;
  if (code !== 0) throw new Error(`ffmpeg could not write ${file}`);
}

/** Repacks an MP4 as an HLS playlist whose segments are byte ranges of one file. */
export function packAsHls(mp4: string) {
  const base = mp4.replace(/\.mp4$/, "");
  execFileSync("ffmpeg", [
    ...words("-v error -y -i"),
    mp4,
    ...words(`-c copy -muxdelay 0 -f hls -hls_time ${KEYFRAME_SECONDS} -hls_playlist_type vod -hls_flags single_file`),
    `${base}.m3u8`,
  ]);
  // The playlist keeps the ".ts" that players expect, but on disk every tool here would take that for TypeScript.
  renameSync(`${base}.ts`, `${base}.mpegts`);
}
