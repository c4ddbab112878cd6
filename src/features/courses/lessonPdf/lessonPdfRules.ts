import { toByteArray } from "base64-js";
import { parseJson } from "@/lib/json";

/** Where the PDF is: under one of several storage keys (a JSON list), under one key, or at an address. */
export type LessonPdfSource = { s3Keys?: string; s3Key?: string; url?: string };

export function parseS3Keys(value: string | readonly unknown[] | undefined): string[] {
  if (typeof value !== "string") {
    return (value ?? []).filter((key): key is string => typeof key === "string" && key !== "");
  }
  const text = value.trim();
  const list = parseJson(text);
  return parseS3Keys(Array.isArray(list) ? list : [text]);
}

function hashString(text: string): string {
  let hash = 0;
  for (let at = 0; at < text.length; at++) hash = (hash * 31 + text.charCodeAt(at)) | 0;
  return Math.abs(hash).toString(36);
}

/** Without the query, every signed address of one object gives the same file. */
export function localFileName(keyOrUrl: string): string {
  return `lesson-pdf-${hashString(keyOrUrl.split("?")[0] || keyOrUrl)}.pdf`;
}

export function sanitizeFilename(title: string): string {
  return (
    title
      .replace(/[^\wáéíóúñü -]/gi, "")
      .trim()
      .slice(0, 60) || "archivo"
  );
}

/** The start of a file that should have been a PDF, with each byte read as one character. */
export function snippetOf(base64: string): string {
  return String.fromCharCode(...toByteArray(base64.slice(0, 800))).trim();
}

/** Storage explains a refusal in XML. */
export function describeRefusal(snippet: string): { message: string; diagnostic: string } {
  const code = /<Code>([^<]*)/i.exec(snippet)?.[1];
  const reason = /<Message>([^<]*)/i.exec(snippet)?.[1];
  return {
    message: code && reason ? `${code}: ${reason}` : "No se encontró un PDF válido en las rutas probadas.",
    diagnostic: snippet || "(sin respuesta del servidor)",
  };
}
