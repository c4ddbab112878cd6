import type { SampleChapter } from "../gameRecords";

/** The right option of each question, for journeys. The last option of a question is always wrong. */
export const RIGHT_ANSWERS = [
  "En 10 minutos",
  "Troponina de alta sensibilidad",
  "Cara inferior",
  "Ácido acetilsalicílico",
  "Infarto del ventrículo derecho",
];

/** Its questions name the right option in each of the ways that authors use. */
export const finalEvaluation = {
  type: "GameFinalEvaluation",
  title: "Evaluación final",
  settings: {
    passThreshold: 80,
    maxAttempts: 3,
    quiz_array: [
      {
        id: "electro",
        question: "¿En cuánto tiempo debe tener su **electrocardiograma** quien llega con dolor torácico?",
        options: [{ text: "En 10 minutos", isCorrect: true }, { text: "En 30 minutos" }, { text: "En una hora" }],
      },
      {
        id: "marcador",
        question: "¿Cuál es el marcador de elección del daño miocárdico?",
        options: ["Mioglobina", "Troponina de alta sensibilidad", "Deshidrogenasa láctica"],
        correctOption: "Troponina de alta sensibilidad",
      },
      {
        id: "territorio",
        question: "¿Qué territorio señala una elevación del ST en DII, DIII y aVF?",
        options: [
          { id: "a", label: "Cara anterior" },
          { id: "b", label: "Cara lateral" },
          { id: "c", label: "Cara inferior" },
          { id: "d", label: "Tabique" },
        ],
        correctOption: "c",
      },
      {
        title: "Si no hay contraindicación, ¿qué fármaco se da de inmediato?",
        options_array: [{ label: "Ácido acetilsalicílico", correct: true }, { label: "Digoxina" }, "Ibuprofeno"],
      },
      {
        question: "¿En cuál de estos casos deben evitarse los nitratos?",
        options: [
          { text: "Hipertensión" },
          { text: "Infarto del ventrículo derecho" },
          { text: "Congestión pulmonar" },
        ],
        correctAnswer: 1,
      },
    ],
  },
} satisfies SampleChapter;
