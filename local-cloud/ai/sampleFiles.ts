import { join } from "node:path";

const inFolder = (name: string) => join(__dirname, "../media/uploads", name);

/** Files to pick as a notebook's sources. */
export const sampleFiles = {
  /** Three pages. */
  pdf: inFolder("apendicitis.pdf"),
  docx: inFolder("neumonia.docx"),
  /** 2048 pixels wide. */
  wideJpeg: inFolder("cetoacidosis.jpg"),
  smallPng: inFolder("anafilaxia.png"),
  /** Pages without text, as a scan has. */
  blankPdf: inFolder("escaneo.pdf"),
};

/** Over the app's limit of 10 MB. */
export const oversizedPdf = () => Buffer.alloc(11 * 1024 * 1024, "%PDF-1.7\n");
