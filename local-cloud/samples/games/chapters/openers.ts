/*
 * Describes two opening chapters, a portal and a text slide.
 */
import type { SampleChapter } from "../gameRecords";

export const portal = {
  type: "GamingPortal",
  title: "Entra a la guardia",
  settings: {
    presentationDescription: "Un paciente, una hora y todas las decisiones en tus manos.",
    direction: "pingpong",
  },
} satisfies SampleChapter;

/**
 * The parts of `bodyContent` are joined by a backslash and the letter n, two characters, while the
 * list items inside a part are separated by real line breaks. The stored text thus holds both
 * forms.
 */
export const slide = {
  type: "GamePresentation",
  title: "Antes de empezar",
  settings: {
    bodyContent: [
      "**El tiempo es músculo.**<br>Cada decisión *cuenta*.",
      "## Vas a practicar",
      "- Reconocer el dolor isquémico\n- Leer el primer trazo",
      "## En este orden",
      "1. Sospecha\n2. Confirma\n3. Reperfunde",
    ].join("\\n"),
    bgColor: "#1D6FB8",
    footerImage: { key: "juegos/logo-heart.webp" },
  },
} satisfies SampleChapter;
