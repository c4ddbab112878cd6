// Makes the AI stand-in's recordings and the files to upload to it. They are committed; this needs espeak-ng and ffmpeg.
import { execFileSync } from "node:child_process";
import { mkdirSync, writeFileSync } from "node:fs";
import { dirname, join } from "node:path";
import { PDFDocument, StandardFonts } from "@cantoo/pdf-lib";
import { strToU8, zipSync } from "fflate";
import sharp from "sharp";
import { sampleFiles } from "../../local-cloud/ai/sampleFiles";
import { PODCAST, READ_ALOUD, type Recording, SPEECH_FOLDER, VOICES } from "../../local-cloud/ai/speech";
import { drawInfographic } from "../../local-cloud/ai/studio/infographic";
import { appendicitis } from "../../local-cloud/ai/topics/appendicitis";
import { pneumonia } from "../../local-cloud/ai/topics/pneumonia";
import type { Topic } from "../../local-cloud/ai/topics/topic";
import { studyNotes } from "../../local-cloud/ai/topics/topics";
import { escapeHtml } from "../../src/lib/html";
import { runScript } from "../runScript";

/** The app joins segments byte by byte, so all share one sample rate and one constant bit rate. */
function record({ file, speaker, text }: Recording, index: number): void {
  // The speech comes back on standard output and is piped into ffmpeg, whose input is a dash, so
  // no temporary file is needed.
  const input = execFileSync("espeak-ng", ["-v", VOICES[speaker], "-s", "165", "--stdout", text]);
  // Every third has neither the tag nor the Info frame that the app strips from the others.
  const headers = index % 3 === 2 ? "-id3v2_version 0 -write_xing 0" : "-id3v2_version 3";
  // Only the fixed options are split at spaces. The output path is added separately because it may
  // contain spaces itself.
  const options = `-v error -y -i - -ar 22050 -ac 1 -b:a 32k ${headers}`.split(" ");
  execFileSync("ffmpeg", [...options, join(SPEECH_FOLDER, file)], { input });
}

/**
 * Each entry of pages becomes one page of headings with their texts. An empty title and a page
 * without notes draw nothing, which is how the blank sample is made.
 */
async function pdfOf(title: string, pages: [string, string][][]): Promise<Uint8Array> {
  // Without this pdf-lib would record the time of creation, and the committed file would change
  // with every run.
  const document = await PDFDocument.create({ updateMetadata: false });
  const [font, bold] = [StandardFonts.Helvetica, StandardFonts.HelveticaBold].map((name) =>
    document.embedStandardFont(name),
  );
  for (const [number, notes] of pages.entries()) {
    const page = document.addPage([612, 792]);
    if (number === 0 && title) page.drawText(title, { x: 64, y: 710, size: 28, font: bold });
    for (const [index, [heading, text]] of notes.entries()) {
      // PDF heights count from the foot of the page, so later notes get smaller values: the first
      // heading is at 650, the second at 500. Text longer than its 150 units would run into the
      // next heading.
      const y = 650 - index * 150;
      page.drawText(heading, { x: 64, y, size: 17, font: bold });
      page.drawText(text, { x: 64, y: y - 28, size: 13, font, maxWidth: 484, lineHeight: 20 });
    }
  }
  return document.save();
}

/**
 * A DOCX is a zip of XML parts. This one holds three: the content types, the relationship that
 * names the main document, and that document, with one plain paragraph per text.
 */
function docxOf(topic: Topic): Uint8Array {
  const schemas = "http://schemas.openxmlformats.org";
  // flat turns the pairs of heading and text into one sequence. They are escaped because a bare
  // ampersand or angle bracket would make the XML malformed.
  const paragraphs = [topic.name, ...studyNotes(topic).flat()].map(
    (text) => `<w:p><w:r><w:t>${escapeHtml(text)}</w:t></w:r></w:p>`,
  );
  const xml = (body: string) => strToU8(`<?xml version="1.0" encoding="UTF-8"?>${body}`);
  return zipSync({
    "[Content_Types].xml": xml(`<Types xmlns="${schemas}/package/2006/content-types">
      <Default Extension="rels" ContentType="application/vnd.openxmlformats-package.relationships+xml"/>
      <Override PartName="/word/document.xml"
        ContentType="application/vnd.openxmlformats-officedocument.wordprocessingml.document.main+xml"/></Types>`),
    "_rels/.rels": xml(`<Relationships xmlns="${schemas}/package/2006/relationships">
      <Relationship Id="document" Target="word/document.xml"
        Type="${schemas}/officeDocument/2006/relationships/officeDocument"/></Relationships>`),
    "word/document.xml": xml(
      `<w:document xmlns:w="${schemas}/wordprocessingml/2006/main"><w:body>${paragraphs.join("")}</w:body></w:document>`,
    ),
  });
}

runScript(async () => {
  // Neither ffmpeg nor writeFileSync creates folders, so this comes first. The other samples need
  // to lie in one of these folders or in one that exists.
  for (const folder of [SPEECH_FOLDER, dirname(sampleFiles.pdf)]) mkdirSync(folder, { recursive: true });
  // forEach also passes the index, which runs on from the podcast into the reading. Reordering the
  // recordings therefore changes which of them lack the headers.
  [...PODCAST, READ_ALOUD].forEach(record);

  const notes = studyNotes(appendicitis);
  // Two notes to a page, with whatever is left on the third.
  writeFileSync(
    sampleFiles.pdf,
    await pdfOf(appendicitis.name, [notes.slice(0, 2), notes.slice(2, 4), notes.slice(4)]),
  );
  writeFileSync(sampleFiles.blankPdf, await pdfOf("", [[]]));
  writeFileSync(sampleFiles.docx, docxOf(pneumonia));

  const wide = await drawInfographic({
    noteContent: "cetoacidosis",
    template: "sections",
    colorScheme: "blue",
    aspectRatio: "16:9",
  });
  await sharp(wide.png).jpeg({ quality: 55 }).toFile(sampleFiles.wideJpeg);
  const small = await drawInfographic({
    noteContent: "anafilaxia",
    template: "stats",
    colorScheme: "orange",
    aspectRatio: "1:1",
  });
  // A palette PNG stores an index of at most 256 colours, which together with the smaller width
  // keeps the file small.
  await sharp(small.png).resize(480).png({ palette: true }).toFile(sampleFiles.smallPng);
});
