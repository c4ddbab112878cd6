import { createHash, randomUUID } from "node:crypto";
import { mkdir, readFile, rename, writeFile } from "node:fs/promises";
import path from "node:path";
import sharp from "sharp";
import { ignore } from "@/lib/errors";
import { pictureSvg } from "./pictureSvg";

const CACHE_FOLDER = path.join(__dirname, "../../node_modules/.cache/ozmi-pictures");
const KEPT_IN_MEMORY = 600;

const recent = new Map<string, Promise<Buffer>>();

/** The picture for any storage key: PNG or JPEG when the key ends so, otherwise WebP. */
export function drawPicture(key: string): Promise<Buffer> {
  const picture = recent.get(key) ?? render(key);
  recent.delete(key);
  recent.set(key, picture);
  picture.catch(() => recent.delete(key));
  const [oldest] = recent.keys();
  if (recent.size > KEPT_IN_MEMORY && oldest !== undefined) recent.delete(oldest);
  return picture;
}

async function render(key: string) {
  const svg = pictureSvg(key);
  const format = /\.png$/i.test(key) ? "png" : /\.jpe?g$/i.test(key) ? "jpeg" : "webp";
  // Named by its content, a cached file can never be stale.
  const file = path.join(CACHE_FOLDER, `${createHash("sha1").update(svg).digest("hex")}.${format}`);
  const cached = await readFile(file).catch(ignore);
  if (cached) return cached;

  const options = format === "png" ? {} : { quality: 86, effort: 1 };
  const picture = await inTurn(() => sharp(Buffer.from(svg)).toFormat(format, options).toBuffer());
  await keep(file, picture).catch(ignore);
  return picture;
}

/** Node has four worker threads. A screenful of new pictures must leave one free for files and token checks. */
const lanes: Promise<unknown>[] = [Promise.resolve(), Promise.resolve(), Promise.resolve()];

function inTurn(draw: () => Promise<Buffer>) {
  const picture = Promise.resolve(lanes.shift()).then(draw);
  lanes.push(picture.catch(ignore));
  return picture;
}

/** Several local clouds share the folder, so a file appears whole or not at all. */
async function keep(file: string, picture: Buffer) {
  const draft = `${file}.${randomUUID()}`;
  await mkdir(CACHE_FOLDER, { recursive: true });
  await writeFile(draft, picture);
  await rename(draft, file);
}
