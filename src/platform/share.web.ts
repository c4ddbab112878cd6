import { announce } from "./announce.web";
import { copyText } from "./clipboard";
import { saveToDownloads } from "./files/saveToDownloads.web";
import { showNotice } from "./notices/shownNotices";
import type * as Phone from "./share";

export const shareLink: typeof Phone.shareLink = async (url) => {
  announce("share", { url });
  if (!navigator.share) {
    const copied = await copyText(url);
    showNotice({ title: copied ? "Enlace copiado" : "Enlace para compartir", body: url });
    return;
  }
  try {
    await navigator.share({ url });
  } catch (error) {
    const dismissed = error instanceof DOMException && error.name === "AbortError";
    if (!dismissed) throw error;
  }
};

export const canShareFiles: typeof Phone.canShareFiles = async () => true;

export const shareFile: typeof Phone.shareFile = async (uri, options) => {
  announce("share", { uri, fileName: saveToDownloads(uri), ...options });
};
