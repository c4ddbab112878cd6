import type { Cloud } from "../../cloud";
import { catalogItem } from "../builders/catalogItem";
import { addProgram, type ModuleRow } from "../builders/courses";
import { addJson, file } from "../builders/files";
import { addEvaluation } from "../builders/quizzes";
import { list, section } from "../builders/richText";
import { daysAgo } from "../builders/time";
import { ids, lessonId, moduleId, pdfKeys } from "../ids";
import { CASES } from "./cases";
import { landingPage } from "./diplomaLanding";

const { featured, activeClass, closedClass, unpublished } = ids.diploma;

const lessonAt = (module: number, lecture: number, lesson: number) =>
  lessonId(moduleId(moduleId(featured, module), lecture), lesson);

function syllabus(cloud: Cloud): ModuleRow[] {
  const reading = addJson(cloud, `diplomados/${featured}/neumoperitoneo.json`, [
    ...section(
      "Efectos del neumoperitoneo",
      "El dióxido de carbono eleva la presión abdominal, reduce el retorno venoso y se absorbe a través del peritoneo. Conviene trabajar con la menor presión que dé una buena exposición.",
    ),
    list("bulleted", [
      "Aumentan la PaCO₂ y la presión de la vía aérea",
      "Aumentan las resistencias vasculares",
      "Disminuye de forma transitoria la diuresis",
    ]),
  ]);
  const quizID = addEvaluation(cloud, lessonAt(2, 1, 2), "Abdomen agudo", CASES.abdomen.slice(0, 3));
  const liveSession = { url: `${cloud.settings.hosts.site}/inicio/`, platform: "Aula Ozmi" };
  // biome-ignore format: one lesson to a line
  return [
    { title: "Fundamentos de la laparoscopia", subModules: [
      { title: "Equipo y acceso", lessons: [
        ["La torre y el instrumental", "instruments", "Óptica, insuflador y fuentes de energía."],
        ["Fisiología del neumoperitoneo", "lungs", "Qué cambia en el paciente al insuflar el abdomen.", { type: "text", s3_content: reading }],
        ["Lista de verificación", "lamp", "Un formato para llevar al quirófano.", { type: "download", s3_content: file(cloud, pdfKeys.onePage) }]] },
      { title: "Destrezas básicas", lessons: [
        ["Sutura intracorpórea", "suture", "Carga de la aguja y nudo cuadrado."],
        ["Tu primera práctica", "scalpel", "Anuda tres puntos en el simulador y **entrega un informe** con tus tiempos.", { type: "assignment" }]] }] },
    { title: "Procedimientos esenciales", subModules: [
      { title: "Urgencias abdominales", lessons: [
        ["Apendicectomía paso a paso", "bowel-operated", "De la colocación de los puertos al cierre del muñón.", { type: "qia" }],
        ["Evaluación de abdomen agudo", "bowel", "Tres casos para comprobar lo aprendido.", { type: "quiz", quizID }]] },
      { title: "Vesícula y vía biliar", lessons: [
        ["Discusión de casos en vivo", "lecture", "Revisamos juntos los videos del grupo.", { type: "live", liveSession }],
        ["La vesícula difícil", "gallbladder", "¿En qué momento decides convertir o hacer una colecistectomía subtotal?", { type: "foro" }]] }] },
  ];
}

function addClasses(cloud: Cloud, now: Date) {
  const dates = (from: number, to: number) => ({
    startDate: daysAgo(now, -from),
    endDate: daysAgo(now, -to),
    deadline: daysAgo(now, -to),
  });
  const cohort = { productID: featured, productType: "Master" };
  cloud.records.put("Class", { ...cohort, id: closedClass, status: "CLOSED", ...dates(-240, -60) });
  cloud.records.put("Class", { ...cohort, id: activeClass, status: "ACTIVE", ...dates(-30, 150) });
  const events = [
    [lessonAt(1, 2, 2), -5, 3],
    [lessonAt(2, 2, 1), 5, 5 + 1 / 12],
  ] as const;
  for (const [productID, from, to] of events) {
    cloud.records.put("Class", {
      productID,
      productType: "Lesson",
      parentClassID: activeClass,
      status: "ACTIVE",
      ...dates(from, to),
    });
  }
}

export function addDiplomas(cloud: Cloud, now: Date) {
  const laparoscopy = catalogItem("diploma", now, 0, [
    "Diplomado en Cirugía Laparoscópica",
    ["lozano", "villasenor"],
    "instruments",
    "Domina los principios, las destrezas y los procedimientos esenciales de la cirugía de mínima invasión.",
    featured,
  ]);
  addProgram(cloud, laparoscopy, "Master", syllabus(cloud), {
    subtitle: "De los fundamentos al quirófano",
    duration: 120,
    // Encoded twice, as some editors store it.
    settings: JSON.stringify(JSON.stringify(landingPage(cloud))),
  });
  addClasses(cloud, now);

  const draft = catalogItem("diploma", now, 9, [
    "Diplomado en Neurociencias Clínicas",
    "echeverri",
    "brain",
    "De la neuroanatomía al tratamiento.",
    unpublished,
  ]);
  addProgram(cloud, draft, "Master", [], { status: 0 });
}
