/*
 * One comic chapter of five panels, written with varied field names and text formats so that a
 * reader of chapters meets them all.
 */
import { art, brightArt, type SampleChapter } from "../gameRecords";

/**
 * Panels use `image` or `img`, and `text` or `description`; the fourth has a background colour and
 * no picture. In the third, `\\n` is a backslash followed by an n, whereas the table in the fourth
 * holds real line breaks.
 */
export const comic = {
  type: "GameComicViewer",
  title: "Don Ernesto llega a urgencias",
  settings: {
    imageText_array: [
      {
        image: art("heart", "portrait"),
        text: "Son las 6:40. Don Ernesto, de 58 años, despierta con un **dolor que le oprime el pecho**.",
      },
      {
        image: brightArt("stethoscope", "portrait"),
        text: "En el triaje lo encuentras así: - pálido y sudoroso - con dolor que corre al *brazo izquierdo* - con náusea",
      },
      {
        img: art("ecg", "portrait"),
        description:
          "# Primeros diez minutos\\n1. [x] Monitor y acceso venoso\\n2. [x] Electrocardiograma\\n3. [ ] Aspirina masticada\\n4. Avisar a hemodinamia",
      },
      {
        backgroundColor: "bg-slate-800",
        text: "Sus signos vitales:\n\n| Signo | Valor |\n|---|---|\n| Presión | 148/92 mmHg |\n| Pulso | 104 por minuto |\n| Saturación | 95 % |",
      },
      {
        image: art("vessel", "portrait"),
        text: "El segmento ST está elevado: ~~puede esperar~~ **hay que abrir la arteria**.",
      },
    ],
  },
} satisfies SampleChapter;
