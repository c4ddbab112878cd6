import * as Sharing from "expo-sharing";
import { Platform, Share } from "react-native";

/** Opens the system's share sheet with a link. Rejects when the sheet cannot be shown. */
export async function shareLink(url: string): Promise<void> {
  // Android's sheet ignores `url`.
  await Share.share(Platform.OS === "ios" ? { url } : { message: url });
}

export function canShareFiles(): Promise<boolean> {
  return Sharing.isAvailableAsync();
}

export type ShareOptions = Pick<Sharing.SharingOptions, "mimeType" | "dialogTitle" | "UTI">;

/** Opens the system's share sheet with a file of the device. Rejects when that fails. */
export function shareFile(uri: string, options: ShareOptions = {}): Promise<void> {
  return Sharing.shareAsync(uri, options);
}
