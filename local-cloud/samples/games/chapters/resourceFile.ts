/*
 * Describes three file chapters: a PDF with a picture, a PDF alone, and a picture without a PDF.
 */
import { pdfKeys } from "../../ids";
import { art, type SampleChapter } from "../gameRecords";

/**
 * The PDF is named by its storage key, and nothing is stored here. `title` becomes the lesson's
 * own field, while `contentTitle` stays inside the settings.
 */
export const illustratedFile = {
  type: "GameFile",
  title: "Para llevar a la guardia",
  settings: {
    subtitle: "Diez temas en diez páginas",
    contentTitle: "Manual de guardia",
    pdf: { key: pdfKeys.long },
    illustrationImg: art("book", "square"),
    bgColor: "bg-sky-50",
  },
} satisfies SampleChapter;

export const plainFile = {
  type: "GameFile",
  title: "Antes del procedimiento",
  settings: { contentTitle: "Lista de verificación", pdf: { key: pdfKeys.onePage } },
} satisfies SampleChapter;

/** Without a PDF, the module's cover lists its picture. */
export const pictureResource = {
  type: "GameFile",
  title: "Lámina de consulta",
  settings: { contentTitle: "Anatomía del corazón", subtitle: "Para tener a la vista", img: art("heart", "square") },
} satisfies SampleChapter;
