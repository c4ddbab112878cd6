/*
 * Shares an infographic's file or saves it to the photo library, and tells the user by alert when
 * that is impossible or fails.
 */
import { warn } from "@/lib/log";
import { showAlert } from "@/platform/dialogs";
import { saveToPhotoLibrary } from "@/platform/photoLibrary";
import { canShareFiles, shareFile } from "@/platform/share";

/**
 * Errors are logged and shown here instead of being passed on, so the viewer can start this
 * without awaiting it.
 */
export async function shareInfographic(uri: string): Promise<void> {
  try {
    if (await canShareFiles()) await shareFile(uri);
    else showAlert("Compartir no disponible", "Este dispositivo no soporta compartir.");
  } catch (error) {
    warn("[TalyxStudio] the infographic could not be shared", { error });
    showAlert("Error al compartir", "No se pudo compartir la infografía. Es posible que el archivo ya no exista.");
  }
}

export async function saveInfographic(uri: string): Promise<void> {
  try {
    // False is treated as a refused permission, and other failures arrive as exceptions. Success
    // gets an alert too.
    if (await saveToPhotoLibrary(uri)) showAlert("Guardada", "La infografía se guardó en tu galería.");
    else showAlert("Permiso requerido", "Activa acceso a fotos para guardar la infografía.");
  } catch (error) {
    warn("[TalyxStudio] the infographic could not be saved", { error });
    showAlert("Error al guardar", "No se pudo guardar la infografía. Es posible que el archivo ya no exista.");
  }
}
