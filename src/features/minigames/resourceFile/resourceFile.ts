/*
 * Reads the settings of a file chapter into the texts, picture and PDF reference its screen needs,
 * with a default for each text except the subtitle.
 */
import { normalizeMiniGameColor } from "@/features/interactive-kit/colors";
import { firstNonEmpty, firstText } from "@/features/interactive-kit/content";
import type { UnknownRecord } from "@/lib/json";
import { readPdf } from "./storedPdf";

export function readResourceFile(fields: UnknownRecord) {
  // With only a contentTitle of "Guía", the heading falls back to "Titulo del archivo", while the
  // viewer's title and the description both read "Guía".
  return {
    pdf: readPdf(firstNonEmpty(fields.pdf, fields.file)),
    title: firstText(fields.title, "Titulo del archivo"),
    viewerTitle: firstText(fields.title, fields.contentTitle, "Material"),
    subtitle: firstText(fields.subtitle),
    description: firstText(fields.contentTitle, fields.description, "Descripcion del archivo para descargar"),
    illustration: firstNonEmpty(fields.illustrationImg, fields.img),
    backgroundColor: normalizeMiniGameColor(firstNonEmpty(fields.bgColor, fields.backgroundColor), "#E8E8E0"),
  };
}
