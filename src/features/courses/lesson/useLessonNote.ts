import { getFlashCardImages } from "@/backend/storage/recordImages";
import { useNoteEditor } from "@/features/notes/useNoteEditor";
import type { Lesson } from "../state/course";

/** The opener of the user's note on a lesson, and the flash cards that can be saved in it. */
export function useLessonNote({ id: productID, __typename: productType, title, flashCards }: Lesson) {
  const openEditor = useNoteEditor({ productID, productType, title: title ?? "" });
  const currentFlashCards = getFlashCardImages(flashCards);
  return { openEditor, cards: { productID, productType, productTitle: title, flashCards: currentFlashCards } };
}

export type LessonNote = ReturnType<typeof useLessonNote>;
