import { required } from "@/backend/graphql/required";
import { getUserEmail } from "@/backend/identity/currentUser";
import { type NoteContent, noteContentSchema } from "@/backend/notes/noteContent";
import {
  createUserNote,
  getUserNoteByProduct,
  removeFlashCardFromNoteInDB,
  saveFlashCardToNoteInDB,
  type UserNote,
  updateUserNote,
} from "@/backend/notes/userNotes";
import type { FlashCard } from "@/backend/storage/recordImages";
import { createStore } from "@/lib/store";
import { createTurns } from "@/lib/turns";
import { hasFlashCard, withFlashCard } from "./noteLines";
import { formValuesOf, isEmptyNote, joinNotes } from "./noteRules";

export type NoteItem = {
  productID: string;
  productType: string;
  /** The item's, which a new note starts with. */
  title: string;
};

interface NoteState {
  /** While it is not "read" the user may well have a note, which no write may replace. */
  status: "loading" | "unread" | "read";
  values: NoteContent;
  /** `values` hold an edit that the cloud does not have yet. */
  unsent: boolean;
  /** The flashcards that are saved in the note. */
  cardIds: string[];
  /** How many saves are running or waiting. */
  saves: number;
}

export type NoteStore = ReturnType<typeof createNoteStore>;

const fingerprint = (content: NoteContent) => JSON.stringify(noteContentSchema.parse(content));

/**
 * The one owner of a user's note on an item, for the editor and the flashcards alike. Reads and writes take turns, and
 * go on after their screen has closed.
 */
export function createNoteStore(email: string | null, { productID, productType, title }: NoteItem) {
  const { get, merge, subscribe } = createStore<NoteState>({
    status: "loading",
    values: formValuesOf(null, title),
    unsent: false,
    cardIds: [],
    saves: 0,
  });
  const inTurn = createTurns();
  /** Undefined before the first read, and after a failure: a write may be stored although its answer was lost. */
  let record: UserNote | null | undefined;
  /** What was read or sent here. Anything else in the cloud was written elsewhere, and must not be lost. */
  const known = new Set<string>();
  /** Cards whose lines may be stored although saving them failed. */
  const halfSaved = new Set<string>();

  async function requireOwner() {
    if ((await getUserEmail()) !== email) throw new Error("The note's user has signed out");
  }

  async function read(): Promise<UserNote | null> {
    await requireOwner();
    const { noteData, error } = await getUserNoteByProduct(productID, productType);
    if (error) throw new Error("The note could not be read");
    const stored = noteData?.content;
    if (stored && !get().unsent) merge({ values: formValuesOf(stored, title) });
    else if (stored && !known.has(fingerprint(stored))) merge({ values: joinNotes(stored, get().values, title) });
    if (stored) known.add(fingerprint(stored));
    merge({ status: "read", cardIds: noteData?.flashCards.map(({ flashCardID }) => flashCardID) ?? [] });
    return noteData;
  }

  async function write(content: NoteContent, existing: UserNote | null): Promise<UserNote> {
    await requireOwner();
    known.add(fingerprint(content));
    return required(await (existing ? updateUserNote : createUserNote)(content, productID, productType));
  }

  /** Runs a task on the record as the cloud has it. The task gives the record that it leaves. */
  function withRecord<Left extends UserNote | null>(task: (held: UserNote | null) => Promise<Left>): Promise<Left> {
    return inTurn(async () => {
      const held = record;
      record = undefined;
      const left = await task(held === undefined ? await read() : held);
      record = left;
      return left;
    });
  }

  /** Gives the saved note, or null when there was nothing to write. A failure rejects, and the text stays here. */
  async function save({ onlyEdits = false } = {}): Promise<UserNote | null> {
    const hasNews = () => !isEmptyNote(get().values) && (get().unsent || !onlyEdits);
    if (!hasNews()) return null;
    let saved: UserNote | null = null;
    merge({ saves: get().saves + 1 });
    await withRecord(async (held) => {
      if (!hasNews()) return held;
      const { values } = get();
      saved = await write(values, held);
      merge({ unsent: get().values !== values });
      return saved;
    }).finally(() => merge({ saves: get().saves - 1 }));
    return saved;
  }

  return {
    get,
    subscribe,
    save,
    change: (values: Partial<NoteContent>) => merge({ values: { ...get().values, ...values }, unsent: true }),

    /** Reads the note anew, and sends what an earlier save could not. Never rejects. */
    async load(): Promise<void> {
      try {
        await inTurn(async () => {
          record = await read();
        });
        await save({ onlyEdits: true });
      } catch {
        if (get().status === "loading") merge({ status: "unread" });
      }
    },

    /** An emptied note is never written, so the stored one comes back. */
    restoreIfEmptied() {
      if (isEmptyNote(get().values)) merge({ values: formValuesOf(record?.content, title), unsent: false });
    },

    /** A failure rejects. */
    addFlashCardToNote: (card: FlashCard, number: number) =>
      withRecord(async (held) => {
        if (held && get().cardIds.includes(card.id)) return held;
        const withCard = (values: NoteContent) =>
          halfSaved.has(card.id) && hasFlashCard(values, card, number) ? values : withFlashCard(values, card, number);
        const content = withCard(get().values);
        halfSaved.add(card.id);
        const before = get().values;
        const note = await write(content, held);
        merge(get().values === before ? { values: content, unsent: false } : { values: withCard(get().values) });
        await saveFlashCardToNoteInDB(card.id, note.id);
        halfSaved.delete(card.id);
        merge({ cardIds: [...get().cardIds, card.id] });
        return note;
      }),

    /** The card's lines stay: the user may have written around them. A failure rejects. */
    removeFlashCardToNote: (card: FlashCard) =>
      withRecord(async (held) => {
        if (held && get().cardIds.includes(card.id)) await removeFlashCardFromNoteInDB(card.id, held.id);
        merge({ cardIds: get().cardIds.filter((id) => id !== card.id) });
        return held;
      }),
  };
}
