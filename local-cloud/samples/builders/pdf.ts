/*
 * Creates sample PDFs and certificate templates, but only on demand. `addPdf` and
 * `addCertificateTemplate` store a function under a key and return a file reference at once; the
 * drawing runs when that function is called. Both kinds start from `newDocument`, which loads the
 * library and supplies the fonts and colours. Coordinates are in PDF points from the bottom left
 * corner, so moving down the page means a smaller `y`.
 */
import type { Cloud } from "../../cloud";
import { drawPicture } from "../../pictures/drawPicture";
import { wrap } from "../../pictures/lettering";
import { file, type Subject } from "./files";

/** One page. The texts are limited to the Western European letters of the built-in PDF fonts. */
export type PdfPage = [heading: string, subject: Subject, ...paragraphs: string[]];

const A4 = { width: 595, height: 842 };
const MARGIN = 56;

// The library takes a while to load, and most runs never open a PDF.
async function newDocument(title: string) {
  const { PDFDocument, StandardFonts, rgb } = await import("@cantoo/pdf-lib");
  const document = await PDFDocument.create();
  document.setTitle(title);
  return {
    document,
    regular: await document.embedFont(StandardFonts.Helvetica),
    bold: await document.embedFont(StandardFonts.HelveticaBold),
    navy: rgb(0.03, 0.08, 0.19),
    teal: rgb(0, 0.68, 0.62),
    white: rgb(1, 1, 1),
    grey: rgb(0.24, 0.28, 0.34),
  };
}

async function samplePdf(title: string, pages: PdfPage[]): Promise<Uint8Array> {
  const { document, regular, bold, navy, teal, grey } = await newDocument(title);
  for (const [index, [heading, subject, ...paragraphs]] of pages.entries()) {
    const page = document.addPage([A4.width, A4.height]);
    // The page index is part of the path, so pages with the same subject still ask for pictures
    // under different paths.
    const illustration = await document.embedJpg(await drawPicture(`pdf/${index}/${subject}-wide.jpg`));
    const height = (A4.width * illustration.height) / illustration.width;
    // An image is placed by its bottom left corner, so subtracting its height makes it touch the
    // top edge.
    page.drawImage(illustration, { x: 0, y: A4.height - height, width: A4.width, height });

    // A cursor shared by the `write` calls below, whose order is therefore the order on the page.
    // Nothing starts a new page, so the paragraphs have to fit above the footer at 36.
    let y = A4.height - height - 24;
    const write = (text: string, font: typeof bold, size: number, color: typeof navy) => {
      for (const line of wrap(text, A4.width - 2 * MARGIN, (part) => font.widthOfTextAtSize(part, size))) {
        // Moves down before drawing because `y` is the text's baseline; a line of size 24 takes
        // 34.8 points.
        y -= size * 1.45;
        page.drawText(line, { x: MARGIN, y, font, size, color });
      }
      y -= 12;
    };
    write(title.toUpperCase(), bold, 10, teal);
    write(heading, bold, 24, navy);
    for (const paragraph of paragraphs) write(paragraph, regular, 14, grey);
    page.drawText(`Ozmi · Página ${index + 1} de ${pages.length}`, {
      x: MARGIN,
      y: 36,
      font: regular,
      size: 9,
      color: grey,
    });
  }
  return document.save();
}

/** Its wording leaves gaps where the app writes the date, the name and the grade in white. */
async function certificateTemplate(title: string): Promise<Uint8Array> {
  const { document, regular, bold, navy, teal, white } = await newDocument("Certificado");
  const [width, height] = [1123, 794];
  const page = document.addPage([width, height]);
  page.drawRectangle({ width, height, color: navy });
  for (let ring = 1; ring <= 7; ring++) {
    // Rings fade as they grow: the first has radius 42 and opacity 0.35, the seventh 294 and 0.05.
    // An eighth would have opacity 0.
    const look = { size: ring * 42, borderColor: teal, borderWidth: 1, borderOpacity: 0.4 - ring * 0.05 };
    page.drawCircle({ x: 0, y: 0, ...look });
    page.drawCircle({ x: width, y: height, ...look });
  }
  page.drawRectangle({ x: 24, y: 24, width: width - 48, height: height - 48, borderColor: teal, borderWidth: 2 });
  // The path runs from -150 to 150, so placing its origin at half the width centres it.
  page.drawSvgPath("M-150 0H-34l10 -12l12 34l14 -52l12 40l8 -10H150", {
    x: width / 2,
    y: height - 84,
    borderColor: teal,
    borderWidth: 2.5,
  });
  // Text is centred unless `right` is given; then it ends at that x, which leaves the space after
  // it free.
  const write = (text: string, y: number, size: number, font = regular, color = white, right?: number) => {
    const length = font.widthOfTextAtSize(text, size);
    page.drawText(text, { x: right ? right - length : (width - length) / 2, y, size, font, color });
  };
  // Ends at x 669, so a date can follow on the same baseline.
  write("Expedido en la Ciudad de México el", 610, 16, regular, white, 669);
  write("CERTIFICADO", 490, 64, bold, teal);
  write("Ozmi reconoce a", 400, 20);
  write("Calificación:", 293, 16, regular, teal, 970);
  write("por haber concluido satisfactoriamente", 262, 16);
  // Drawn as a single line without wrapping, so the title has to fit the page width at size 26.
  write(title, 222, 26, bold);
  return document.save();
}

function addLazyPdf(cloud: Cloud, key: string, make: () => Promise<Uint8Array>) {
  // Stored under "public/" while the returned reference holds the bare key. `make` is passed on,
  // not called.
  cloud.objects.put(`public/${key}`, make, { contentType: "application/pdf" });
  return file(cloud, key);
}

export const addPdf = (cloud: Cloud, key: string, title: string, pages: PdfPage[]) =>
  addLazyPdf(cloud, key, () => samplePdf(title, pages));

export const addCertificateTemplate = (cloud: Cloud, key: string, title: string) =>
  addLazyPdf(cloud, key, () => certificateTemplate(title));
