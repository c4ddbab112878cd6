import { warn } from "@/lib/log";
import { showChosenIcon } from "./browserIcon.web";
import { loadEntries } from "./files/fileDatabase.web";
import { cacheDirectory, removeEntry } from "./files/fileSystem";
import type * as Phone from "./prepare";

export const preparePlatform: typeof Phone.preparePlatform = async () => {
  try {
    await loadEntries();
    // No system empties a browser's cache folder for us.
    removeEntry(`${cacheDirectory}scratch`);
    showChosenIcon();
  } catch (error) {
    warn("[platform] storage is unavailable; files will last for this visit only", { error });
  }
};
