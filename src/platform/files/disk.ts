/*
 * Carries out the `Disk` operations with expo-file-system's `File` and `Directory`, and keeps no
 * state between calls. Paths go straight to the library, so the checks in `fileSystem` have to
 * come first.
 */
import { Directory, File, Paths } from "expo-file-system";
import { errorMessage } from "@/lib/errors";
import type { Disk } from "./diskTypes";

const withSlash = (uri: string) => (uri.endsWith("/") ? uri : `${uri}/`);

export const disk: Disk = {
  documentDirectory: withSlash(Paths.document.uri),
  cacheDirectory: withSlash(Paths.cache.uri),

  isFile: (path) => new File(path).exists,
  isDirectory: (path) => new Directory(path).exists,
  makeDirectory: (path) => new Directory(path).create({ intermediates: true, idempotent: true }),
  list: (path) =>
    new Directory(path).list().map((entry) => ({ name: entry.name, isDirectory: entry instanceof Directory })),
  removeFile: (path) => new File(path).delete(),
  removeDirectory: (path) => new Directory(path).delete(),
  move: (from, to) => new File(from).moveSync(new File(to), { overwrite: true }),
  copy: (from, to) => new File(from).copy(new File(to), { overwrite: true }),

  readText: (path) => new File(path).text(),
  readBase64: (path) => new File(path).base64(),
  readBytes: (path) => new File(path).bytes(),
  readBytesSync: (path) => new File(path).bytesSync(),
  write: (path, content) => new File(path).write(content),
  writeBase64: (path, base64) => new File(path).write(base64, { encoding: "base64" }),
  // No change is queued for later as in the browser, so there is nothing to wait for.
  settled: async () => {},

  async download(url, path, onProgress, { signal, inBackground }) {
    const task = File.createDownloadTask(url, new File(path), {
      signal,
      sessionType: inBackground ? "background" : "foreground",
      onProgress: ({ bytesWritten, totalBytes }) => onProgress(bytesWritten, totalBytes),
    });
    try {
      return (await task.downloadAsync()) !== null;
    } catch (error) {
      // Both systems report an error status only in the message.
      if (/\bHTTP \d{3}\b/.test(errorMessage(error))) return false;
      // A message with "HTTP 403" gave false above, which `transfer` turns into a
      // `DownloadRefusedError`. Other failures, such as a lost connection, reach the caller as
      // they are.
      throw error;
    }
  },

  displayUri: (path) => path,
  adopt: async (uri) => uri,
};
