import type { NoteContent } from "@/backend/notes/noteContent";
import { removeFlashCardFromNoteInDB, saveFlashCardToNoteInDB, type UserNote } from "@/backend/notes/userNotes";
import type { FlashCard } from "@/backend/storage/recordImages";
import { draftOf, type NoteItem, noteKeeper, noteKey, readNote, writeNote } from "./noteKeeper";
import { withFlashCard } from "./noteLines";
import { isEmptyNote } from "./noteRules";

export type NoteStore = ReturnType<typeof createNoteStore>;

/** A user's note on an item, for the editor and the flashcards alike. What is typed survives the screen and the app. */
export function createNoteStore(email: string, item: NoteItem) {
  const key = noteKey(email, item);
  const draft = draftOf(email, item);
  const { get, merge, subscribe, restoreIfEmptied, focus, type } = draft;

  /** Gives the saved note, or null when there was nothing to write. A failure rejects, and the text is sent later. */
  async function save({ onlyEdits = false } = {}): Promise<UserNote | null> {
    const hasNews = onlyEdits ? draft.unsent() !== null : !isEmptyNote(get().values);
    // What was typed and then taken back may still be waiting to be sent.
    if (!hasNews && (get().status === "loading" || !(await noteKeeper.unsent(key)))) return null;
    merge({ saves: get().saves + 1 });
    await noteKeeper.save(key, { ...item, email, ...draft.text() }).finally(() => merge({ saves: get().saves - 1 }));
    return draft.record();
  }

  return {
    get,
    subscribe,
    save,
    restoreIfEmptied,
    focus,
    type,
    change: (values: Partial<NoteContent>) => merge({ values: { ...get().values, ...values } }),

    /** Reads the note anew, and sends what the cloud lacks. Never rejects. */
    async load(): Promise<void> {
      try {
        // What an earlier run of the app could not send is shown while the cloud is being asked.
        draft.resume(await noteKeeper.unsent(key));
        await noteKeeper.inTurn(key, () => readNote(email, item));
        await save({ onlyEdits: true });
      } catch {
        if (get().status === "loading") merge({ status: "unread" });
      }
    },

    /** A failure rejects. */
    addFlashCardToNote: (card: FlashCard, number: number) =>
      noteKeeper.inTurn(key, async () => {
        await readNote(email, item);
        const { cardIds, values } = get();
        if (cardIds.includes(card.id)) return;
        const add = (content: NoteContent) => withFlashCard(content, card, number);
        const note = await writeNote(email, item, add(values), add);
        const link = await saveFlashCardToNoteInDB(card.id, note.id);
        draft.learn({ ...note, flashCards: [...note.flashCards, link] });
      }),

    /** The card's lines stay: the user may have written around them. A failure rejects. */
    removeFlashCardToNote: (card: FlashCard) =>
      noteKeeper.inTurn(key, async () => {
        const note = await readNote(email, item);
        if (!note || !get().cardIds.includes(card.id)) return;
        await removeFlashCardFromNoteInDB(card.id, note.id);
        draft.learn({ ...note, flashCards: note.flashCards.filter(({ flashCardID }) => flashCardID !== card.id) });
      }),
  };
}
