import { announce } from "./announce.web";
import { saveToDownloads } from "./files/saveToDownloads.web";
import type * as Phone from "./photoLibrary";

export const saveToPhotoLibrary: typeof Phone.saveToPhotoLibrary = async (uri) => {
  announce("photo-library", { uri, fileName: saveToDownloads(uri) });
  return true;
};
