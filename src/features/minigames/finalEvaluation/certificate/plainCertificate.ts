/*
 * Builds a complete HTML page for a certificate from a title and the data of one certificate. The
 * colours are written into the style text once, when the module loads, while the texts are filled
 * in on each call. Title, name, grade and id pass through escapeHtml, so a name such as "A < B"
 * shows as typed and can't break the markup.
 */
import { type CertificateData, shortCertificateDate } from "@/features/certificates/certificateTexts";
import { MINI_COLORS } from "@/features/interactive-kit/colors";
import { escapeHtml } from "@/lib/html";

/**
 * Taken out up front because STYLE below is a plain string that reads them as soon as the module
 * is evaluated.
 */
const { green, ink, blue, muted } = MINI_COLORS;

// The frame is pinned to the paper's edges: a height in "vh" spills onto a second page in some print engines.
const STYLE = `
  @page { margin: 0; }
  body { margin: 0; background: #fff; color: ${ink}; font-family: Helvetica, Arial, sans-serif; }
  main { position: absolute; top: 0; right: 0; bottom: 0; left: 0; display: flex; flex-direction: column;
    align-items: center; justify-content: center; padding: 48pt; border: 18pt solid ${green}; text-align: center; }
  p { margin: 10pt 0; font-size: 15pt; }
  h1 { margin: 10pt 0 36pt; font-size: 34pt; }
  .kicker { color: ${blue}; font-size: 11pt; font-weight: bold; letter-spacing: 3pt; text-transform: uppercase; }
  .name { min-width: 70%; padding-bottom: 10pt; border-bottom: 2pt solid ${ink}; font-size: 30pt; font-weight: bold; }
  .grade { margin-top: 28pt; color: ${green}; font-size: 20pt; font-weight: bold; }
  footer { position: absolute; right: 30pt; bottom: 24pt; left: 30pt; display: flex; justify-content: space-between;
    color: ${muted}; font-size: 10pt; }`;

/** The page to print for a game that has no usable template. */
export function plainCertificateHtml(title: string, { id, username, grade, createdAt }: CertificateData): string {
  // A username or grade of null or undefined becomes an empty text instead of the word "null". A
  // grade of 0 survives, since ?? doesn't replace it, and prints as 0%.
  return `<!DOCTYPE html>
<html lang="es">
  <head><meta charset="utf-8"><style>${STYLE}</style></head>
  <body>
    <main>
      <p class="kicker">Ozmi aprendizaje interactivo</p>
      <h1>${escapeHtml(title)}</h1>
      <p>Se otorga el presente certificado a</p>
      <p class="name">${escapeHtml(username ?? "")}</p>
      <p>por aprobar la evaluación final de esta experiencia interactiva.</p>
      <p class="grade">Calificación: ${escapeHtml(String(grade ?? ""))}%</p>
      <footer><span>ID ${escapeHtml(id)}</span><span>${shortCertificateDate(createdAt)}</span></footer>
    </main>
  </body>
</html>`;
}
