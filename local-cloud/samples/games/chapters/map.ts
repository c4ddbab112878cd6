/*
 * Describes a map chapter with three points of its own, and one that has no settings at all.
 */
import { art, type SampleChapter } from "../gameRecords";

/**
 * The points differ on purpose in form: `x` and `y` come as "48%" or as a plain 47, the name as
 * `label`, `name` or `title`, and the text as `description` or `text`. Making them uniform would
 * lose those cases.
 */
export const careMap = {
  type: "GameMap",
  title: "La ruta del infarto",
  settings: {
    mapItems_array: [
      {
        id: "consultorio",
        label: "Consultorio",
        x: "48%",
        y: "36%",
        image: art("stethoscope", "square"),
        description: "El primer contacto sospecha el diagnóstico y toma el electrocardiograma.",
      },
      { id: "ambulancia", name: "Ambulancia", x: 47, y: 58, text: "El traslado se hace con monitor y desfibrilador." },
      {
        id: "hemodinamia",
        title: "Sala de hemodinamia",
        x: 62,
        y: 68,
        image: art("vessel", "square"),
        stats: "Menos de 120 minutos desde el diagnóstico",
        description: "Si la angioplastia no es posible a tiempo, se indica fibrinólisis.",
      },
    ],
  },
} satisfies SampleChapter;

/** Without points of its own, a map shows the app's demonstration. */
export const demonstrationMap = { type: "GameMap", title: "Un factor de riesgo nacional" } satisfies SampleChapter;
