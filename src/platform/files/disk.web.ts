/*
 * Plays a phone's file system in the browser on top of the `entries` map, where bytes stand for a
 * file and null for a directory. There is no tree: a folder's content is found by the start of its
 * keys, which have no trailing slash. Reads come from memory, while changes go through `putEntry`
 * and `deleteEntry`, which also store them, and `settled` waits for that.
 */
import { fromByteArray, toByteArray } from "base64-js";
import type { Disk } from "./diskTypes";
import { deleteEntry, entries, putEntry, writesSettled } from "./fileDatabase.web";

const DOCUMENTS = "file:///documents";
const CACHE = "file:///cache";

/** Images are recognised by their bytes; players and the PDF viewer want to be told. */
const TYPES: Record<string, string> = { mp4: "video/mp4", mp3: "audio/mpeg", wav: "audio/wav", pdf: "application/pdf" };

/**
 * Goes by the bytes and not the path, so a file that is written anew gets a new address instead of
 * showing its old content.
 */
const objectUrls = new WeakMap<Uint8Array, string>();

const keyOf = (path: string) => path.replace(/\/+$/, "");
const parentOf = (key: string) => key.slice(0, Math.max(0, key.lastIndexOf("/")));
/**
 * The two roots have no entry of their own. The comparison is with null because a missing path
 * gives undefined.
 */
const isDirectory = (path: string) => [DOCUMENTS, CACHE].includes(keyOf(path)) || entries.get(keyOf(path)) === null;
/**
 * The added slash keeps `courses/c10` out of what lies below `courses/c1`.
 */
const keysBelow = (path: string) => [...entries.keys()].filter((key) => key.startsWith(`${keyOf(path)}/`));

function read(path: string) {
  const bytes = entries.get(path);
  // Fails for a directory as well as for a missing path. An empty file passes, since an empty
  // array is truthy.
  if (!bytes) throw new Error(`No file at ${path}`);
  return bytes;
}

function store(path: string, bytes: Uint8Array<ArrayBuffer>) {
  if (!isDirectory(parentOf(path)) || isDirectory(path)) throw new Error(`Cannot write a file at ${path}`);
  putEntry(path, bytes);
}

function makeDirectory(path: string) {
  const key = keyOf(path);
  if (isDirectory(key)) return;
  // A path outside both roots climbs parent by parent to the empty key and fails here, before
  // anything is put. So does a path that leads through a file.
  if (key === "" || entries.has(key)) throw new Error(`Cannot make a directory at ${path}`);
  makeDirectory(parentOf(key));
  putEntry(key, null);
}

function remove(key: string) {
  const bytes = entries.get(key);
  const objectUrl = bytes && objectUrls.get(bytes);
  if (objectUrl) URL.revokeObjectURL(objectUrl);
  deleteEntry(key);
}

/** A phone's decoder takes line breaks and missing padding too. */
function decodeBase64(base64: string) {
  const compact = base64.replace(/\s/g, "");
  // `toByteArray` rejects a length that is not a multiple of four, so "QQ" is padded to "QQ==",
  // the letter A.
  return new Uint8Array(toByteArray(compact.padEnd(Math.ceil(compact.length / 4) * 4, "=")));
}

export const disk: Disk = {
  documentDirectory: `${DOCUMENTS}/`,
  cacheDirectory: `${CACHE}/`,

  isFile: (path) => Boolean(entries.get(path)),
  isDirectory,
  makeDirectory,
  list: (path) =>
    keysBelow(path)
      .filter((key) => parentOf(key) === keyOf(path))
      .map((key) => ({ name: key.slice(key.lastIndexOf("/") + 1), isDirectory: isDirectory(key) })),
  removeFile: remove,
  removeDirectory(path) {
    // For a root this clears the content, and the folder itself goes on existing.
    for (const key of [...keysBelow(path), keyOf(path)]) remove(key);
  },
  move(from, to) {
    // Otherwise the file would be stored and then removed under the same path.
    if (from === to) return;
    // The copy gives the target an array of its own. With the same array, `displayUri` would go on
    // giving the address that `remove` revokes.
    store(to, read(from).slice());
    remove(from);
  },
  copy: async (from, to) => store(to, read(from).slice()),

  readText: async (path) => new TextDecoder().decode(read(path)),
  readBase64: async (path) => fromByteArray(read(path)),
  readBytes: async (path) => read(path).slice(),
  readBytesSync: (path) => read(path).slice(),
  write: (path, content) =>
    store(path, typeof content === "string" ? new TextEncoder().encode(content) : new Uint8Array(content)),
  writeBase64: (path, base64) => store(path, decodeBase64(base64)),
  settled: writesSettled,

  async download(url, path, onProgress, { signal }) {
    const response = await fetch(url, { signal });
    if (!response.ok || !response.body) return false;
    const total = Number(response.headers.get("content-length"));
    let written = 0;
    const counter = new TransformStream<Uint8Array, Uint8Array>({
      transform(chunk, output) {
        written += chunk.length;
        // The announced length of a compressed body is less than what arrives.
        onProgress(total > 0 ? Math.min(written, total) : written, total);
        output.enqueue(chunk);
      },
    });
    // Stored after the whole body has come, so a broken transfer leaves no entry.
    store(path, new Uint8Array(await new Response(response.body.pipeThrough(counter)).arrayBuffer()));
    return true;
  },

  displayUri(path) {
    const bytes = entries.get(path);
    if (!bytes) return path;
    const type = TYPES[path.slice(path.lastIndexOf(".") + 1)];
    const objectUrl = objectUrls.get(bytes) ?? URL.createObjectURL(new Blob([bytes], { type }));
    objectUrls.set(bytes, objectUrl);
    return objectUrl;
  },

  async adopt(uri, name) {
    const bytes = new Uint8Array(await (await fetch(uri)).arrayBuffer());
    URL.revokeObjectURL(uri);
    const folder = `${CACHE}/scratch/${Math.random().toString(36).slice(2)}`;
    // Slashes are replaced too, so "a/b 1.pdf" becomes "a_b_1.pdf" and adds no folder. The random
    // folder keeps files of the same name apart.
    const path = `${folder}/${name.replace(/[^\w.-]/g, "_")}`;
    makeDirectory(folder);
    store(path, bytes);
    return path;
  },
};
