import { isRecord, parseJson, type UnknownRecord } from "@/lib/json";
import { warnAs } from "@/lib/log";
import { isSafeSegment } from "@/lib/safePath";
import { documentDirectory } from "@/platform/files/fileSystem";
import { getLocalFile, getLocalFileText } from "@/platform/files/localFiles";
import type { DownloadPlace } from "./downloadItem";

/** The files in the folder of a video, a lesson or a course. */
export const filesIn = (folder: string) => ({
  text: `${folder}/text`,
  image: `${folder}/thumbnail.png`,
  video: `${folder}/video.mp4`,
});

/** Ids come from links, and a path is a URL. */
const isSafeName = (name: string) => isSafeSegment(name.trim()) && !name.includes("%");

/** An item's folder or file. Null for an id that could mean another path. */
export function pathOf({ kind, id, lesson }: DownloadPlace): string | null {
  const names = lesson === undefined ? [id] : [id, lesson];
  return names.every(isSafeName) ? `${documentDirectory}${kind}/${names.join("/")}` : null;
}

/** Null for a file that is missing, unreadable or holds no JSON object. */
async function jsonObjectIn(text: Promise<string>): Promise<UnknownRecord | null> {
  const value = parseJson(await text.catch(warnAs("[downloads] a file could not be read")));
  return isRecord(value) ? value : null;
}

export const readJsonFile = (path: string) => jsonObjectIn(getLocalFileText(path));

/** What the download of an article or a quiz stored, for the caller to check. Null when there is no usable copy. */
export async function readLocalCopy(kind: "articles" | "dx", id: string): Promise<UnknownRecord | null> {
  return isSafeName(id) ? jsonObjectIn(getLocalFile(`${kind}/${id}`)) : null;
}
