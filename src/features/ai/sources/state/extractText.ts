import { extractDOCX, extractPDF, performOCR } from "@/backend/ai/extraction";
import { fileExists, readBase64 } from "@/platform/files/fileSystem";
import type { TalyxDocument } from "../../storage/sourceRecords";
import { inaccessibleFile } from "../../storage/sourceStorage";

const READ_TIMEOUT_MS = 30_000;

const EXTRACTORS = { pdf: extractPDF, docx: extractDOCX, image: performOCR };

function readInTime(uri: string): Promise<string> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error("La conversión del archivo tardó demasiado.")), READ_TIMEOUT_MS);
    readBase64(uri)
      .then(resolve, reject)
      .finally(() => clearTimeout(timer));
  });
}

/** Has the AI service read the notebook's copy of a source. */
export async function extractText({ uri, name, type = "", fileType }: TalyxDocument): Promise<string> {
  if (!uri || !fileExists(uri)) throw inaccessibleFile(name);
  const base64 = await readInTime(uri);
  if (!base64) throw new Error(`No se pudo leer el contenido de "${name}".`);
  if (fileType === "unknown") throw new Error("Tipo de archivo no compatible.");
  return (await EXTRACTORS[fileType]({ base64, fileName: name, mimeType: type })).text;
}
