/*
 * Derives two texts from a note: the label of the product it belongs to, and the title of its
 * card.
 */
import type { NoteEntry } from "@/backend/notes/savedNotes";

type Linked = Pick<NoteEntry, "productType" | "lesson" | "surgery" | "talk">;

/** Null for the kinds whose item is not read with the note, and for an item that is gone. */
function productOf({ productType, lesson, surgery, talk }: Linked) {
  if (productType === "Lesson") return lesson;
  if (productType === "Surgery") return surgery;
  return productType === "Talk" ? talk : null;
}

export function getProductTitle(note: Linked): { type: string; title: string } | null {
  const { productType, lesson, surgery, talk } = note;
  if (productType === "Surgery" && surgery) return { type: "Cirugía", title: surgery.title ?? "" };
  if (productType === "Talk" && talk) return { type: "Plática médica", title: talk.title ?? "" };
  // A lesson without its course gets no label, though its card can still show the lesson's own
  // title.
  if (productType !== "Lesson" || !lesson?.course) return null;
  const { title, subtitle } = lesson.course;
  // Only a final colon is dropped before joining, so "ECG: ritmos:" and "Básico" give "ECG:
  // ritmos: Básico". An empty part is filtered out and leaves no stray separator.
  return { type: "Curso", title: [title?.replace(/:$/, ""), subtitle].filter(Boolean).join(": ") };
}

export function cardTitle(note: Linked & Pick<NoteEntry, "content">): string {
  // Uses || so that an empty title falls through as well as a missing one.
  return note.content?.title || productOf(note)?.title || "";
}
