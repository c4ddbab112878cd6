import type { FrameLocator } from "@playwright/test";
import type { App } from "./App";

/** The PDF viewer's page. Its pages are the images "Página N", each holding a canvas while it is painted. */
export function pdfViewer(app: App): FrameLocator {
  return app.page.getByTitle("Documento PDF").contentFrame();
}

export function paintedPage(app: App, number: number) {
  return pdfViewer(app)
    .getByRole("img", { name: `Página ${number}`, exact: true })
    .locator("canvas");
}

/** The texts written on a PDF's first page, such as the file that a share hands over as a download. */
export async function firstPageTexts(file: string): Promise<string[]> {
  // Reading text draws nothing; with these present the library does not look for a native canvas.
  Object.assign(globalThis, { DOMMatrix: class {}, Path2D: class {} });
  const { getDocument }: typeof import("pdfjs-dist") = require("pdfjs-dist/legacy/build/pdf");
  const pdf = await getDocument({ url: file, isEvalSupported: false, verbosity: 0 }).promise;
  const { items } = await (await pdf.getPage(1)).getTextContent();
  await pdf.destroy();
  return items.flatMap((item) => ("str" in item && item.str.trim() ? [item.str] : []));
}
