import { useState } from "react";
import { getUserNoteByProduct, type UserNote } from "@/backend/notes/userNotes";
import { getFlashCardImages } from "@/backend/storage/recordImages";
import { useModalNavigation } from "@/navigation/useModalNavigation";
import { useRequest } from "@/ui/useRequest";
import type { Lesson } from "../state/course";

/** The user's note on a lesson, for the editor and the flash cards. It is never another lesson's. */
export function useLessonNote(lesson: Lesson) {
  const { id: productID, __typename: productType, title } = lesson;
  const { openNote } = useModalNavigation();
  const { outcome } = useRequest(() => getUserNoteByProduct(productID, productType), productID);
  const [saved, setSaved] = useState<Record<string, UserNote>>({});
  // A save may end after the lesson has changed.
  const setNote = (note: UserNote) => setSaved((notes) => ({ ...notes, [productID]: note }));

  const read = outcome.status === "loaded" ? outcome.value.noteData : null;
  const owner = { productID, productType, note: saved[productID] ?? read, setNote };
  const currentFlashCards = getFlashCardImages(lesson.flashCards);
  return {
    openEditor: () => openNote({ ...owner, title, loadingNoteInfo: outcome.status === "loading" }),
    cards: { ...owner, productTitle: title, flashCards: currentFlashCards },
  };
}

export type LessonNote = ReturnType<typeof useLessonNote>;
