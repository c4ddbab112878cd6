/*
 * Opens an address over the app or through the system; a failure rejects and is left to the
 * caller.
 */
import * as WebBrowser from "expo-web-browser";
import { Linking } from "react-native";

export async function openLink(url: string, where: "in-app" | "external"): Promise<void> {
  await (where === "in-app" ? WebBrowser.openBrowserAsync(url) : Linking.openURL(url));
}
