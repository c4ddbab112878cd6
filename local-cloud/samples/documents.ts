/*
 * Adds two sample PDFs, a one-page surgical checklist and a longer manual whose pages are made
 * from the article texts.
 */
import type { Cloud } from "../cloud";
import { addPdf, type PdfPage } from "./builders/pdf";
import { ARTICLES } from "./catalog/articleTexts";
import { pdfKeys } from "./ids";

const CHECKLIST: PdfPage = [
  "Lista de verificación quirúrgica",
  "lamp",
  "Antes de la anestesia. Confirma la identidad del paciente, el procedimiento, el sitio y el consentimiento. Revisa las alergias, la vía aérea y el riesgo de sangrado.",
  "Antes de la incisión. Todo el equipo se presenta. Se repasan los pasos críticos, la profilaxis antibiótica y los estudios de imagen.",
  "Antes de salir del quirófano. Se completa el recuento de gasas e instrumentos, se etiquetan las muestras y se acuerda el plan de recuperación.",
];

const MANUAL_PAGES = 10;

export function addDocuments(cloud: Cloud) {
  // Takes up to ten articles, one page apiece. The pattern skips the second cell of the article's
  // heading and keeps title, subject and body texts, the same order as in `CHECKLIST`.
  const chapters = ARTICLES.slice(0, MANUAL_PAGES).map(
    ([[title, , subject], ...texts]): PdfPage => [title, subject, ...texts],
  );
  addPdf(cloud, pdfKeys.onePage, "Cirugía segura", [CHECKLIST]);
  addPdf(cloud, pdfKeys.long, "Manual de guardia", chapters);
}
