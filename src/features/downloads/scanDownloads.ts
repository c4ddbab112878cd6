/*
 * Rebuilds the lists of offline copies from the folders on the device. Both exported scans go
 * through scanFolder, which lists one folder and hands each entry to a reader; the reader returns
 * a finished item or null, and the nulls drop out. What makes an entry count differs by kind: a
 * video file that exists, a JSON member that holds a record, or, for a course, at least one lesson
 * that counts. Courses have a scan of their own, so a caller can show the other kinds before they
 * are ready.
 */
import { isRecord } from "@/lib/json";
import { present } from "@/lib/lists";
import { warnAs } from "@/lib/log";
import { recordOf, textOf } from "@/lib/looseValues";
import { type DirectoryEntry, documentDirectory, fileExists } from "@/platform/files/fileSystem";
import { listDirectory } from "@/platform/files/localFiles";
import { filesIn, readJsonFile } from "./downloadFiles";
import type { DownloadItem, DownloadMap, DownloadMaps } from "./downloadItem";

type Reader = (entry: DirectoryEntry) => Promise<DownloadItem | null>;

/** A folder that cannot be read lists nothing, and a damaged item does not hide the others. */
async function scanFolder(path: string, read: Reader): Promise<DownloadMap> {
  const entries = (await listDirectory(path).catch(warnAs("[downloads] a folder could not be listed"))) ?? [];
  // The catch sits on each read and not on Promise.all, which would reject as a whole at the first
  // failure.
  const items = await Promise.all(
    entries.map((entry) => read(entry).catch(warnAs("[downloads] an item could not be read"))),
  );
  return Object.fromEntries(present(items).map((item) => [item.id, item]));
}

function finished({ name, uri }: DirectoryEntry, type: DownloadItem["type"], facts: unknown): DownloadItem {
  const { title, author, duration } = recordOf(facts);
  // An author of null or undefined gives way to the duration; an empty string does not.
  const subtitle = textOf(author ?? duration) ?? undefined;
  return { id: name, type, title: textOf(title) ?? "", subtitle, fatherPath: uri, progress: 1, downloaded: true };
}

const ifThere = (path: string) => (fileExists(path) ? path : undefined);

/** The video gets its name only once it is whole, so a folder without it is a download that never ended. */
const videoReader =
  (type: "qx" | "pm" | "sa" | "lesson"): Reader =>
  async (entry) => {
    const { text, image, video } = filesIn(entry.uri);
    if (!entry.isDirectory || !fileExists(video)) return null;
    const item = { ...finished(entry, type, (await readJsonFile(text))?.article_data), image: ifThere(image), video };
    return type === "lesson" ? { ...item, fatherType: "courses" } : item;
  };

/** A damaged copy is left out, so that it can be downloaded again. */
const copyReader =
  (type: "articles" | "dx", member: string): Reader =>
  async (entry) => {
    const facts = (await readJsonFile(entry.uri))?.[member];
    return isRecord(facts) ? finished(entry, type, facts) : null;
  };

const readCourse: Reader = async (entry) => {
  // The same scan runs one level down. Entries there that are not folders with a video give null
  // and so are no lessons.
  const course_lessons = await scanFolder(entry.uri, videoReader("lesson"));
  if (Object.keys(course_lessons).length === 0) return null;
  const { text, image } = filesIn(entry.uri);
  return { ...finished(entry, "courses", await readJsonFile(text)), image: ifThere(image), course_lessons };
};

export async function scanSingleItems(): Promise<Omit<DownloadMaps, "courses">> {
  // The awaits run in turn, one folder after another, while the items within a folder are read
  // together.
  return {
    pm: await scanFolder(`${documentDirectory}pm`, videoReader("pm")),
    qx: await scanFolder(`${documentDirectory}qx`, videoReader("qx")),
    articles: await scanFolder(`${documentDirectory}articles`, copyReader("articles", "article_data")),
    dx: await scanFolder(`${documentDirectory}dx`, copyReader("dx", "main_data")),
    sa: await scanFolder(`${documentDirectory}sa`, videoReader("sa")),
  };
}

export const scanCourses = () => scanFolder(`${documentDirectory}courses`, readCourse);
