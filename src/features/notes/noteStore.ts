import type { NoteContent } from "@/backend/notes/noteContent";
import { removeFlashCardFromNoteInDB, saveFlashCardToNoteInDB, type UserNote } from "@/backend/notes/userNotes";
import type { FlashCard } from "@/backend/storage/recordImages";
import { createStore } from "@/lib/store";
import { cloudNotes, mergeWork, type NoteItem, noteKeeper, noteKey, readNote, writeNote } from "./noteKeeper";
import { hasFlashCard, withFlashCard } from "./noteLines";
import { formValuesOf, isEmptyNote } from "./noteRules";

interface NoteState {
  /** While it is "unread" the user may well have a note, to which what is typed will be added. */
  status: "loading" | "unread" | "read";
  values: NoteContent;
  /** The flashcards that are saved in the note. */
  cardIds: string[];
  /** How many saves are running or waiting. */
  saves: number;
}

export type NoteStore = ReturnType<typeof createNoteStore>;

/** A user's note on an item, for the editor and the flashcards alike. What is typed survives the screen and the app. */
export function createNoteStore(email: string, item: NoteItem) {
  const key = noteKey(email, item);
  /** The note as the cloud had it last. `values` are what the user has made of it. */
  let seen = formValuesOf(cloudNotes.get()[key]?.content, item.title);
  const { get, merge, subscribe } = createStore<NoteState>({
    status: "loading",
    values: seen,
    cardIds: [],
    saves: 0,
  });
  const hasEdits = () => JSON.stringify(get().values) !== JSON.stringify(seen);
  /** Cards whose lines may be stored although saving them failed. */
  const halfSaved = new Set<string>();

  let followed: UserNote | null | undefined;
  cloudNotes.subscribe(() => {
    const note = cloudNotes.get()[key];
    if (note === undefined || note === followed) return;
    followed = note;
    const stored = formValuesOf(note?.content, item.title);
    const values = hasEdits() ? mergeWork(stored, { ...item, email, seen, typed: get().values }) : stored;
    seen = stored;
    merge({ status: "read", values, cardIds: note?.flashCards.map(({ flashCardID }) => flashCardID) ?? [] });
  });

  /** Gives the saved note, or null when there was nothing to write. A failure rejects, and the text is sent later. */
  async function save({ onlyEdits = false } = {}): Promise<UserNote | null> {
    const hasNews = !isEmptyNote(get().values) && (!onlyEdits || hasEdits());
    // What was typed and then taken back may still be waiting to be sent.
    if (!hasNews && (get().status === "loading" || !(await noteKeeper.unsent(key)))) return null;
    const { values, saves } = get();
    merge({ saves: saves + 1 });
    await noteKeeper
      .save(key, { ...item, email, seen, typed: isEmptyNote(values) ? seen : values })
      .finally(() => merge({ saves: get().saves - 1 }));
    return cloudNotes.get()[key] ?? null;
  }

  /** What an earlier run of the app could not send is shown while the cloud is being asked. */
  async function restore() {
    const work = await noteKeeper.unsent(key);
    if (!work || hasEdits()) return;
    seen = work.seen;
    merge({ status: "read", values: work.typed });
  }

  return {
    get,
    subscribe,
    save,
    change: (values: Partial<NoteContent>) => merge({ values: { ...get().values, ...values } }),

    /** Reads the note anew, and sends what the cloud lacks. Never rejects. */
    async load(): Promise<void> {
      try {
        await restore();
        await noteKeeper.inTurn(key, () => readNote(email, item));
        await save({ onlyEdits: true });
      } catch {
        if (get().status === "loading") merge({ status: "unread" });
      }
    },

    /** An emptied note is never written, so the stored one comes back, and so does the item's title. */
    restoreIfEmptied() {
      const { values } = get();
      merge({ values: isEmptyNote(values) ? seen : formValuesOf(values, item.title) });
    },

    /** A failure rejects. */
    addFlashCardToNote: (card: FlashCard, number: number) =>
      noteKeeper.inTurn(key, async () => {
        const stored = await readNote(email, item);
        if (get().cardIds.includes(card.id)) return;
        const { values } = get();
        const isWritten = halfSaved.has(card.id) && hasFlashCard(values, card, number);
        const add = (content: NoteContent) =>
          formValuesOf(isWritten ? content : withFlashCard(content, card, number), item.title);
        halfSaved.add(card.id);
        const note = await writeNote(email, item, add(values), stored, { add });
        const link = await saveFlashCardToNoteInDB(card.id, note.id);
        halfSaved.delete(card.id);
        cloudNotes.merge({ [key]: { ...note, flashCards: [...note.flashCards, link] } });
      }),

    /** The card's lines stay: the user may have written around them. A failure rejects. */
    removeFlashCardToNote: (card: FlashCard) =>
      noteKeeper.inTurn(key, async () => {
        const note = await readNote(email, item);
        if (!note || !get().cardIds.includes(card.id)) return;
        await removeFlashCardFromNoteInDB(card.id, note.id);
        const flashCards = note.flashCards.filter(({ flashCardID }) => flashCardID !== card.id);
        cloudNotes.merge({ [key]: { ...note, flashCards } });
      }),
  };
}
