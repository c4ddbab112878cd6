/*
 * Gets the text out of PDF, DOCX and image files through the AI service. One factory makes the
 * three functions, which differ in path, error label and the body member that holds the file.
 */
import { textOf } from "@/lib/looseValues";
import type { TalyxPath } from "./exchange";
import { LONG_TIMEOUT_MS, talyxJsonPost } from "./transport";

export interface EncodedFile {
  base64: string;
  fileName: string;
  mimeType: string;
}

function extraction(path: TalyxPath, contentMember: string, errorLabel: string) {
  return async ({ base64, fileName, mimeType }: EncodedFile): Promise<{ text: string }> => {
    const body = { [contentMember]: base64, fileName, mimeType };
    const answer = await talyxJsonPost(path, body, { timeoutMs: LONG_TIMEOUT_MS, errorLabel });
    // An answer without text gives an empty string and no error, so callers must expect one.
    return { text: textOf(answer.text) ?? "" };
  };
}

export const extractPDF = extraction("extract-pdf", "pdfBase64", "Error al procesar PDF.");
export const extractDOCX = extraction("extract-docx", "docxBase64", "Error al procesar DOCX.");
export const performOCR = extraction("ocr", "imageBase64", "Error al procesar imagen.");
