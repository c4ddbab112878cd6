import { fromByteArray } from "base64-js";
import { getPresignedUrl } from "@/backend/storage/objects";
import { ignore } from "@/lib/errors";
import { present } from "@/lib/lists";
import { warn } from "@/lib/log";
import { safeWebAddress } from "@/lib/safeAddress";
import { DownloadRefusedError, downloadWithProgress } from "@/platform/files/download";
import { documentDirectory, readBase64 } from "@/platform/files/fileSystem";
import { deleteFileOrDirectory } from "@/platform/files/localFiles";
import { looksLikePdf } from "@/ui/pdf/pdfSignature";
import { describeRefusal, type LessonPdfSource, localFileName, parseS3Keys, snippetOf } from "./lessonPdfRules";

export type LessonPdfResult =
  { status: "ready"; uri: string; base64: string } | { status: "error"; message: string; diagnostic?: string };

type Run = { signal: AbortSignal; onPercent: (percent: number) => void };

/** Tries the address and then each key, until one of them gives a PDF. */
export async function fetchLessonPdf({ s3Keys, s3Key, url }: LessonPdfSource, run: Run): Promise<LessonPdfResult> {
  const keys = parseS3Keys(s3Keys ?? [s3Key]);
  const address = safeWebAddress(url);
  const name = keys[0] ?? address;
  if (!name) return { status: "error", message: "Faltan datos para descargar el PDF." };

  const candidates = present([address, ...(await Promise.all(keys.map(getPresignedUrl)))]);
  if (candidates.length === 0) return { status: "error", message: "No se pudo generar la URL firmada del PDF." };

  const uri = documentDirectory + localFileName(name);
  let snippet = "";
  for (const candidate of candidates) {
    if (run.signal.aborted) break;
    const base64 = await tryOne(candidate, uri, run).catch(() => "");
    if (looksLikePdf(base64)) return { status: "ready", uri, base64 };
    snippet = snippetOf(base64) || snippet;
  }
  return { status: "error", ...describeRefusal(snippet) };
}

/** Whatever the address answers, as Base64. */
async function tryOne(address: string, uri: string, { signal, onPercent }: Run): Promise<string> {
  await deleteFileOrDirectory(uri).catch(ignore);
  try {
    await downloadWithProgress(
      address,
      uri,
      // 100 is kept for a file that has proved to be a PDF.
      (progress) =>
        onPercent(Math.min(99, Math.round((progress.totalBytesWritten / progress.totalBytesExpectedToWrite) * 100))),
      { signal },
    );
    return await readBase64(uri);
  } catch (error) {
    if (!signal.aborted) warn("[Lesson] the PDF could not be downloaded", { error });
    if (!(error instanceof DownloadRefusedError)) throw error;
    // A phone's downloader throws away the body of a refusal, which is where the server says why.
    const response = await fetch(address, { signal });
    const body = response.ok ? "" : fromByteArray(new Uint8Array(await response.arrayBuffer()));
    return looksLikePdf(body) ? "" : body;
  }
}
