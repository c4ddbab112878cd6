/*
 * Describes two flash-card chapters as plain data, one with a long formatted back and one with a
 * short answer.
 */
import { art, type SampleChapter } from "../gameRecords";

/**
 * The six parts are joined by a blank line, so each heading, paragraph and list is a Markdown
 * block of its own. The single line breaks inside a part keep its items in one list.
 */
export const longFlipCard = {
  type: "GameFlashcard",
  title: "Clasificación de Killip",
  settings: {
    frontImage: art("lungs", "portrait"),
    backBgColor: "bg-sky-50",
    textColor: "bg-blue-900",
    backText: [
      "# Clasificación de Killip",
      "Estima el pronóstico del infarto con **solo explorar** al paciente.",
      "1. Sin datos de insuficiencia cardiaca.\n2. Estertores en las bases, tercer ruido o ingurgitación yugular.\n3. Edema agudo de pulmón.\n4. Choque cardiogénico.",
      "La mortalidad sube con cada clase, así que conviene *repetir la exploración* durante las primeras horas.",
      "# En la práctica",
      "- Ausculta antes de dar un betabloqueador.\n- Anota la clase al ingreso.\n- Las clases 3 y 4 requieren cuidados intensivos.",
    ].join("\n\n"),
  },
} satisfies SampleChapter;

/**
 * No picture here, and the text of the back comes under `answer` instead of `backText`.
 */
export const plainFlipCard = {
  type: "GameFlashcard",
  title: "Una regla de oro",
  settings: {
    frontBgColor: "bg-amber-100",
    instructions: "Toca la tarjeta para leer la regla.",
    answer: "Un electrocardiograma normal **no descarta** un síndrome coronario.",
  },
} satisfies SampleChapter;
