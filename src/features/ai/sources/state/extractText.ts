/*
 * Checks that a source's file exists, reads it as base64 within a time limit and sends it to the
 * extractor for its type.
 */
import { extractDOCX, extractPDF, performOCR } from "@/backend/ai/extraction";
import { recordOf } from "@/lib/looseValues";
import { withTimeLimit } from "@/lib/time";
import { fileExists, readBase64 } from "@/platform/files/fileSystem";
import type { TalyxDocument } from "../../storage/sourceRecords";
import { inaccessibleFile } from "../../storage/sourceStorage";

const READ_TIMEOUT_MS = 30_000;

const EXTRACTORS = { pdf: extractPDF, docx: extractDOCX, image: performOCR };

const readInTime = (uri: string) =>
  withTimeLimit(readBase64(uri), READ_TIMEOUT_MS).catch((error) => {
    // Only the timeout gets its own wording; other failures pass through unchanged. The limit
    // covers reading the file, not the extractor's call.
    throw recordOf(error).name === "TimeoutError" ? new Error("La conversión del archivo tardó demasiado.") : error;
  });

/** Has the AI service read the notebook's copy of a source. */
export async function extractText({ uri, name, type = "", fileType }: TalyxDocument): Promise<string> {
  if (!uri || !fileExists(uri)) throw inaccessibleFile(name);
  const base64 = await readInTime(uri);
  if (!base64) throw new Error(`No se pudo leer el contenido de "${name}".`);
  // Has to come before the lookup, as `EXTRACTORS` has no entry for this type.
  if (fileType === "unknown") throw new Error("Tipo de archivo no compatible.");
  return (await EXTRACTORS[fileType]({ base64, fileName: name, mimeType: type })).text;
}
