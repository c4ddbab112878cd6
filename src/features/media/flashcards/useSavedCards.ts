/*
 * Turns a press on a card's bookmark into a save or a removal and reports how it went. The ids
 * come from the note's store, so a change to the note re-renders the bookmarks, and the same ids
 * decide which way the next press goes.
 */
import type { FlashCard } from "@/backend/storage/recordImages";
import type { NoteItem } from "@/features/notes/noteKeeper";
import { useNote } from "@/features/notes/useNote";
import { useStore } from "@/lib/store";
import { showAlert } from "@/platform/dialogs";
import { haptic } from "@/platform/haptics";
import { showToast } from "@/ui/toast/toast";

const SAVING = { success: "Flashcard guardada exitosamente en tus notas.", error: "Error al guardar la flashcard." };
const REMOVING = {
  success: "Flashcard eliminada exitosamente de tus notas.",
  error: "Error al eliminar la flashcard.",
};

/** The cards that the user's note on an item holds, and the action of a card's bookmark. */
export function useSavedCards(item: NoteItem) {
  const note = useNote(item);
  const { cardIds } = useStore(note);

  async function handleSavedFlashCard(card: FlashCard, index: number) {
    if (!item.productID) return showAlert("Error", "Nota indefinida");
    // Settled before the change starts, so the toast names the action taken even if the store has
    // new ids by then.
    const saved = cardIds.includes(card.id);
    // Positions count from 0 and card numbers from 1: index 0 is saved as card 1.
    const change = saved ? note.removeFlashCardToNote(card) : note.addFlashCardToNote(card, index + 1);
    // A rejection becomes the word "error", which picks both the vibration and the text.
    const outcome = await change.then(
      () => "success" as const,
      () => "error" as const,
    );
    haptic(outcome);
    showToast((saved ? REMOVING : SAVING)[outcome], { duration: "short", position: "bottom" });
  }

  return { cardIds, handleSavedFlashCard };
}
