import { getStaticUrlPdf } from "@/backend/storage/objects";
import { cacheDirectory, writeBase64 } from "@/platform/files/fileSystem";
import type { CertificateData } from "./certificateTexts";
import type { CertificateSettings } from "./drawCertificate";

/** A storage reference, with or without a signed address; or an address or a storage key as text. */
export type CertificateTemplate = { key?: string | null; url?: string | null } | string;

/**
 * Draws a certification on a template and returns the path of the file. Null when there is nothing to draw or nothing
 * to draw on; rejects when the template cannot be downloaded or used.
 */
export async function createCertificationPdfNative(
  template: CertificateTemplate | null | undefined,
  certification: CertificateData | null | undefined,
  settings: CertificateSettings = {},
): Promise<string | null> {
  if (!template || !certification) return null;
  const bytes = await downloadTemplate(template);
  if (!bytes) return null;

  // The PDF library and the QR encoder are large, and few runs of the app need them.
  const { drawCertificate } = await import("./drawCertificate");
  const uri = `${cacheDirectory}Certificado_${certification.id}.pdf`;
  writeBase64(uri, await drawCertificate(bytes, certification, settings));
  return uri;
}

async function downloadTemplate(template: CertificateTemplate): Promise<ArrayBuffer | null> {
  if (typeof template === "string") {
    return downloadTemplate(template.startsWith("http") ? { url: template } : { key: template });
  }
  const address = template.url || (await getStaticUrlPdf(template.key));
  if (!address) return null;

  let response = await fetch(address);
  if (!response.ok && template.url) {
    // An address signed when a game was opened may have expired by its end.
    const signedAgain = await getStaticUrlPdf(template.key);
    if (signedAgain) response = await fetch(signedAgain);
  }
  if (!response.ok) throw new Error(`No se pudo descargar plantilla PDF: ${response.status}`);
  return response.arrayBuffer();
}
