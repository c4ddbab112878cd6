/*
 * Two multiple-choice chapters whose right answers are given as positions in the list of options,
 * counted from 0.
 */
import type { SampleChapter } from "../gameRecords";

/**
 * Position 1 is the electrocardiogram, so reordering the texts means changing the number too.
 */
export const oneRightOption = {
  type: "GameChooseOptions",
  title: "El primer estudio",
  settings: {
    title: "Hombre de 58 años con dolor torácico opresivo de 40 minutos. ¿Qué estudio solicitas primero?",
    text_array: ["Radiografía de tórax", "Electrocardiograma de 12 derivaciones", "Dímero D", "Ecocardiograma"],
    integer_array: [1],
  },
} satisfies SampleChapter;

/**
 * Options and answers mix bare values with objects. Positions 0 and 2 mark smoking and high blood
 * pressure.
 */
export const severalRightOptions = {
  type: "GameChooseOptions",
  title: "Factores de riesgo",
  settings: {
    title: "¿Qué factores de riesgo cardiovascular se pueden modificar?",
    subtitle: "Hay más de una respuesta.",
    backgroundColor: "bg-sky-50",
    text_array: ["Tabaquismo", { label: "Edad" }, { text: "Hipertensión arterial" }, "Antecedentes familiares"],
    integer_array: [0, { value: 2 }],
  },
} satisfies SampleChapter;
