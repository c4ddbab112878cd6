/*
 * Turns an address into a decoded Skia image, or lends its pixels to a callback and then frees it.
 */
import { AlphaType, ColorType, type SkImage, Skia } from "@shopify/react-native-skia";
import type { PixelSource } from "./imageColors";

async function readData(uri: string) {
  if (!/^https?:/i.test(uri)) return Skia.Data.fromURI(uri);
  // The engine's own download does not report every failure, and the caller would wait for ever.
  const response = await fetch(uri);
  // fetch resolves even for a 404, so the status has to be checked before the body is taken for a
  // picture.
  if (!response.ok) throw new Error(`The picture could not be loaded (${response.status})`);
  return Skia.Data.fromBytes(new Uint8Array(await response.arrayBuffer()));
}

/**
 * The caller owns the image that comes back. Bytes that do not decode, or a picture without width
 * or height, reject instead.
 */
export async function decodePicture(uri: string): Promise<SkImage> {
  const image = Skia.Image.MakeImageFromEncoded(await readData(uri));
  if (!image?.width() || !image.height()) throw new Error("The picture could not be decoded");
  return image;
}

/**
 * Unpremultiplied RGBA gives four bytes per pixel, with colours not darkened by their opacity.
 */
function readImagePixels(image: SkImage, x: number, y: number, width: number, height: number) {
  const layout = { width, height, colorType: ColorType.RGBA_8888, alphaType: AlphaType.Unpremul };
  const pixels = image.readPixels(x, y, { ...image.getImageInfo(), ...layout });
  return pixels && pixels.length >= 4 ? pixels : null;
}

/** Decodes a picture only for as long as `look` reads it. */
export async function withPixels<Result>(uri: string, look: (picture: PixelSource) => Result): Promise<Result> {
  const image = await decodePicture(uri);
  try {
    // `look` has to finish synchronously: a promise it returned would still be running when the
    // image is disposed.
    return look({ width: image.width(), height: image.height(), read: (...area) => readImagePixels(image, ...area) });
  } finally {
    image.dispose();
  }
}
