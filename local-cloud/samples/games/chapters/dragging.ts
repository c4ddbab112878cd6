/*
 * Three drag-and-drop chapters in which a question names its answer by the id or value of an
 * option. The fields that hold questions, options and answers vary from one to the next, so code
 * that reads them has to accept the different spellings.
 */
import type { SampleChapter } from "../gameRecords";

/**
 * The first answer is the string "1" while the option's id is the number 1, so a strict comparison
 * would miss it. The other two answers are numbers under `answer`.
 */
export const dragToMatch = {
  type: "GameConnect",
  title: "Derivaciones y arterias",
  settings: {
    title: "¿Qué arteria está ocluida?",
    feedback: "Piensa en la **cara del corazón** que mira cada derivación y en la arteria que la irriga.",
    questions_array: [
      { question: "Elevación del ST en **II, III y aVF**.", correctAnswer: "1" },
      { question: "Elevación del ST de **V1 a V4**.", answer: 2 },
      { text: "Elevación del ST en **I, aVL, V5 y V6**.", answer: 3 },
    ],
    connectOptions_array: [
      { id: 1, label: "Coronaria derecha", color: "bg-sky-300" },
      { id: 2, label: "Descendente anterior", color: "bg-amber-300" },
      { id: 3, label: "Circunfleja", color: "bg-purple-700" },
    ],
  },
} satisfies SampleChapter;

/**
 * A plain string is its own value, but Atorvastatina is matched by `estatina`, not by its label.
 * Omeprazol answers no category and is left over.
 */
export const oneInEachCategory = {
  type: "GameDnD",
  title: "Cada fármaco a su clase",
  settings: {
    title: "Cada fármaco a su clase",
    text_array: ["Aspirina", "Enoxaparina", { value: "estatina", label: "Atorvastatina" }, "Omeprazol"],
    questions_array: [
      { id: "plaquetas", title: "Antiagregante", correctAnswer: "Aspirina" },
      { id: "coagulacion", title: "Anticoagulante", answer: "Enoxaparina" },
      { id: "lipidos", label: "Hipolipemiante", correctAnswer: "estatina" },
    ],
  },
} satisfies SampleChapter;

/**
 * Here a category takes a list of ids, and an entry may be an object: `[3, { id: 4 }]` means
 * options 3 and 4. Between them the two categories use all four options.
 */
export const severalInEachCategory = {
  type: "GameDnD",
  title: "Origen del dolor",
  settings: {
    mode: "multiple",
    titleContainer: "No todo dolor torácico viene del corazón",
    title: "¿Qué sugiere cada dato?",
    feedback: "El dolor isquémico es **opresivo** y aparece con el esfuerzo.\\nEl de la pared se reproduce al palpar.",
    options_array: [
      { id: 1, text: "Opresivo" },
      { id: 2, text: "Surge con el esfuerzo" },
      { id: 3, text: "Duele al palpar" },
      { id: 4, text: "Cambia al moverse" },
    ],
    questions_array: [
      { id: "isquemia", title: "Isquemia", correctAnswerMultiple: [1, 2] },
      { id: "pared", title: "Pared torácica", correctAnswers: [3, { id: 4 }] },
    ],
  },
} satisfies SampleChapter;
