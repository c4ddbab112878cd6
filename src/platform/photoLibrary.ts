import { Asset, requestPermissionsAsync } from "expo-media-library";

/** Adds an image file to the user's photos. False when the user refuses; rejects when saving fails. */
export async function saveToPhotoLibrary(uri: string): Promise<boolean> {
  const writeOnly = true;
  if (!(await requestPermissionsAsync(writeOnly, [])).granted) return false;
  await Asset.create(uri);
  return true;
}
