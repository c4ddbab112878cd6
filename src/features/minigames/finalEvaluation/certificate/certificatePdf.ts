/*
 * Gathers the design of a certificate and turns it into a PDF. Settings are looked up first in the
 * chapter and then in the template found for the game, field by field, so a chapter may override
 * one and inherit the rest. Drawing tries the native template first and falls back to a printed
 * HTML page; failures are logged and reported as null, not thrown.
 */
import type { CertificateData } from "@/features/certificates/certificateTexts";
import { type CertificateTemplate, createCertificationPdfNative } from "@/features/certificates/createCertificationPdf";
import type { CertificateSettings } from "@/features/certificates/drawCertificate";
import { firstNonEmpty, firstText } from "@/features/interactive-kit/content";
import type { ResolvedCertificateTemplate } from "@/features/interactive-kit/contract";
import type { UnknownRecord } from "@/lib/json";
import { warn } from "@/lib/log";
import { recordOf } from "@/lib/looseValues";
import { printHtmlToPdf } from "@/platform/print";
import { plainCertificateHtml } from "./plainCertificate";

interface CertificateDesign {
  title: string;
  template: CertificateTemplate | null;
  settings: CertificateSettings;
}

/**
 * A template may be a plain string, kept as it is, or an object, reduced to its key and url as
 * text. An empty value means no template.
 */
function readTemplate(value: unknown): CertificateTemplate | null {
  if (!value) return null;
  const { key, url } = recordOf(value);
  return typeof value === "string" ? value : { key: firstText(key), url: firstText(url) };
}

/** What the chapter says of its certificate wins over the template that the player found in the game. */
export function readCertificateDesign(
  own: UnknownRecord,
  found: ResolvedCertificateTemplate | null,
): CertificateDesign {
  // The empty object lets the lookups below run when no template was found.
  const shared = found?.settings ?? {};
  return {
    title: firstText(own.certificateTitle, shared.certificateTitle, own.evaluationTitle, own.title, "Certificado Ozmi"),
    template: readTemplate(firstNonEmpty(own.certificate_template, own.certificateTemplate, found?.template)),
    settings: {
      certificate_fields: firstNonEmpty(own.certificate_fields, shared.certificate_fields),
      certificate_fontColor: firstNonEmpty(own.certificate_fontColor, shared.certificate_fontColor),
    },
  };
}

/**
 * Returning null, not rethrowing, is what lets the caller's || go on to the next way of drawing.
 */
function logFailure(error: unknown) {
  warn("[QuestionSetGame] the certificate could not be drawn", { error });
  return null;
}

/** The template filled in, else a plain printed page. Null when neither could be made. */
export async function buildCertificatePdfUri(design: CertificateDesign, data: CertificateData): Promise<string | null> {
  // The native call is awaited inside the brackets, so a rejection and an empty result both lead
  // to the plain page. Without that await the promise itself would be truthy and the fallback
  // would never run.
  return (
    (await createCertificationPdfNative(design.template, data, design.settings).catch(logFailure)) ||
    printHtmlToPdf(plainCertificateHtml(design.title, data)).catch(logFailure)
  );
}
