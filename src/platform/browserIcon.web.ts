/*
 * Keeps the chosen icon's name in `localStorage` and points the page's icon link at the matching
 * image. The name outlasts a reload but the changed link does not, so `showChosenIcon` works from
 * storage alone.
 */
import mainIcon from "@assets/images/favicon.png";
import ozmi2 from "@assets/images/icons/ozmi2.png";
import vorla from "@assets/images/icons/vorla.png";
import { Asset } from "expo-asset";

// In a browser the app's icon is the one on its tab.

const KEY = "app-icon";
const ICONS: Record<string, number> = { ozmi2, vorla };

export function chosenIcon(): string | null {
  return localStorage.getItem(KEY);
}

export function chooseIcon(name: string | null): void {
  if (name) localStorage.setItem(KEY, name);
  else localStorage.removeItem(KEY);
  showChosenIcon();
}

export function showChosenIcon(): void {
  // With no stored name, or one that `ICONS` lacks, the main icon is shown.
  const icon = ICONS[chosenIcon() ?? ""] ?? mainIcon;
  document.querySelector("link[rel~=icon]")?.setAttribute("href", Asset.fromModule(icon).uri);
}
