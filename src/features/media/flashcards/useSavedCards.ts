import { useEffect, useState } from "react";
import type { UserNote } from "@/backend/notes/userNotes";
import type { FlashCard } from "@/backend/storage/recordImages";
import { showAlert } from "@/platform/dialogs";
import { haptic } from "@/platform/haptics";
import { showToast } from "@/ui/toast/toast";
import { createCardSaver, linksCard, type NoteOwner } from "./cardSaver";

const SAVING = { success: "Flashcard guardada exitosamente en tus notas.", error: "Error al guardar la flashcard." };
const REMOVING = {
  success: "Flashcard eliminada exitosamente de tus notas.",
  error: "Error al eliminar la flashcard.",
};

/** Gives the action of a card's bookmark. The item is read once: mount anew for another. */
export function useSavedCards(owner: NoteOwner, note: UserNote | null | undefined, setNote?: (note: UserNote) => void) {
  const [saver] = useState(() => createCardSaver(owner));
  useEffect(() => saver.hold(note ?? null), [saver, note]);

  return async (card: FlashCard, index: number) => {
    if (note === undefined) return showAlert("Error", "Nota indefinida");
    const saved = linksCard(note, card.id);
    const change = saved ? saver.removeFlashCardToNote(card) : saver.addFlashCardToNote(card, index + 1);
    const changed = await change.catch(() => null);
    if (changed) setNote?.(changed);
    const outcome = changed ? "success" : "error";
    haptic(outcome);
    showToast((saved ? REMOVING : SAVING)[outcome], { duration: "short", position: "bottom" });
  };
}
