import type { Color, PDFFont, PDFPage } from "@cantoo/pdf-lib";
import { create as createQrCode } from "qrcode";
import { warn } from "@/lib/log";
import {
  asCertificateFields,
  type CertificateField,
  drawXForAlign,
  fitTextSize,
  hexToPdfRgb,
  resolveFieldMaxWidth,
} from "./certificateFields";
import {
  type CertificateData,
  fixedLayout,
  type PlacedText,
  qrUrlForCertificate,
  resolveCertificateFieldText,
} from "./certificateTexts";

export type CertificateSettings = { certificate_fontColor?: unknown; certificate_fields?: unknown };

/** The template with the certification written on its first page, as Base64. */
export async function drawCertificate(
  template: ArrayBuffer,
  data: CertificateData,
  settings: CertificateSettings,
): Promise<string> {
  // Printing loads it this way too. What two late modules import directly, a browser is sent before the first screen.
  const { PDFDocument, rgb, StandardFonts } = await import("@cantoo/pdf-lib");
  const pdf = await PDFDocument.load(new Uint8Array(template));
  const [page] = pdf.getPages();
  if (!page) throw new Error("La plantilla de certificado no tiene páginas.");
  const font = await pdf.embedFont(StandardFonts.Helvetica);

  const configured = asCertificateFields(settings.certificate_fields);
  const origin = configured ? page.getCropBox() : { x: 0, y: 0 };
  const fields =
    configured?.map((field) => ({ ...field, text: resolveCertificateFieldText(field.key, data) })) ??
    fixedLayout(data, page.getWidth());

  for (const field of fields.filter(({ enabled }) => enabled)) {
    const isQr = field.key === "qr";
    const color = hexToPdfRgb(field.color ?? (isQr ? "#000" : settings.certificate_fontColor), rgb);
    try {
      if (isQr) drawQrCode(page, qrUrlForCertificate(data.id), field, origin, color, rgb(1, 1, 1));
      else if (field.text) drawField(page, font, field, origin, color);
    } catch (error) {
      const message = isQr ? "[certificate] QR generation failed" : "[certificate] field render failed";
      warn(message, { key: field.key, error });
    }
  }
  return pdf.saveAsBase64();
}

type Point = { x: number; y: number };

function drawField(page: PDFPage, font: PDFFont, field: PlacedText, origin: Point, color: Color) {
  const text = printable(field.text, font);
  const size = fitTextSize(font, text, field.size, resolveFieldMaxWidth(field, page.getWidth()));
  const x = origin.x + drawXForAlign(field.x, font.widthOfTextAtSize(text, size), field.align);
  page.drawText(text, { x, y: origin.y + field.y, size, font, color });
}

/** The letters that are no other letter with an accent. */
const NEAREST_LETTERS: Record<string, string> = {
  ...{ Ł: "L", Đ: "D", Ħ: "H", Ŧ: "T", Ŋ: "N", Ə: "E" },
  ...{ ł: "l", đ: "d", ħ: "h", ŧ: "t", ŋ: "n", ə: "e", ı: "i", ĸ: "k" },
};

/** Helvetica has the Western European letters only. Any other becomes the nearest of them, or is left out. */
function printable(text: string, font: PDFFont): string {
  const known = new Set(font.getCharacterSet());
  const isKnown = (letter: string) => known.has(letter.codePointAt(0) ?? 0);
  return [...text.normalize("NFC")]
    .flatMap((letter) => (isKnown(letter) ? letter : [...(NEAREST_LETTERS[letter] ?? letter.normalize("NFD"))]))
    .filter(isKnown)
    .join("");
}

function drawQrCode(
  page: PDFPage,
  address: string,
  field: CertificateField,
  origin: Point,
  color: Color,
  white: Color,
) {
  const { modules } = createQrCode(address, { errorCorrectionLevel: "M" });
  const [x, y] = [origin.x + field.x, origin.y + field.y];
  // One module of white on every side lets a camera find the code on a dark template.
  const cell = field.size / (modules.size + 2);
  page.drawRectangle({ x, y, width: field.size, height: field.size, color: white });
  for (let row = 0; row < modules.size; row++) {
    for (let column = 0; column < modules.size; column++) {
      if (!modules.get(row, column)) continue;
      const corner = { x: x + (column + 1) * cell, y: y + (modules.size - row) * cell };
      page.drawRectangle({ ...corner, width: cell, height: cell, color });
    }
  }
}
