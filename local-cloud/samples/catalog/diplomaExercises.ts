/*
 * Supplies the practice material of the featured diploma: a fixed set of multiple-choice questions
 * and a builder for one video lesson that is interrupted by questions. The question rows are plain
 * data that `syllabus` in diplomas.ts passes to `addEvaluation`. The builder writes chapters and
 * flash cards against the lesson, then returns the ids of the video and the quiz, which the caller
 * spreads into the lesson's content. `right` counts options from zero, so `right: 2` in the
 * pancreatitis question picks "Hidratación y analgesia", the third one.
 */
import type { Cloud } from "../../cloud";
import { CLIP_SECONDS } from "../../video/clips";
import { addVideo } from "../builders/files";
import { addEvaluation, type CaseRow } from "../builders/quizzes";
import { addChapters, addFlashCards } from "../builders/videos";
import { CASES } from "./cases";

/** A quiz lesson shows no story, so each question stands on its own. */
// biome-ignore format: one option to a line
export const QUIZ_QUESTIONS: CaseRow[] = [
  { story: "", question: "Un joven tiene fiebre y un dolor que migró del ombligo a la fosa ilíaca derecha. ¿Qué sospechas?", right: 1, options: [
    ["Gastroenteritis aguda", "Predominarían la diarrea y el vómito. El dolor sería difuso y de tipo cólico, sin migración ni signos de irritación peritoneal. Cuando se fija en la fosa ilíaca derecha hay que descartar una apendicitis antes de dar el alta."],
    ["Apendicitis aguda", "El dolor migratorio con fiebre es su presentación clásica."],
    ["Cólico ureteral", "Causa un dolor intermitente que baja del flanco a la ingle."]] },
  { story: "", question: "¿Qué estudio solicitas primero ante una probable colecistitis?", right: 0, options: [
    ["Ultrasonido abdominal", "Muestra los litos y el grosor de la pared, sin radiación."],
    ["Tomografía con contraste", "Se reserva para las complicaciones o la duda diagnóstica."],
    ["Radiografía de abdomen", "La mayoría de los litos biliares no son radiopacos."]] },
  { story: "", question: "¿Cuál es el tratamiento inicial de una pancreatitis aguda leve?", right: 2, options: [
    ["Antibiótico profiláctico", "No previene la infección de la necrosis."],
    ["Laparotomía exploradora", "La cirugía temprana empeora el pronóstico."],
    ["Hidratación y analgesia", ""]] },
];

/** Adds a lesson's chapters, timed questions and flash cards, and gives the fields that link it to them. */
export function addInteractiveLesson(cloud: Cloud, id: string) {
  // Chapters and cards find their lesson through this pair, so both calls must get the same one.
  // The type is needed beside the id because the same builders also serve surgeries, talks and
  // webinars.
  const owner = { productID: id, productType: "Lesson" };
  // biome-ignore format: the chapters fit a line
  addChapters(cloud, owner, [[0, "Puertos y exploración"], [35, "El mesoapéndice"], [70, "Cierre del muñón"]], CLIP_SECONDS.surgery);
  addFlashCards(cloud, owner, [
    {
      front: "¿Qué posición despeja la fosa ilíaca derecha?",
      back: "Trendelenburg con giro a la izquierda.",
      frontPicture: "bowel",
    },
    {
      front: "¿Cuánto debe medir el muñón apendicular?",
      back: "Menos de 5 mm, para evitar una apendicitis del muñón.",
    },
  ]);
  // The first two abdomen cases get times 20 + 35 × 0 = 20 and 20 + 35 × 1 = 55, which fall inside
  // the chapters starting at 0 and 35. The spread makes new rows, so the shared `CASES`, which
  // quizzes.ts also reads, keep no timing.
  const timed = CASES.abdomen.slice(0, 2).map((row, index) => ({ ...row, time: 20 + 35 * index, duration: 20 }));
  // The property names matter: the caller spreads this object next to `type: "qia"`, so `videoID`
  // and `quizID` become fields of the lesson content itself.
  return { videoID: addVideo(cloud, "surgery", id), quizID: addEvaluation(cloud, id, "Preguntas del video", timed) };
}
