/*
 * Describes two true-or-false chapters, which keep their statements under different keys,
 * `questions_array` and `tf_array`.
 */
import { art, type SampleChapter } from "../gameRecords";

/**
 * The last statement gives its answer as the text "false" and its comment as `explanation`. A
 * non-empty text counts as true in JavaScript, so that answer has to be compared, not tested.
 */
export const statementDeck = {
  type: "GameSwipeTF",
  title: "¿Mito o realidad?",
  settings: {
    questions_array: [
      {
        question: "Un infarto puede presentarse sin dolor.",
        image: art("heart"),
        isCorrect: true,
        feedback: "Ocurre sobre todo en personas mayores o con diabetes.",
      },
      {
        question: "Un electrocardiograma normal descarta el infarto.",
        isCorrect: false,
        feedback: "Si el dolor sigue, repítelo y mide troponina.",
      },
      {
        question: "Todo paciente con infarto necesita oxígeno.",
        answer: "false",
        explanation: "Solo se indica con saturación menor de 90 %.",
      },
    ],
    reminder: "**Recuerda:** ante la duda, repite el trazo.",
  },
} satisfies SampleChapter;

/**
 * `settings.title` is a second title, apart from the chapter's. The last statement has the text
 * "true" under `correctAnswer` and no feedback.
 */
export const statementList = {
  type: "GameTF",
  title: "Indicaciones al alta",
  settings: {
    title: "Lo que el paciente se lleva a casa",
    tf_array: [
      {
        question: "La estatina se suspende cuando el colesterol se normaliza.",
        img: art("medicine"),
        isCorrect: false,
        feedback: "Se mantiene de forma indefinida.",
      },
      { question: "La rehabilitación cardiaca reduce los reingresos.", isCorrect: true, feedback: "Refiere a todos." },
      { question: "Dejar de fumar mejora el pronóstico a cualquier edad.", correctAnswer: "true" },
    ],
    reminder: "Cita al paciente en **cuatro a seis semanas**.",
  },
} satisfies SampleChapter;
