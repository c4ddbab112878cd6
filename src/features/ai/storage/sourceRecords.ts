import { numberOf, readList, recordOf, textOf } from "@/lib/looseValues";

export const PDF_TYPE = "application/pdf";
export const DOCX_TYPE = "application/vnd.openxmlformats-officedocument.wordprocessingml.document";

/** A file that the user added to a notebook. */
export interface TalyxDocument {
  id: string;
  name: string;
  /** The MIME type. */
  type?: string;
  fileType: "pdf" | "docx" | "image" | "unknown";
  /** The notebook's copy of the file. Files are not in the cloud copy, so another device has none. */
  uri: string | null;
  extractedText: string;
  createdAt: number;
  status: "processing" | "ready" | "error";
  error: string | null;
}

export interface SourceSelection {
  selectedIds: string[];
  useAll: boolean;
}

export function getDocumentFileType(mimeType = ""): TalyxDocument["fileType"] {
  if (mimeType === PDF_TYPE) return "pdf";
  if (mimeType === DOCX_TYPE) return "docx";
  return mimeType.startsWith("image/") ? "image" : "unknown";
}

export function getDocumentExtension(name = "", mimeType = ""): string {
  const named = /\.(\w+)$/.exec(name)?.[1];
  if (named) return named.toLowerCase();
  const fileType = getDocumentFileType(mimeType);
  if (fileType === "pdf" || fileType === "docx") return fileType;
  return ["png", "webp", "gif"].find((format) => mimeType.includes(format)) ?? (fileType === "image" ? "jpg" : "bin");
}

export function readDocument(value: unknown): TalyxDocument | null {
  const stored = recordOf(value);
  const id = textOf(stored.id);
  if (!id) return null;
  const type = textOf(stored.type) ?? undefined;
  const { status } = stored;
  return {
    ...stored,
    id,
    name: textOf(stored.name) ?? "",
    type,
    fileType: getDocumentFileType(type),
    uri: textOf(stored.uri),
    extractedText: textOf(stored.extractedText) ?? "",
    createdAt: numberOf(stored.createdAt) ?? 0,
    status: status === "ready" || status === "processing" ? status : "error",
    error: textOf(stored.error),
  };
}

/** Only the device that holds a source's file gets it ready, and only that device has a use for the file's address. */
export function combineSources(held: TalyxDocument, stored: TalyxDocument): TalyxDocument {
  return stored.status === "ready" && held.status !== "ready" ? { ...stored, uri: held.uri } : held;
}

export function readSelection(value: unknown): SourceSelection {
  const { selectedIds, useAll } = recordOf(value);
  return { selectedIds: readList(selectedIds, textOf), useAll: Boolean(useAll) };
}
