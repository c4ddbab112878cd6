/*
 * Describes a quiz with a single question and a questionnaire with several, each with its own way
 * of naming the right option.
 */
import { art, type SampleChapter } from "../gameRecords";

/**
 * `correctOption` holds the `id` of an option, not its text or index, so "b" stands for
 * "Electrocardiograma". Renaming an option's `id` means changing both places.
 */
export const quiz = {
  type: "GameQuiz",
  title: "El primer estudio",
  settings: {
    context: "Hombre de 58 años con **dolor opresivo** desde hace 40 minutos.",
    illustrationImg: art("heart"),
    question: "¿Qué estudio pides primero?",
    quizOptions_array: [
      { id: "a", text: "Radiografía de tórax", feedback: "Ayuda a descartar otras causas, pero puede esperar." },
      { id: "b", text: "Electrocardiograma", feedback: "Debe leerse en los primeros **10 minutos**." },
      { id: "c", text: "Troponina", feedback: "Esperar su resultado retrasa la reperfusión." },
    ],
    correctOption: "b",
  },
} satisfies SampleChapter;

/**
 * The right option is named by its text in `answer`, by a flag on the option itself, and by its
 * text in `correctAnswer`. Where a text names it, that text must equal the option letter for
 * letter. The last question has no picture.
 */
export const questionnaire = {
  type: "GameQuestionaire",
  title: "Repaso del caso",
  settings: {
    quiz_array: [
      {
        question: "¿Qué derivaciones miran la cara inferior?",
        section: "Electrocardiograma",
        img: art("ecg"),
        options: ["V1 a V4", "DII, DIII y aVF", "DI y aVL"],
        answer: "DII, DIII y aVF",
      },
      {
        question: "¿Qué arteria suele irrigarla?",
        section: "Anatomía",
        img: art("vessel"),
        options: [
          { id: "da", label: "Descendente anterior" },
          { id: "cd", label: "Coronaria derecha", isCorrect: true },
        ],
      },
      {
        question: "¿Qué fármaco evitas si hay infarto del ventrículo derecho?",
        section: "Tratamiento",
        options: ["Aspirina", "Nitroglicerina", "Heparina"],
        correctAnswer: "Nitroglicerina",
      },
    ],
  },
} satisfies SampleChapter;
