/*
 * Opens the device's document or photo picker and turns the choice into an Upload for the
 * assignment. Both paths check the size before they build the upload, and a picker that throws is
 * logged and also ends as null, so the caller has a single empty case to handle.
 */
import { warn } from "@/lib/log";
import { showAlert } from "@/platform/dialogs";
import { pickDocuments, pickImage as pickPhoto, requestImagePermission } from "@/platform/pickers";
import { DOCUMENT_TYPES, documentUpload, photoUpload } from "../../upload/pickUpload";
import type { Upload } from "../../upload/uploads";
import { validateFileSize } from "./assignmentRules";

// Each gives null when the user cancels, or has been told why nothing was picked.

const SIZE_LIMIT = "Máximo permitido: 10MB";

/**
 * Returns null so that a caller can alert and give its result in one expression.
 */
function refuse(title: string, message: string): null {
  showAlert(title, message);
  return null;
}

export async function pickDocument(chosen: readonly Upload[]): Promise<Upload | null> {
  try {
    // Only the first document is used, and an empty result counts as a cancel.
    const [file] = await pickDocuments({ types: [...DOCUMENT_TYPES, "application/zip"] });
    if (!file) return null;
    // Duplicates are told by name alone, so the same name from another folder is refused too.
    if (chosen.some(({ name }) => name === file.name))
      return refuse("Archivo duplicado", "Este archivo ya fue agregado.");
    // A document of unknown size is refused like one over the limit.
    return validateFileSize(file.size) ? documentUpload(file) : refuse("Archivo muy grande", SIZE_LIMIT);
  } catch (error) {
    warn("[assignment] the document could not be picked", { error });
    return refuse("Error", "No se pudo seleccionar el documento");
  }
}

export async function pickImage(): Promise<Upload | null> {
  try {
    if (!(await requestImagePermission("library"))) {
      return refuse(
        "Permiso requerido",
        "Necesitamos acceso a tus fotos para subir una imagen. Actívalo desde Ajustes.",
      );
    }
    const photo = await pickPhoto({ quality: 0.8, crop: "free" });
    if (!photo) return null;
    return validateFileSize(photo.size ?? 0) ? photoUpload(photo) : refuse("Imagen muy grande", SIZE_LIMIT);
  } catch (error) {
    warn("[assignment] the picture could not be picked", { error });
    return refuse("Error", "No se pudo seleccionar la imagen");
  }
}
