import { useModalNavigation } from "@/navigation/useModalNavigation";
import type { NoteItem } from "./noteKeeper";
import { useNote } from "./useNote";

/** Gives the function that opens an item's note, which is read meanwhile so that it opens at once. */
export function useNoteEditor(item: NoteItem): () => void {
  const { openNote } = useModalNavigation();
  useNote(item);
  return () => openNote(item);
}
