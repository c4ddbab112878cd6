/*
 * Announces the address, then opens a new tab for either value of `where`.
 */
import { announce } from "./announce.web";
import type * as Phone from "./linkOpener";

export const openLink: typeof Phone.openLink = async (url, where) => {
  announce("open-link", { url, where });
  window.open(url, "_blank", "noopener");
};
