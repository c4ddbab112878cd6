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

/** A file over the app's limit of 10 MB, in the form that a journey's file chooser takes. */
export function oversizedFile() {
  return { name: "atlas.pdf", mimeType: "application/pdf", buffer: Buffer.alloc(11 * 1024 * 1024, "%PDF-1.7\n") };
}
