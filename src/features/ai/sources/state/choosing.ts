/*
 * Runs the system pickers and turns what they give into a choice: a notice, files to add, or null
 * when there is nothing to act on. Size and number are checked at once, while compressing an image
 * is put off until the caller asks for the files.
 */
import { warn } from "@/lib/log";
import { showAlert } from "@/platform/dialogs";
import { reencodeAsJpeg } from "@/platform/imageEditing";
import {
  type ImageSource,
  type PickedFile,
  type PickedImage,
  pickDocuments,
  pickImage,
  requestImagePermission,
} from "@/platform/pickers";
import { DOCX_TYPE, PDF_TYPE } from "../../storage/sourceRecords";

/**
 * 10,485,760 bytes; a file of exactly this size still passes.
 */
const MAX_BYTES = 10 * 1024 * 1024;
const CAPTURE_QUALITY = 0.8;
const JPEG_QUALITY = 0.6;
const MAX_IMAGE_WIDTH = 1500;

const PERMISSION_NEEDED = {
  camera: "Necesitamos acceso a la cámara para tomar fotos.",
  library: "Necesitamos acceso a tus fotos para adjuntar imágenes.",
};

/** What came of a picker that was not cancelled: something to tell the user, files to add, or both. */
export interface Choice {
  notice: string | null;
  /** It may take a while, so it runs once the pick shows as busy. */
  getFiles?: () => Promise<PickedFile[]>;
}

/**
 * A picker may report no size, which counts as 0 and so passes.
 */
const isTooLarge = ({ size = 0 }: { size?: number }) => size > MAX_BYTES;

export async function chooseFiles(freeSlots: number): Promise<Choice | null> {
  const chosen = await pickDocuments({ types: [PDF_TYPE, DOCX_TYPE, "image/*"], multiple: true, copyToCache: false });
  if (chosen.length === 0) return null;

  // Only files that fit are checked for size. With 2 free slots and 4 chosen, the last 2 are
  // dropped unchecked.
  const files = chosen.slice(0, freeSlots);
  // One file that is too large turns down the whole pick, since these choices carry no `getFiles`.
  const tooLarge = files.filter(isTooLarge).length;
  if (tooLarge === 1) return { notice: "Un archivo excede el limite de 10 MB." };
  if (tooLarge > 1) return { notice: `${tooLarge} archivos exceden el limite de 10 MB.` };

  const room = `${freeSlots} ${freeSlots > 1 ? "documentos" : "documento"}`;
  const overflow = `Solo se pueden agregar ${room} más. Se procesarán los primeros ${files.length}.`;
  return { notice: chosen.length > freeSlots ? overflow : null, getFiles: async () => files };
}

async function compress({ uri, name, width, mimeType = "image/jpeg" }: PickedImage): Promise<PickedFile> {
  // Drops only the last extension, so "a.b.png" gives "a.b"; a nameless image is named after the
  // time.
  const stem = (name || `image_${Date.now()}`).replace(/\.[^.]*$/, "");
  try {
    const options = { quality: JPEG_QUALITY, width: width > MAX_IMAGE_WIDTH ? MAX_IMAGE_WIDTH : undefined };
    return { uri: (await reencodeAsJpeg(uri, options)).uri, name: `${stem}.jpg`, mimeType: "image/jpeg" };
  } catch (error) {
    // A failed compression does not end the pick: the original goes on, with an extension taken
    // from its type.
    warn("Image compression failed, using original:", { error });
    return { uri, name: `${stem}.${mimeType.split("/")[1] || "jpg"}`, mimeType };
  }
}

export async function chooseImage(source: ImageSource): Promise<Choice | null> {
  if (!(await requestImagePermission(source))) {
    showAlert("Permiso requerido", PERMISSION_NEEDED[source]);
    return null;
  }
  const image = await pickImage({ source, quality: CAPTURE_QUALITY });
  if (!image) return null;
  // Judged before compression, so the size that the picker reports is what counts.
  if (isTooLarge(image)) return { notice: "La imagen excede el limite de 10 MB." };
  return { notice: null, getFiles: async () => [await compress(image)] };
}
