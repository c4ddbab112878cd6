import { getDocumentAsync } from "expo-document-picker";
import * as ImagePicker from "expo-image-picker";
import { Platform } from "react-native";
import { disk } from "./files/disk";
import { cropToSquare } from "./imageEditing";

/** `uri` is a path that the functions of `files/fileSystem` can read or copy, and `displayUri` can show. */
export type PickedFile = { uri: string; name: string; size?: number; mimeType?: string };

export type PickedImage = Omit<PickedFile, "name"> & { name?: string; width: number; height: number };

export type ImageSource = "camera" | "library";

type DocumentOptions = { types: string[]; multiple?: boolean; copyToCache?: boolean };

/** Empty when the user cancels. */
export async function pickDocuments({ types, multiple, copyToCache = true }: DocumentOptions): Promise<PickedFile[]> {
  const { assets } = await getDocumentAsync({
    type: types,
    multiple,
    copyToCacheDirectory: copyToCache,
    base64: false,
  });
  return Promise.all(
    (assets ?? []).map(async ({ uri, name, size, mimeType }) => ({
      uri: await disk.adopt(uri, name),
      name,
      size,
      mimeType: mimeType || undefined,
    })),
  );
}

export async function requestImagePermission(source: ImageSource): Promise<boolean> {
  const request =
    source === "camera" ? ImagePicker.requestCameraPermissionsAsync : ImagePicker.requestMediaLibraryPermissionsAsync;
  return (await request()).granted;
}

type ImageOptions = { source?: ImageSource; quality: number; crop?: "free" | "square" };

/** One picture, or null when the user cancels. */
export async function pickImage({ source = "library", quality, crop }: ImageOptions): Promise<PickedImage | null> {
  const launch = source === "camera" ? ImagePicker.launchCameraAsync : ImagePicker.launchImageLibraryAsync;
  const { assets } = await launch({
    mediaTypes: ["images"],
    quality,
    allowsEditing: crop !== undefined,
    aspect: crop === "square" ? [4, 4] : undefined,
  });
  const asset = assets?.[0];
  if (!asset?.uri) return null;

  const { width, height, mimeType, fileSize: size } = asset;
  const name = asset.fileName ?? undefined;
  const image = { uri: await disk.adopt(asset.uri, name ?? "image"), name, size, mimeType, width, height };
  // A browser's picker has no cropping step.
  const uncropped = Platform.OS === "web" && crop === "square" && width !== height;
  if (!uncropped) return image;
  return { name, mimeType: "image/jpeg", ...(await cropToSquare(image, quality)) };
}
