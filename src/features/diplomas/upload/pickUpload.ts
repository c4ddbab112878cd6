/*
 * Turns what the device's pickers return into Upload records. Errors and a refused permission are
 * dealt with here by an alert, so callers only have to tell an upload from null.
 */
import { warn } from "@/lib/log";
import { showAlert } from "@/platform/dialogs";
import { type PickedFile, pickDocuments, pickImage as pickPhoto, requestImagePermission } from "@/platform/pickers";
import type { Upload } from "./uploads";

export const DOCUMENT_TYPES = [
  "application/pdf",
  "image/*",
  "application/msword",
  "application/vnd.openxmlformats-officedocument.wordprocessingml.document",
];

/**
 * Without a MIME type the file is sent as a generic binary and does not count as an image;
 * "image/png" does.
 */
export function documentUpload({ uri, name, mimeType: type = "application/octet-stream" }: PickedFile): Upload {
  return { uri, name, type, isImage: type.startsWith("image/") };
}

export function photoUpload({ uri }: { uri: string }): Upload {
  return { uri, name: `Image-${Date.now()}.jpg`, type: "image/jpeg", isImage: true };
}

// Each picker gives null when the user cancels, or has been told why nothing was picked.

export async function pickDocument(): Promise<Upload | null> {
  try {
    const [file] = await pickDocuments({ types: DOCUMENT_TYPES });
    // An empty result leaves `file` undefined, which becomes null here.
    return file ? documentUpload(file) : null;
  } catch (error) {
    warn("Error picking document:", { error });
    showAlert("Error", "Failed to pick document");
    return null;
  }
}

export async function pickImage(): Promise<Upload | null> {
  try {
    // A refused permission returns before the picker opens.
    if (!(await requestImagePermission("library"))) {
      showAlert("Permission Denied", "You need to grant permission to access your photos");
      return null;
    }
    const photo = await pickPhoto({ quality: 0.8, crop: "free" });
    // `&&` passes a null photo straight on.
    return photo && photoUpload(photo);
  } catch (error) {
    warn("Error picking image:", { error });
    showAlert("Error", "Failed to pick image");
    return null;
  }
}
