/*
 * Fills the catalog with clinical-case quizzes, from one table that pairs a list of cases with a
 * catalog row. Each pair passes through `catalogItem`, becomes a `Quiz` record, and then has its
 * cases added under that record's id. The table's order decides the place of a quiz, and two rows
 * have an empty case list, so code that shows quizzes has to accept one without questions.
 */
import type { Cloud } from "../../cloud";
import { authorOf, type CatalogRow, catalogItem, listing } from "../builders/catalogItem";
import { picture, videoPage } from "../builders/files";
import { addCases, type CaseRow } from "../builders/quizzes";
import { ids } from "../ids";
import { CASES } from "./cases";

// biome-ignore format: one quiz to a line, newest first
const QUIZZES: [CaseRow[], CatalogRow][] = [
  [CASES.abdomen, ["Abdomen agudo", "lozano", "bowel", "Cinco pacientes con dolor abdominal", ids.quiz.fiveCases]],
  [CASES.ecg, ["¿Qué dice este ECG?", "beltran", "ecg", "Trazos que cambian la conducta"]],
  [CASES.stroke, ["Déficit neurológico súbito", "echeverri", "brain", "Decisiones contra el reloj"]],
  [CASES.lungs, ["El paciente con disnea", "navarrete", "lungs", "Tres causas que no pueden esperar"]],
  [CASES.shock, ["Sala de choque", "pizarro", "vessel", "Los primeros cinco minutos"]],
  [CASES.children, ["Guardia de pediatría", "solorzano", "stethoscope", "Motivos de consulta frecuentes"]],
  [CASES.pregnancy, ["Emergencias obstétricas", "ferrer", "uterus", "Dos vidas, una decisión"]],
  [CASES.metabolism, ["Hormonas fuera de control", "duarte", "thyroid", "Del laboratorio al tratamiento"]],
  [CASES.eye, ["Ojo rojo doloroso", "zamudio", "eye", "Un caso para no olvidar", ids.quiz.oneCase]],
  [[], ["Genética clínica", "duarte", "dna", "Patrones de herencia", ids.quiz.noCases]],
  [[], ["Fiebre del viajero", "arce", "microbe", "Qué preguntar y qué pedir", ids.quiz.unpublished]],
];

export function addQuizzes(cloud: Cloud, now: Date) {
  // `entries()` supplies the position as `place`, starting at 0 for "Abdomen agudo". A row
  // inserted in the middle moves the ones below it by one place.
  for (const [place, [cases, row]] of QUIZZES.entries()) {
    const item = catalogItem("dx", now, place, row);
    // The shared listing fields are spread first so that the ones written after them win where the
    // names coincide. `Number` turns the comparison into a status: 0 for the row with
    // `ids.quiz.unpublished`, 1 for the rest. Rows without a fifth item name no id, which is why
    // `item.id` is used and not the row.
    cloud.records.put("Quiz", {
      ...listing(cloud, item, "Caso clínico"),
      id: item.id,
      type: "Quiz",
      subtitle: item.description,
      author: authorOf(item),
      img: picture(cloud, item.id, item.subject, "wide"),
      status: Number(item.id !== ids.quiz.unpublished),
    });
    // The fifth case of a quiz has no video.
    addCases(
      cloud,
      item.id,
      cases.map((one, index) => (index < 4 ? { ...one, url: videoPage(cloud, "lesson") } : one)),
    );
  }
}
