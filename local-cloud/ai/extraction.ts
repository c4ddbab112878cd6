/*
 * Turns an uploaded PDF, Word file or picture into plain text for three request paths. The factory
 * at the end builds each path around its own reader, so the size check, the pause, the forced
 * outcomes and the error answers are shared, and a reader has just to return text or fail. Uploads
 * come as base64 in a JSON field whose name differs per path.
 */
import { strFromU8, unzipSync } from "fflate";
import { parse } from "node-html-parser";
import sharp from "sharp";
import { z } from "zod";
import { ignore } from "../../src/lib/errors";
import { sleep } from "../../src/lib/time";
import { mentions } from "../text";
import { type AiPath, aiError, aiPath } from "./protocol";
import { studyNotes, topicAt, topicIn } from "./topics/topics";

const WORKING_MS = 1200;
/**
 * Counts base64 characters, not bytes: four characters carry three bytes, so the limit is about 15
 * million bytes of file.
 */
const LARGEST_UPLOAD_CHARACTERS = 20_000_000;

type Reader = (bytes: Uint8Array, fileName: string) => Promise<string>;

/** Loaded at first use, as it is large. */
function loadPdfjs(): typeof import("pdfjs-dist") {
  // Without these it complains at length that it cannot draw, which reading text never needs.
  Object.assign(globalThis, { DOMMatrix: class {}, Path2D: class {} });
  return require("pdfjs-dist/legacy/build/pdf.js");
}

const readPdf: Reader = async (data) => {
  // The task is kept apart from its promise so that it can be destroyed even when loading fails.
  const loading = loadPdfjs().getDocument({ data, isEvalSupported: false, verbosity: 0 });
  try {
    const document = await loading.promise;
    const pages = [];
    for (let number = 1; number <= document.numPages; number++) {
      const { items } = await (await document.getPage(number)).getTextContent();
      // Items without "str" are markers and add nothing. Single line ends are judged below, while
      // the blank line between pages stays: "dolor\nabdominal" becomes "dolor abdominal".
      pages.push(items.map((item) => ("str" in item ? item.str + (item.hasEOL ? "\n" : "") : "")).join(""));
    }
    // A line that goes on in lower case or with a number was only wrapped.
    return pages.join("\n\n").replace(/(?<!\n)\n(?=[\p{Ll}\d])/gu, " ");
  } finally {
    await loading.destroy();
  }
};

const readDocx: Reader = async (bytes) => {
  const [document] = Object.values(unzipSync(bytes, { filter: ({ name }) => name === "word/document.xml" }));
  if (!document) throw new Error("Not a Word document");
  // The pattern wants a blank or ">" after "w:t", so tags such as w:tab and w:tbl do not match.
  // Runs join without a gap because Word may split one word over several.
  const textOf = (paragraph: string) => paragraph.match(/(?<=<w:t(?: [^>]*)?>)[^<]*/g)?.join("") ?? "";
  return parse(strFromU8(document).split("</w:p>").map(textOf).join("\n")).text;
};

/** Nothing here can read a picture: it gets the notes on the topic that its name holds, or on any. */
const readPicture: Reader = async (bytes, fileName) => {
  const { width, height } = await sharp(bytes).metadata();
  const topic = topicIn(fileName) ?? topicAt(bytes.length);
  const notes = studyNotes(topic).map((note) => note.join("\n"));
  return [topic.name, ...notes, `Imagen: ${width}×${height} px`].join("\n\n");
};

function extraction(field: string, read: Reader): AiPath {
  const upload = z.object({ [field]: z.string(), fileName: z.string().default("") });
  return aiPath(upload, async ({ [field]: base64 = "", fileName = "" }, { variant }) => {
    if (base64.length > LARGEST_UPLOAD_CHARACTERS) return aiError(413, "El archivo enviado es demasiado grande.");
    await sleep(WORKING_MS);
    if (variant === "empty" || mentions(fileName, "vacio")) return Response.json({ text: "" });
    const bytes = new Uint8Array(Buffer.from(base64, "base64"));
    // Undefined means unreadable and gives 422. An empty string is a valid result, as for a PDF of
    // blank pages, and goes out with status 200.
    const text = mentions(fileName, "ilegible") ? undefined : await read(bytes, fileName).catch(ignore);
    if (text === undefined) return aiError(422, "No fue posible extraer el contenido del documento.");
    return Response.json({ text: text.trim() });
  });
}

export const extractPdf = extraction("pdfBase64", readPdf);
export const extractDocx = extraction("docxBase64", readDocx);
export const recognizeText = extraction("imageBase64", readPicture);
