/*
 * Adds three further diplomas: one with a full syllabus, one with no modules and one whose
 * settings hold just a picture. Each goes through `catalogItem` for its listing data and then
 * `addProgram`, with module rows built by the syllabus functions. Reading texts are stored as JSON
 * documents while the rows are being built, so a row already holds the reference to its document.
 * The last step removes the teacher links of the emergency diploma and has to stay after the
 * programs are added.
 */
import type { Cloud } from "../../cloud";
import { catalogItem } from "../builders/catalogItem";
import { addProgram, type LessonRow, type ModuleRow } from "../builders/courses";
import { addJson, file, picture } from "../builders/files";
import { section } from "../builders/richText";
import { ids, pdfKeys } from "../ids";

const { open, empty, advertised } = ids.diploma;

/**
 * Fixes the cloud and the program once and returns a function that a lesson row can call with just
 * its own texts. For `reading("delegar", …)` in the nursing syllabus the document goes to
 * `diplomados/<advertised>/delegar.json`. The name is the one part of the path that varies within
 * a program, so two readings of the same program need different names. `LessonRow[3]` is the type
 * of the fourth item of a row, the lesson's content.
 */
function readingsOf(cloud: Cloud, program: string) {
  return (name: string, heading: string, text: string): LessonRow[3] => ({
    type: "text",
    s3_content: addJson(cloud, `diplomados/${program}/${name}.json`, section(heading, text)),
  });
}

function nursingSyllabus(cloud: Cloud): ModuleRow[] {
  // Must be bound to the same id that the nursing item gets in `addOpenPrograms`, or its readings
  // would be filed under another diploma.
  const reading = readingsOf(cloud, advertised);
  // biome-ignore format: one lesson to a line
  return [
    { title: "Dirigir un servicio", lessons: [
      ["Delegar con seguridad", "lecture", "Qué se delega, a quién y cómo se supervisa.", reading("delegar", "Se delega la tarea, no la responsabilidad", "Antes de delegar, confirma que la tarea, la circunstancia y la persona son las adecuadas. Da una instrucción clara y acuerda cuándo revisarán el resultado.")],
      ["Indicadores del cuidado", "heart", "Medir para mejorar.", reading("indicadores", "Pocos indicadores, bien medidos", "Caídas, lesiones por presión y errores de medicación, por cada mil días de estancia, muestran dónde necesita apoyo el equipo.")]] },
  ];
}

/**
 * Combines stored readings with one download. The triage sheet points to `pdfKeys.onePage`, the
 * same PDF that the checklist lesson in diplomas.ts uses, so replacing that file changes both
 * lessons.
 */
function emergencySyllabus(cloud: Cloud): ModuleRow[] {
  const reading = readingsOf(cloud, open);
  // biome-ignore format: one lesson to a line
  return [
    { title: "Valoración inicial", lessons: [
      ["El abordaje ABCDE", "lungs", "Un orden que no deja nada fuera.", reading("abcde", "Primero lo que mata primero", "Vía aérea, ventilación, circulación, estado neurológico y exposición: cada problema se trata en cuanto se encuentra, antes de pasar al siguiente.")],
      ["Hoja de triaje", "lamp", "Un formato para la sala de espera.", { type: "download", s3_content: file(cloud, pdfKeys.onePage) }]] },
    { title: "El paciente inestable", lessons: [
      ["Reconocer el choque", "heart", "Los signos que preceden a la hipotensión.", reading("choque", "Tres ventanas a la perfusión", "La piel, la diuresis y el estado mental cambian antes que la presión arterial. Un lactato elevado apoya la sospecha.")],
      ["Entrega del paciente", "lecture", "Qué decir y en qué orden.", reading("entrega", "Una entrega estructurada", "Situación, antecedentes, evaluación y recomendación. Quien recibe repite el plan en voz alta.")]] },
  ];
}

/** The programs that take anyone without review. They have no landing texts of their own. */
export function addOpenPrograms(cloud: Cloud, now: Date) {
  // The third argument is the place in the catalog. These programs take 1, 2 and 3, since the
  // featured diploma in diplomas.ts takes 0 and the draft there takes 9.
  const emergencies = catalogItem("diploma", now, 1, [
    "Diplomado en Medicina de Urgencias",
    "pizarro",
    "heart",
    "Valora y estabiliza al paciente grave en los primeros minutos.",
    open,
  ]);
  const nephrology = catalogItem("diploma", now, 2, [
    "Diplomado en Nefrología Clínica",
    "ugalde",
    "kidney",
    "De la lesión renal aguda al trasplante. El temario se publicará pronto.",
    empty,
  ]);
  const nursing = catalogItem("diploma", now, 3, [
    "Diplomado en Liderazgo y Dirección en Enfermería",
    "montalvo",
    "lamp",
    "Liderar el cuidado, transformar los servicios de salud.",
    advertised,
  ]);
  // Settings are encoded once here, while the featured diploma encodes them twice, so a reader of
  // this field has to cope with both forms. The presentation is the result of `picture`, not of
  // `file` as in `landingPage`.
  addProgram(cloud, nursing, "Master", nursingSyllabus(cloud), {
    subtitle: "Liderar el cuidado",
    duration: 60,
    settings: JSON.stringify({ presentation: picture(cloud, advertised, "lamp", "wide") }),
  });
  addProgram(cloud, emergencies, "Master", emergencySyllabus(cloud), { subtitle: "La primera hora", duration: 40 });
  // An empty list gives a published program without lessons, in line with its description, which
  // says the syllabus is still to come.
  addProgram(cloud, nephrology, "Master", []);
  // Leaves the emergency diploma without teacher links, although its row names "pizarro". The loop
  // has to follow `addProgram`, since it can remove just the links that are stored by the time it
  // runs.
  for (const { id } of cloud.records.all("TeacherProduct", { productID: open })) {
    cloud.records.delete("TeacherProduct", id);
  }
}
