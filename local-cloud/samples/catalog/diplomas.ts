/*
 * Builds the featured laparoscopy diploma with its syllabus, landing settings and class calendar,
 * and an unpublished draft beside it. `syllabus` stores the reading and the quizzes first, because
 * the lesson rows carry the references those calls return. `addProgram` then receives the finished
 * rows, and `addClasses` adds two cohorts and the dated events of single lessons. Dates are
 * offsets from the `now` passed in, so sessions and deadlines keep their state, such as past,
 * running or open, whenever the data is built.
 */
import type { Cloud } from "../../cloud";
import { catalogItem } from "../builders/catalogItem";
import { addProgram, type ModuleRow } from "../builders/courses";
import { addJson, file } from "../builders/files";
import { addEvaluation } from "../builders/quizzes";
import { list, section } from "../builders/richText";
import { daysAgo } from "../builders/time";
import { ids, diplomaLessons as lessons, pdfKeys } from "../ids";
import { addInteractiveLesson, QUIZ_QUESTIONS } from "./diplomaExercises";
import { landingPage } from "./diplomaLanding";

/**
 * One hour as a fraction of a day, because the offsets in `addClasses` are counted in days. Two
 * hours are therefore 2 / 24, about 0.083.
 */
const HOUR = 1 / 24;
const { featured, activeClass, closedClass, unpublished } = ids.diploma;

/**
 * Returns two modules that split their lessons into `subModules`, unlike the programs in
 * diplomaPrograms.ts, whose modules hold `lessons` directly. The fourth item of a row is optional:
 * "La torre y el instrumental" and "Sutura intracorpórea" leave it out, and the others use it to
 * pick a type such as text, download, live, assignment, qia, quiz or foro. Calling this also
 * writes to the cloud, so it is more than a lookup.
 */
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
  // Has to come before the rows, since the quiz lesson needs the returned id. The evaluation is
  // filed under `lessons.quiz`, the same id that gets a one-hour window in `addClasses`.
  const quizID = addEvaluation(cloud, lessons.quiz, "Abdomen agudo", QUIZ_QUESTIONS);
  // The three live lessons share this one object, so a change made to it through one of them would
  // show in the others. Their differing dates come from `addClasses`, not from here.
  const liveSession = { url: `${cloud.settings.hosts.site}/inicio/`, platform: "Aula Ozmi" };
  // biome-ignore format: one lesson to a line
  return [
    { title: "Fundamentos de la laparoscopia", subModules: [
      { title: "Equipo y acceso", lessons: [
        ["La torre y el instrumental", "instruments", "Óptica, insuflador y fuentes de energía."],
        ["Fisiología del neumoperitoneo", "lungs", "Qué cambia en el paciente al insuflar el abdomen.", { type: "text", s3_content: reading }],
        ["Lista de verificación", "lamp", "Un formato para llevar al quirófano.", { type: "download", s3_content: file(cloud, pdfKeys.onePage) }],
        ["Sesión de bienvenida", "lecture", "Conoce al grupo y a tus tutores.", { type: "live", liveSession }],
        ["Arma tu simulador", "instruments", "Monta una caja de práctica y **envía una foto** del resultado.", { type: "assignment" }]] },
      { title: "Destrezas básicas", lessons: [
        ["Sutura intracorpórea", "suture", "Carga de la aguja y nudo cuadrado."],
        ["Tu primera práctica", "scalpel", "Anuda tres puntos intracorpóreos en el simulador, cronometra cada uno y compara el primero con el último. Entrega **un informe** con:\n\n- Tus tres tiempos\n- Lo que más te costó", { type: "assignment" }],
        ["Bitácora de la semana", "suture", "Registra **cinco sesiones** de práctica, con la fecha y la duración de cada una.", { type: "assignment" }]] }] },
    { title: "Procedimientos esenciales", subModules: [
      { title: "Urgencias abdominales", lessons: [
        ["Apendicectomía paso a paso", "bowel-operated", "De la colocación de los puertos al cierre del muñón.", { type: "qia", ...addInteractiveLesson(cloud, lessons.interactive) }],
        ["Evaluación de abdomen agudo", "bowel", "Tres casos para comprobar lo aprendido.", { type: "quiz", quizID }],
        ["Sesión de complicaciones", "bowel", "Qué hacer cuando algo no sale como estaba previsto.", { type: "live", liveSession }]] },
      { title: "Vesícula y vía biliar", lessons: [
        ["Discusión de casos en vivo", "lecture", "Revisamos juntos los videos del grupo.", { type: "live", liveSession }],
        ["La vesícula difícil", "gallbladder", "¿En qué momento decides convertir o hacer una colecistectomía subtotal?", { type: "foro" }]] }] },
  ];
}

/**
 * Writes two levels of `Class` records: cohorts of the whole diploma, and lesson events that point
 * to the active cohort by `parentClassID`. The closed cohort gets no lesson events.
 */
function addClasses(cloud: Cloud, now: Date) {
  // Takes both ends in days from now, negative for the past. `daysAgo` counts the other way, hence
  // the minus signs: `dates(-5, 3)` asks for 5 days ago and for -3 days ago, which is three days
  // ahead. The deadline is the end date, so an assignment closes when its event ends.
  const dates = (from: number, to: number) => ({
    startDate: daysAgo(now, -from),
    endDate: daysAgo(now, -to),
    deadline: daysAgo(now, -to),
  });
  const cohort = { productID: featured, productType: "Master" };
  // Both cohorts last 180 days: this one from 240 to 60 days ago, the active one from 30 days ago
  // to 150 days ahead. They have fixed ids, which lets the events below name their parent.
  cloud.records.put("Class", { ...cohort, id: closedClass, status: "CLOSED", ...dates(-240, -60) });
  cloud.records.put("Class", { ...cohort, id: activeClass, status: "ACTIVE", ...dates(-30, 150) });
  // In days from now.
  const events = [
    [lessons.pastSession, -21, -21 + 2 * HOUR],
    [lessons.gradedAssignment, -20, -12],
    [lessons.overdueAssignment, -10, -2],
    [lessons.runningSession, -HOUR, 5 * HOUR],
    [lessons.openAssignment, -5, 3],
    [lessons.quiz, 3 - HOUR, 3],
    [lessons.futureSession, 5, 5 + 2 * HOUR],
  ] as const;
  // The offsets choose the state of each lesson. The running session goes from -1 to +5 hours and
  // so contains `now`, the overdue assignment ended two days ago, and the quiz opens 71 hours
  // ahead and closes at 72. The earliest start, -21, and the latest end, just over 5, lie within
  // the active cohort's -30 to 150; keep new events inside that range.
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

/**
 * Adds the featured diploma with its classes, then the draft. The arguments of `addProgram` are
 * evaluated first, so the lesson content and the landing page's files are handed to storage before
 * the program itself is added.
 */
export function addDiplomas(cloud: Cloud, now: Date) {
  const laparoscopy = catalogItem("diploma", now, 0, [
    "Diplomado en Cirugía Laparoscópica",
    ["lozano", "villasenor"],
    "instruments",
    "Domina los principios, las destrezas y los procedimientos esenciales de la cirugía de mínima invasión.",
    featured,
  ]);
  // The duration of 120 matches the hours in the landing page's table. To get the settings object
  // back, a reader has to parse twice: the first pass yields a string, not an object.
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
  // Status 0 is what marks this diploma as unpublished; the other diplomas pass no status. It has
  // no modules either, so nothing here depends on lessons of its own.
  addProgram(cloud, draft, "Master", [], { status: 0 });
}
