/*
 * Holds the wording, icons and colours with which a source is shown, and derives its caption and
 * preview from its record.
 */
import type { IconName } from "../Icon";
import type { TalyxDocument } from "../storage/sourceRecords";

/**
 * Characters that count as one page.
 */
const PAGE_LENGTH = 500;
const PREVIEW_LENGTH = 300;

/**
 * Typed as a Record over the file types, so a new type does not compile until it has an entry
 * here. The status table works alike.
 */
export const FILE_TYPES: Record<TalyxDocument["fileType"], { icon: IconName; kind: string; open: string }> = {
  pdf: { icon: "file-pdf-box", kind: "PDF", open: "Abrir PDF" },
  docx: { icon: "file-word-box", kind: "Archivo", open: "Abrir archivo" },
  image: { icon: "image-outline", kind: "Imagen", open: "Abrir imagen" },
  unknown: { icon: "file-document-outline", kind: "Archivo", open: "Abrir archivo" },
};

export const STATUS_BADGES: Record<TalyxDocument["status"], { label: string; color: string; backgroundColor: string }> =
  {
    processing: { label: "Procesando", color: "#ffa726", backgroundColor: "rgba(255,167,38,0.12)" },
    error: { label: "Error", color: "#ef5350", backgroundColor: "rgba(239,83,80,0.12)" },
    ready: { label: "Listo", color: "#00eace", backgroundColor: "rgba(0,234,206,0.12)" },
  };

function formatDate(time: number): string {
  return new Date(time).toLocaleString("es-MX", { day: "numeric", month: "short", hour: "2-digit", minute: "2-digit" });
}

/** When the source was added, and about how long it is. */
export function describeSource({ createdAt, extractedText }: TalyxDocument): string {
  // Rounds up: 1200 characters / 500 = 2.4, shown as 3. Empty text gives 0, and the page part is
  // then left out.
  const pages = Math.ceil(extractedText.length / PAGE_LENGTH);
  return formatDate(createdAt) + (pages > 0 ? ` · ${pages} pags aprox` : "");
}

/** Line breaks would use up the few lines that a row has. */
export const previewOf = ({ extractedText }: TalyxDocument) =>
  extractedText.slice(0, PREVIEW_LENGTH).replace(/\s+/g, " ");
