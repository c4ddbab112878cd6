import { disk } from "./disk";
import type { DownloadOptions } from "./diskTypes";
import { cacheDirectory, ensureDirectory, fileExists, listEntries, moveFile, removeEntry } from "./fileSystem";

export type DownloadProgress = { totalBytesWritten: number; totalBytesExpectedToWrite: number };

/** The server answered, but not with the file. */
export class DownloadRefusedError extends Error {
  constructor() {
    super("Download failed");
  }
}

const PARTIAL_NAME = /^download-(\d+)-/;
const startedAt = Date.now();

/**
 * Deletes what earlier runs left of their transfers: the app may have been ended, and Android sometimes says nothing of
 * a transfer that was cancelled.
 */
export function removePartialDownloads(): void {
  for (const { name, uri } of listEntries(cacheDirectory)) {
    if (Number(PARTIAL_NAME.exec(name)?.[1]) < startedAt) removeEntry(uri);
  }
}

const SIZE_UNKNOWN: DownloadProgress = { totalBytesWritten: 0, totalBytesExpectedToWrite: 100 };

/** Like `downloadFile`, but creates the file's directory first and reports progress. */
export async function downloadWithProgress(
  url: string,
  path: string,
  onProgress?: (progress: DownloadProgress) => void,
  options: DownloadOptions = {},
): Promise<{ uri: string }> {
  ensureDirectory(path.slice(0, path.lastIndexOf("/")));
  return transfer(url, path, options, (written, total) =>
    onProgress?.(total > 0 ? { totalBytesWritten: written, totalBytesExpectedToWrite: total } : SIZE_UNKNOWN),
  );
}

/** The file appears at `path` whole or not at all: a refused, broken or aborted transfer rejects and leaves nothing. */
export function downloadFile(url: string, path: string, signal?: AbortSignal): Promise<{ uri: string }> {
  return transfer(url, path, { signal }, () => {});
}

async function transfer(
  url: string,
  path: string,
  options: DownloadOptions,
  onProgress: (written: number, total: number) => void,
) {
  const partial = `${cacheDirectory}download-${Date.now()}-${Math.random().toString(36).slice(2)}`;
  try {
    const accepted = await disk.download(url, partial, onProgress, options);
    if (options.signal?.aborted) throw new Error("Download cancelled");
    if (!accepted || !fileExists(partial)) throw new DownloadRefusedError();
    moveFile(partial, path);
  } finally {
    removeEntry(partial);
  }
  await disk.settled();
  return { uri: path };
}
