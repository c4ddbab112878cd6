import { climbsOut } from "@/lib/safePath";
import { disk } from "./disk";

// Files by their full address. An address that could leave its folder does not exist, and cannot be written.

export type DirectoryEntry = { name: string; isDirectory: boolean; uri: string };

/** Both end in "/". The system may empty the cache at any time. */
export const { documentDirectory, cacheDirectory } = disk;

/** An address is read as a URL, so escapes, dropped white space and a query can all make it mean another file. */
function isSound(path: string): boolean {
  const unescaped = path.replace(/%2e/gi, ".").replace(/%2f|%5c/gi, "/");
  if (climbsOut(unescaped.trimEnd())) return false;
  return path.startsWith("content://") || (path.startsWith("file://") && !/[?#\t\n\r]/.test(path));
}

function checked(path: string): string {
  if (!isSound(path)) throw new Error(`Refused file path: ${path}`);
  return path;
}

export const fileExists = (path: string): boolean => isSound(path) && disk.isFile(path);

export const directoryExists = (path: string): boolean => isSound(path) && disk.isDirectory(path);

/** Creates every missing parent too. */
export const ensureDirectory = (path: string): void => disk.makeDirectory(checked(path));

/** Empty for a directory that does not exist. A directory's own address has no trailing "/". */
export function listEntries(path: string): DirectoryEntry[] {
  if (!directoryExists(path)) return [];
  const folder = path.replace(/\/$/, "");
  return disk.list(path).map((entry) => ({ ...entry, uri: `${folder}/${entry.name}` }));
}

/** Deletes a file, or a directory with all it holds. Does nothing when there is neither. */
export function removeEntry(path: string): void {
  if (directoryExists(path)) disk.removeDirectory(path);
  else if (fileExists(path)) disk.removeFile(path);
}

// Each of these replaces a file that is already at its target, whose directory must exist.

export const writeContent = (path: string, content: string | Uint8Array): void => disk.write(checked(path), content);

export const writeBase64 = (path: string, base64: string): void => disk.writeBase64(checked(path), base64);

export const moveFile = (from: string, to: string): void => disk.move(checked(from), checked(to));

export async function copyFile(from: string, to: string): Promise<void> {
  await disk.copy(checked(from), checked(to));
  await disk.settled();
}

// Each of these fails when the file is missing.

export const readBase64 = async (path: string): Promise<string> => disk.readBase64(checked(path));

export const readBytes = async (path: string): Promise<Uint8Array<ArrayBuffer>> => disk.readBytes(checked(path));

export const readBytesSync = (path: string): Uint8Array => disk.readBytesSync(checked(path));

/** What to give an image or a player for a path or any other address. It lasts for this run only: never store it. */
export const displayUri = (address: string): string => disk.displayUri(address);
