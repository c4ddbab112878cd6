import { announce } from "./announce.web";
import { disk } from "./files/disk";
import type * as Phone from "./print";

export const printHtml: typeof Phone.printHtml = (html) => {
  announce("print", { html });
  const frame = document.createElement("iframe");
  // The page may open the print dialog, but not run scripts.
  frame.sandbox.add("allow-same-origin", "allow-modals");
  frame.srcdoc = html;
  return printFrame(frame);
};

export const printPdf: typeof Phone.printPdf = (uri) => {
  announce("print", { uri });
  const frame = document.createElement("iframe");
  frame.src = disk.displayUri(uri);
  return printFrame(frame);
};

let lastFrame: HTMLIFrameElement | undefined;

async function printFrame(frame: HTMLIFrameElement) {
  // A browser does not say when its dialog is done with a frame, so each stays until the next.
  lastFrame?.remove();
  lastFrame = frame;
  frame.style.cssText = "position:fixed;width:0;height:0;border:0;visibility:hidden";
  await new Promise((resolve) => {
    frame.onload = resolve;
    document.body.append(frame);
  });
  frame.contentWindow?.print();
}

const LETTER_POINTS = { width: 612, height: 792 };
const LETTER_PIXELS = { width: 816, height: 1056 };
const SHARPNESS = 2;

/** A browser cannot print to a file unattended, so the first page is painted and wrapped in a PDF. */
export const printHtmlToPdf: typeof Phone.printHtmlToPdf = async (html) => {
  const { PDFDocument } = await import("@cantoo/pdf-lib");
  const pdf = await PDFDocument.create();
  const picture = await pdf.embedJpg(await paintPage(html));
  pdf.addPage([LETTER_POINTS.width, LETTER_POINTS.height]).drawImage(picture, LETTER_POINTS);

  const uri = `${disk.cacheDirectory}print-${Date.now()}.pdf`;
  disk.write(uri, await pdf.save());
  announce("print", { html, toFile: uri });
  return uri;
};

async function paintPage(html: string): Promise<string> {
  const { width, height } = LETTER_PIXELS;
  const page = new XMLSerializer().serializeToString(
    new DOMParser().parseFromString(html, "text/html").documentElement,
  );
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"><rect width="100%" height="100%" fill="white"/><foreignObject width="100%" height="100%">${page}</foreignObject></svg>`;
  const image = new Image();
  image.src = `data:image/svg+xml,${encodeURIComponent(svg)}`;
  await image.decode();

  const canvas = Object.assign(document.createElement("canvas"), {
    width: width * SHARPNESS,
    height: height * SHARPNESS,
  });
  canvas.getContext("2d")?.drawImage(image, 0, 0, canvas.width, canvas.height);
  return canvas.toDataURL("image/jpeg", 0.92);
}
