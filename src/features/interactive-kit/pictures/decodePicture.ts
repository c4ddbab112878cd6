import { type SkImage, Skia } from "@shopify/react-native-skia";

async function readData(uri: string) {
  if (!/^https?:/i.test(uri)) return Skia.Data.fromURI(uri);
  // The engine's own download does not report every failure, and the caller would wait for ever.
  const response = await fetch(uri);
  if (!response.ok) throw new Error(`The picture could not be loaded (${response.status})`);
  return Skia.Data.fromBytes(new Uint8Array(await response.arrayBuffer()));
}

export async function decodePicture(uri: string): Promise<SkImage> {
  const image = Skia.Image.MakeImageFromEncoded(await readData(uri));
  if (!image?.width() || !image.height()) throw new Error("The picture could not be decoded");
  return image;
}
