import { announce } from "./announce";
import { saveToDownloads } from "./files/saveToDownloads";
import type * as Phone from "./photoLibrary";

export const saveToPhotoLibrary: typeof Phone.saveToPhotoLibrary = async (uri) => {
  announce("photo-library", { uri, fileName: saveToDownloads(uri) });
  return true;
};
