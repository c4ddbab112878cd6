import { warn } from "@/lib/log";
import { safeWebAddress } from "@/lib/safeAddress";
import { openLink } from "./linkOpener";

// Addresses come from content and from AI answers, so both openers check the scheme. Neither ever rejects.

/** Shows a web page over the app. False when the address is not a web address or cannot be opened. */
export function openInAppBrowser(address: unknown): Promise<boolean> {
  return open(safeWebAddress(address), "in-app");
}

/** Hands a web, mail or phone address to the system. False when it is none of these or cannot be opened. */
export function openExternalLink(address: unknown): Promise<boolean> {
  return open(safeWebAddress(address, ["http", "https", "mailto", "tel"]), "external");
}

async function open(url: string | null, where: Parameters<typeof openLink>[1]): Promise<boolean> {
  if (!url) return false;
  try {
    await openLink(url, where);
    return true;
  } catch (error) {
    warn("[links] could not be opened", { error });
    return false;
  }
}
