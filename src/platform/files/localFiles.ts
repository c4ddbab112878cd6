import { disk } from "./disk";
import {
  type DirectoryEntry,
  documentDirectory,
  ensureDirectory,
  fileExists,
  listEntries,
  removeEntry,
  writeContent,
} from "./fileSystem";

// Offline copies of content. A change has reached the disk when its promise resolves.

export async function createDirectory(path: string): Promise<string> {
  ensureDirectory(path);
  await disk.settled();
  return path;
}

export async function listDirectory(path: string): Promise<DirectoryEntry[]> {
  return listEntries(path);
}

/** The empty text when there is no such file. */
export async function readFile(path: string): Promise<string> {
  return fileExists(path) ? disk.readText(path) : "";
}

export async function writeFile(path: string, content: string): Promise<void> {
  writeContent(path, content);
  await disk.settled();
}

export async function deleteFileOrDirectory(path: string): Promise<void> {
  removeEntry(path);
  await disk.settled();
}

export const createLocalDirectory = (name: string) => createDirectory(documentDirectory + name);

export const createIdDirectory = (base: string, id: string) => createLocalDirectory(base + id);

/** Positions start over in each module of a modular course, so there the name holds the module's index too. */
export function lessonDirName(lessonPart: string | number, modulePart: string | number, modular: boolean): string {
  return modular ? `${modulePart}-${lessonPart}` : `${lessonPart}`;
}

export function createCourseDir(
  base: string,
  courseId: string,
  lessonPart: string | number,
  modulePart: string | number,
  modular: boolean,
): Promise<string> {
  return createIdDirectory(base, `${courseId}/${lessonDirName(lessonPart, modulePart, modular)}`);
}

export const getLocalFile = (name: string) => readFile(documentDirectory + name);

export const getLocalFileText = (path: string) => readFile(path);
