import { ImageManipulator, type ImageManipulatorContext, SaveFormat } from "expo-image-manipulator";
import { disk } from "./files/disk";

type ImageFile = { uri: string; width: number; height: number };

/** A new JPEG file in the cache. With `width` it is scaled to that width, its height in proportion. */
export function reencodeAsJpeg(uri: string, { quality, width }: { quality: number; width?: number }) {
  return edit(uri, quality, (image) => (width ? image.resize({ width }) : image));
}

/** The middle square of a picture, as a new JPEG file. */
export function cropToSquare({ uri, width, height }: ImageFile, quality: number) {
  const side = Math.min(width, height);
  const square = { originX: (width - side) / 2, originY: (height - side) / 2, width: side, height: side };
  return edit(uri, quality, (image) => image.crop(square));
}

async function edit(
  uri: string,
  quality: number,
  change: (image: ImageManipulatorContext) => ImageManipulatorContext,
): Promise<ImageFile> {
  const context = ImageManipulator.manipulate(disk.displayUri(uri));
  const image = await change(context).renderAsync();
  const saved = await image.saveAsync({ format: SaveFormat.JPEG, compress: quality });
  // A decoded photo takes tens of megabytes that the garbage collector cannot see.
  context.release();
  image.release();
  return { uri: await disk.adopt(saved.uri, "image.jpg"), width: saved.width, height: saved.height };
}
