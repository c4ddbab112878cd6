import { showChosenIcon } from "./browserIcon";
import { loadEntries } from "./files/fileDatabase";
import { cacheDirectory, removeEntry } from "./files/fileSystem";
import type * as Phone from "./prepare";

export const preparePlatform: typeof Phone.preparePlatform = async () => {
  try {
    await loadEntries();
    // No system empties a browser's cache folder for us.
    removeEntry(`${cacheDirectory}scratch`);
    showChosenIcon();
  } catch (error) {
    console.warn("[platform] storage is unavailable; files will last for this visit only", { error });
  }
};
