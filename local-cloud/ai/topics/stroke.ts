/*
 * The content of one illness, held as plain data under the `Topic` type, which checks its shape
 * when the program is typed. `TOPICS` lists it, and `topicIn` and `topicAt` pick it from there, by
 * a word in the text or by a number. `studyNotes` then turns `facts` into headed sections. The
 * challenge and the simulated patient are separate cases, but both lean on the limits given in
 * `facts` and `figures`, so a change to one of those limits has to be carried through all four
 * parts.
 */
import type { Topic } from "./topic";

/**
 * The cases are built to fall inside the limits: 90 minutes is within 4.5 hours, and 164/92 and
 * 168/94 are both below 185/110. Order carries meaning, so thrombolysis has to stay first among
 * the options, and the tomography and the glucose first among the exams. The stem "cerebr" covers
 * both "cerebral" and "cerebrovascular". In `diagnosisNames`, "infarto cerebral" asks for both
 * words, so "infarto" alone does not count. `inSentence` lowers the whole name, which would spoil
 * an abbreviation or a proper noun in it.
 */
export const stroke: Topic = {
  id: "ictus",
  name: "Evento vascular cerebral isquémico",
  specialty: "Neurología",
  stems: "ictus evc acv cerebr trombolis afasia",
  facts: {
    definition:
      "Es un déficit neurológico súbito por la oclusión de una arteria cerebral, de origen aterotrombótico, cardioembólico o de pequeño vaso.",
    presentation: "Aparecen de golpe asimetría facial, debilidad de un lado del cuerpo o alteración del lenguaje.",
    diagnosis:
      "Se mide la glucosa y se hace una tomografía simple de inmediato para descartar hemorragia. La angiotomografía busca la oclusión de un gran vaso.",
    treatment:
      "La trombólisis intravenosa se ofrece en las primeras 4.5 horas y la trombectomía, en oclusiones de gran vaso, hasta 24 horas en pacientes seleccionados.",
    warning:
      "La cefalea, el vómito o el deterioro de la conciencia tras la trombólisis sugieren hemorragia: se detiene la infusión y se repite la tomografía.",
  },
  figures: [
    ["85 %", "De los eventos vasculares son isquémicos"],
    ["4.5 horas", "Ventana habitual de la trombólisis"],
    ["185/110", "Presión que no debe rebasarse para iniciarla"],
    ["24 horas", "Límite de la trombectomía en casos elegidos"],
  ],
  challenge: {
    case: "Hombre de 68 años con afasia y hemiparesia derecha desde hace 90 minutos. TA 164/92 mmHg y glucosa de 118 mg/dL. No toma anticoagulantes y la tomografía simple no muestra hemorragia.",
    question: "¿Cuál es el tratamiento indicado?",
    options: [
      [
        "Trombólisis intravenosa",
        "Tiene un déficit incapacitante, está dentro de la ventana y no hay contraindicaciones. A la vez se busca una oclusión de gran vaso.",
      ],
      [
        "Ácido acetilsalicílico y observación",
        "Perdería la oportunidad de reperfundir. El antiagregante se inicia 24 horas después de la trombólisis.",
      ],
      [
        "Bajar la presión a 120/80 mmHg",
        "Reduciría la perfusión de la penumbra; basta con que esté por debajo de 185/110.",
      ],
      ["Heparina en infusión", "No mejora el pronóstico y aumenta las hemorragias."],
    ],
  },
  simulation: {
    patient: {
      name: "Eusebio Landeros",
      age: 71,
      sex: "Masculino",
      occupation: "Carpintero",
      background: "Hipertensión y palpitaciones",
      chiefComplaint: "Debilidad súbita del lado izquierdo",
    },
    personality: "Sereno; arrastra las palabras y lo acompaña su hija",
    replies: {
      onset: "Fue de repente, hace hora y media. Estaba desayunando y se me cayó la taza.",
      symptom: "No me duele nada. El brazo y la pierna izquierdos no me responden, y los siento dormidos.",
      associated: "Mi hija dice que tengo la boca chueca. No me desmayé, no convulsioné y no me duele la cabeza.",
      history: "Tengo la presión alta y una arritmia. No me han operado ni me he golpeado.",
      medication: "Tomo amlodipino. Me dieron un anticoagulante, pero lo dejé hace meses. No tengo alergias.",
      habits: "Dejé de fumar hace diez años. No tomo.",
    },
    exams: [
      ["Tomografía simple de cráneo", "imagen", "**Sin hemorragia**. Arteria cerebral media derecha hiperdensa."],
      ["Glucosa capilar", "laboratorio", "112 mg/dL."],
      [
        "Exploración neurológica",
        "exploración",
        "TA 168/94 mmHg. Parálisis facial central y **hemiparesia izquierda**, con disartria. NIHSS de 12.",
      ],
      ["Electrocardiograma", "gabinete", "**Fibrilación auricular** con respuesta ventricular de 96 lpm."],
    ],
    diagnosisNames: ["ictus", "evc", "acv", "vascular cerebral", "cerebrovascular", "infarto cerebral"],
    differentials: ["Ataque isquémico transitorio", "Hemorragia intracraneal", "Hipoglucemia"],
    keyFindings: ["Déficit focal súbito", "Fibrilación auricular sin anticoagulación", "Tomografía sin hemorragia"],
  },
};
