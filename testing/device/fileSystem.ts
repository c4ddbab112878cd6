import type * as FileSystem from "expo-file-system";
import { Platform } from "react-native";

/** The library's in-memory file system makes up what it downloads. This one asks the global `fetch`. */
export function withDownloads(library: typeof FileSystem): typeof FileSystem {
  const createDownloadTask = (url: string, file: FileSystem.File, options: FileSystem.DownloadTaskOptions = {}) => ({
    async downloadAsync() {
      const response = await fetch(url, { signal: options.signal }).catch((error) => {
        const waitsForNetwork = Platform.OS === "ios" && options.sessionType !== "foreground";
        if (!waitsForNetwork || options.signal?.aborted) throw error;
        return new Promise<never>((_, reject) => options.signal?.addEventListener("abort", () => reject(error)));
      });
      if (!response.ok) throw new Error(`Unable to download a file: HTTP ${response.status}`);
      const bytes = new Uint8Array(await response.arrayBuffer());
      file.write(bytes);
      const totalBytes = Number(response.headers.get("content-length") ?? -1);
      options.onProgress?.({ bytesWritten: bytes.length, totalBytes });
      return file;
    },
  });
  Object.assign(library.File, { createDownloadTask });
  return library;
}
