/*
 * Two fill-in chapters, one with blanks set between pieces of a sentence and one with a gap
 * written into the text. The right choice is either flagged on the option or named by its text in
 * `answer`.
 */
import { art, brightArt, type SampleChapter } from "../gameRecords";

/**
 * Marks an option as correct. Options written as bare strings, or as objects without the flag, are
 * the wrong ones.
 */
const right = (text: string) => ({ label: text, isCorrect: true });

/**
 * A sentence is read as `beforeText`, the blank, then `afterText`, and the first image has two
 * blanks that continue one sentence. Each blank has exactly one flagged option, in first or second
 * position. The last entry has no image.
 */
export const blanksInSentences = {
  type: "GameFill",
  title: "Los tiempos del infarto",
  settings: {
    backgroundColor: "bg-sky-500",
    fillBlanks_array: [
      {
        id: "llegada",
        image: brightArt("ecg"),
        blanks: [
          {
            id: "estudio",
            beforeText: "Ante un dolor torácico se toma un",
            label: "El estudio",
            options: [right("electrocardiograma"), "ecocardiograma"],
          },
          {
            id: "plazo",
            beforeText: "en menos de",
            afterText: ".",
            label: "El plazo",
            options: [
              right("10 minutos"),
              { label: "60 minutos", feedback: "En una hora se pierde **mucho miocardio**." },
            ],
          },
        ],
      },
      {
        id: "laboratorio",
        img: art("vessel"),
        blanks: [
          {
            id: "marcador",
            beforeText: "La",
            afterText: "confirma el daño del miocardio.",
            options: ["amilasa", right("troponina"), "creatinina"],
          },
        ],
      },
      {
        id: "traslado",
        blanks: [
          {
            id: "alternativa",
            beforeText: "Si la angioplastia tardará más de 120 minutos, se indica",
            afterText: ".",
            options: ["observación", right("fibrinólisis")],
          },
        ],
      },
    ],
  },
} satisfies SampleChapter;

/**
 * The first question has no options of its own, so its choices are the shared `text_array`, and
 * `answer` must equal one of those texts letter for letter. The second brings its own options and
 * flags the right one. Three underscores mark the gap in both.
 */
export const questionsWithOneBlank = {
  type: "GameFill",
  title: "Antes del alta",
  settings: {
    text_array: ["1 mes", "12 meses", "5 años"],
    fillQuestions_array: [
      {
        image: brightArt("medicine", "wide", "e0ecff-1e3a8a"),
        sentence: "Tras un infarto, la **doble antiagregación** suele durar ___.",
        afterText: "Se acorta cuando el riesgo de sangrado es alto.",
        answer: "12 meses",
      },
      {
        backgroundColor: "bg-amber-300",
        question: "Al egreso se indica una estatina de intensidad ___.",
        options: [{ text: "baja", feedback: "La meta de colesterol LDL es menor de 55 mg/dL." }, right("alta")],
      },
    ],
  },
} satisfies SampleChapter;
