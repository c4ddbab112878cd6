import { setStringAsync } from "expo-clipboard";

/** False when the clipboard refused the text. Never rejects. */
export function copyText(text: string): Promise<boolean> {
  return setStringAsync(text).catch(() => false);
}
