/*
 * Builds the settings object that gives the featured diploma its landing page: pictures, Markdown
 * texts, selling points and frequent questions. The long texts are constants, while pictures and
 * the questions go through the storage builders, so `landingPage` needs the cloud. `addDiplomas`
 * turns the result into a JSON string, so each value here has to survive `JSON.stringify`.
 */
import type { Cloud } from "../../cloud";
import { addJson, file, picture } from "../builders/files";
import { ids } from "../ids";

const { featured } = ids.diploma;

/**
 * Mixes Markdown with an HTML `<br>`, so whatever shows it has to handle both. The hours in the
 * table, 50 + 70, add up to the 120 given in the selling points and as `duration` in diplomas.ts;
 * change them together.
 */
const SUMMARY = `Dos módulos te llevan de los **fundamentos** a los procedimientos que más realiza un cirujano general.<br>Cada uno cierra con una evaluación.

| Módulo | Semanas | Horas | Práctica | Evaluación |
|---|---|---|---|---|
| Fundamentos | 10 | 50 | Simulador | Informe de tiempos |
| Procedimientos | 14 | 70 | Casos en vivo | Cuestionario |`;

/**
 * Kept as text, not as an array. Two icons are written as JSX elements and one as a quoted name,
 * and the keys are unquoted, so `JSON.parse` would reject it and a reader has to pick the fields
 * out in another way.
 */
const SELLING_POINTS = `[
  { icon: <IoSchoolOutline />, title: "Un tutor a tu lado", description: "Cirujanos en activo revisan cada una de tus prácticas." },
  { icon: "GiRibbonMedal", title: "Casos reales", description: "Cirugías completas, narradas paso a paso por quien las hizo." },
  { icon: <PiCertificate />, title: 'Diploma de 120 horas', description: 'Con valor curricular al terminar los dos módulos.' },
]`;

/** The settings of the featured diploma. */
export function landingPage(cloud: Cloud) {
  return {
    reviewAplicationRequired: true,
    presentation: file(cloud, `diplomados/${featured}/presentation.webp`),
    bodyImg: picture(cloud, featured, "lamp", "square"),
    summary: SUMMARY,
    sellingPoints: SELLING_POINTS,
    structureTitle: "Aprende a tu ritmo, con un tutor",
    structure:
      "- Videos narrados paso a paso\n- Prácticas en simulador con retroalimentación\n- Sesiones en vivo y foro con los profesores",
    requiredDocuments: "Sube tu **título de médico** y una **identificación oficial**.",
    faqs: addJson(cloud, `diplomados/${featured}/preguntas.json`, [
      {
        question: "¿A quién está dirigido?",
        answer: "A residentes y especialistas de **cirugía general**, ginecología y urología.",
      },
      { question: "¿Cuánto tiempo debo dedicarle?", answer: "Unas cuatro horas por semana durante seis meses." },
      { question: "¿Necesito un simulador?", answer: "Basta una caja de práctica sencilla, que puedes armar en casa." },
    ]),
  };
}
