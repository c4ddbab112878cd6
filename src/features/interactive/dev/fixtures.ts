import type { UnknownRecord } from "@/lib/json";

export interface Fixture {
  type: string;
  group: "Presentation" | "Cards" | "Questions" | "Explore" | "Story" | "Matching" | "Media";
  notes: string;
  settings: UnknownRecord;
}

/** The local cloud draws a picture for any key. */
const picture = (subject: string, shape = "portrait") => ({ key: `juegos/${subject}-${shape}.webp` });

const QUESTIONS = [
  { question: "¿Desde qué IMC se habla de obesidad?", options: ["25", "30", "35"], answer: "30" },
  { question: "¿Qué refleja mejor la grasa visceral?", options: ["La cintura", "El peso"], answer: "La cintura" },
];

const STATEMENTS = [
  { question: "El IMC distingue la grasa del músculo.", answer: false, feedback: "Solo relaciona peso y talla." },
  { question: "La cintura se mide al final de una espiración.", answer: true, feedback: "Y sin comprimir la piel." },
];

const SCRATCH_CARD = {
  scratchImage: picture("stethoscope"),
  topText: "¿Dónde va la cinta?",
  revealTitle: "En el punto medio",
  revealDescription: "Entre la última costilla y la cresta ilíaca.",
  instructions: "Raspa la tarjeta con el dedo.",
};

const CLASSES = ["Normal", "Sobrepeso", "Obesidad"];
const READINGS = [
  { question: "IMC de 22", answer: "Normal" },
  { question: "IMC de 27", answer: "Sobrepeso" },
  { question: "IMC de 32", answer: "Obesidad" },
];

function group(name: Fixture["group"], rows: [type: string, notes: string, settings: UnknownRecord][]): Fixture[] {
  return rows.map(([type, notes, settings]) => ({ type, group: name, notes, settings }));
}

/** One small game about waist circumference and body-mass index. The video chapter needs a stream, so it has none. */
export const miniGameDevFixtures: Fixture[] = [
  ...group("Presentation", [
    [
      "GameCover",
      "The picture's top decides the text colour.",
      { title: "Cintura e IMC", subtitle: "Primer contacto" },
    ],
    [
      "GamingPortal",
      "A touch bends the vortex.",
      { presentationTitle: "Más allá de la báscula", direction: "pingpong" },
    ],
    [
      "GameChapterPresentation",
      "Types its title, then its subtitle.",
      { chapterTitle: "Medir bien", chapterSubtitle: "Una cinta y un minuto", footerImage: picture("book", "wide") },
    ],
    [
      "GamePresentation",
      "Reveals markdown word by word.",
      { presentationTitle: "Dos medidas", bodyContent: "El **IMC** estima la masa; la **cintura**, dónde está." },
    ],
  ]),
  ...group("Cards", [
    [
      "GameFlashcard",
      "The back scrolls.",
      { frontImage: picture("liver"), backText: "**IMC** = peso en kilos entre el cuadrado de la talla en metros." },
    ],
    ["GameScratch", "Reveals itself past half of the cover.", SCRATCH_CARD],
    ["GameScratchCards", "Another name for GameScratch.", SCRATCH_CARD],
  ]),
  ...group("Questions", [
    [
      "GameQuiz",
      "A plain option's value is its position.",
      { question: "Pesa 81 kg y mide 1.80 m. ¿Cuál es su IMC?", options: ["22", "25", "28"], answer: 1 },
    ],
    [
      "GameChooseOptions",
      "integer_array holds the right positions.",
      { title: "¿Qué necesitas para el IMC?", text_array: ["Peso", "Edad", "Talla"], integer_array: [0, 2] },
    ],
    ["GameTF", "All statements on one page.", { questions_array: STATEMENTS }],
    ["GameSwipeTF", "Right is true, left is false.", { questions_array: STATEMENTS }],
    ["GameQuestionaire", "Moves on by itself.", { quiz_array: QUESTIONS }],
    [
      "GameFinalEvaluation",
      "Cannot be passed, so it never creates a certification.",
      { quiz_array: QUESTIONS, passThreshold: 101 },
    ],
  ]),
  ...group("Explore", [
    [
      "GameGrid",
      "Ends once every tile has been opened.",
      {
        title: "Lo que anuncia la cintura",
        grid_array: [
          { title: "Diabetes", image: picture("pancreas", "square"), text: "Por resistencia a la insulina." },
          { title: "Hígado graso", text: "Suele cursar sin síntomas." },
        ],
      },
    ],
    [
      "GameInteractiveImage",
      "Indicators are placed in percent.",
      {
        bg_image: picture("liver", "square"),
        indicators_array: [{ title: "Hígado", text: "Acumula grasa.", x: 30, y: 30, width: 40, height: 40 }],
      },
    ],
    ["GameMap", "Without points it shows its demonstration.", {}],
  ]),
  ...group("Story", [
    [
      "GameComicViewer",
      "A panel without a picture keeps the last one.",
      {
        imageText_array: [
          { image: picture("stethoscope"), text: "Rosa viene por un resfriado. Su IMC es de **24**." },
          { text: "Su cintura mide **94 cm**, y la consulta cambia de rumbo." },
        ],
      },
    ],
  ]),
  ...group("Matching", [
    ["GameConnect", "Values are compared as texts.", { questions_array: READINGS, connectOptions_array: CLASSES }],
    ["GameDnD", "By drag, or by two taps.", { questions_array: READINGS, text_array: CLASSES }],
    ["GameFill", "The question form; fillBlanks_array gives the other.", { fillQuestions_array: QUESTIONS }],
  ]),
  ...group("Media", [
    [
      "GameFile",
      "Continue shows once the file has been opened.",
      { contentTitle: "Manual de guardia", pdf: { key: "documentos/manual-de-guardia.pdf" } },
    ],
  ]),
];

/** The components of the games' web edition. */
export const miniGameWebComponentInventory = [
  ...miniGameDevFixtures.map(({ type }) => type).filter((type) => type !== "GameScratchCards"),
  "GameContainer",
  "GameDynamicComponent",
];
