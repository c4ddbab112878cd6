import { displayUri, fileExists } from "./fileSystem";

/** A browser's way to hand a file to the user. Returns the name it is saved under. */
export function saveToDownloads(path: string): string {
  if (!fileExists(path)) throw new Error(`No file at ${path}`);
  const link = document.createElement("a");
  link.href = displayUri(path);
  link.download = path.slice(path.lastIndexOf("/") + 1);
  link.click();
  return link.download;
}
