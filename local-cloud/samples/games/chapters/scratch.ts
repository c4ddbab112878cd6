/*
 * Describes two scratch chapters, one that uncovers a picture and one that uncovers text.
 */
import { art, type SampleChapter } from "../gameRecords";

/**
 * Both pictures are asked for in the same shape, as "juegos/heart-portrait.webp" and
 * "juegos/vessel-portrait.webp".
 */
export const scratchPicture = {
  type: "GameScratch",
  title: "Detrás del dolor",
  settings: {
    topText: "¿Qué hay detrás de este dolor?",
    scratchImage: art("heart", "portrait"),
    revealImage: art("vessel", "portrait"),
    bottomText: "Una arteria ocluida",
    instructions: "Frota la tarjeta con el dedo. Al despejar **más de la mitad** se descubre entera.",
  },
} satisfies SampleChapter;

/**
 * A different `type` from the one above, with a title and a description in place of `revealImage`.
 */
export const scratchText = {
  type: "GameScratchCards",
  title: "¿Cuánto dura la doble antiagregación?",
  settings: {
    coverImage: art("medicine", "portrait"),
    revealTitle: "Doce meses",
    revealDescription:
      "Es la pauta habitual tras un síndrome coronario agudo. Se acorta si el riesgo de sangrado es alto.",
    backgroundColor: "bg-amber-100",
  },
} satisfies SampleChapter;
