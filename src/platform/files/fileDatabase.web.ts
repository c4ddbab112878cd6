import { warnAs } from "@/lib/log";

// The browser's files: held in memory, so that they can be read synchronously, and written through to IndexedDB.

/** A file's content, or null for a directory. */
export type Entry = Uint8Array<ArrayBuffer> | null;

const STORE = "files";

export const entries = new Map<string, Entry>();
let database: IDBDatabase | undefined;
const writes = new Set<Promise<void>>();

function answerOf<T>(request: IDBRequest<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}

export async function loadEntries(): Promise<void> {
  const opening = indexedDB.open("ozmi-files");
  opening.onupgradeneeded = () => opening.result.createObjectStore(STORE, { keyPath: "path" });
  database = await answerOf(opening);
  const rows: { path: string; entry: Entry }[] = await answerOf(
    database.transaction(STORE).objectStore(STORE).getAll(),
  );
  for (const { path, entry } of rows) entries.set(path, entry);
}

function persist(change: (store: IDBObjectStore) => void): void {
  if (!database) return;
  const transaction = database.transaction(STORE, "readwrite");
  change(transaction.objectStore(STORE));
  transaction.commit();
  const write = new Promise<void>((resolve, reject) => {
    transaction.oncomplete = () => resolve();
    transaction.onabort = () => reject(transaction.error);
  });
  writes.add(write);
  write.catch(warnAs("[files] a change could not be stored")).finally(() => writes.delete(write));
}

export function putEntry(path: string, entry: Entry): void {
  entries.set(path, entry);
  persist((store) => store.put({ path, entry }));
}

export function deleteEntry(path: string): void {
  entries.delete(path);
  persist((store) => store.delete(path));
}

/** Rejects when a write under way fails, as on a full disk. */
export async function writesSettled(): Promise<void> {
  await Promise.all(writes);
}
