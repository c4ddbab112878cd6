import { Platform, Share } from "react-native";

/** Opens the system's share sheet with a link. Rejects when the sheet cannot be shown. */
export async function shareLink(url: string): Promise<void> {
  // Android's sheet ignores `url`.
  await Share.share(Platform.OS === "ios" ? { url } : { message: url });
}
