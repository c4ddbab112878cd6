/*
 * Checks the product label and the card title together, one table row for each kind of note or
 * missing link.
 */
import { cardTitle, getProductTitle } from "./noteLabels";

const item = { id: "x", title: "Ítem" };
const lessonOf = (title: string) => ({ ...item, course: { title, subtitle: "Básico" } });

// The columns are the product type, the links that the note has, the expected label and the
// expected title. The last row has a talk under a type that does not use it, so the talk must be
// ignored.
test.each([
  ["Lesson", { lesson: lessonOf("ECG: ritmos:") }, { type: "Curso", title: "ECG: ritmos: Básico" }, "Ítem"],
  ["Lesson", { lesson: { ...item, course: null } }, null, "Ítem"],
  ["Surgery", { surgery: item }, { type: "Cirugía", title: "Ítem" }, "Ítem"],
  ["Talk", {}, null, ""],
  ["Webinar", { talk: item }, null, ""],
])("the label and title of an unread %s note with %j", (productType, links, label, title) => {
  const note = { productType, lesson: null, surgery: null, talk: null, content: null, ...links };
  expect([getProductTitle(note), cardTitle(note)]).toEqual([label, title]);
});
