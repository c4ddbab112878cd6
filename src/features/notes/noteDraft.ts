import type { NoteContent } from "@/backend/notes/noteContent";
import { createUserNote, getUserNoteByProduct, type UserNote, updateUserNote } from "@/backend/notes/userNotes";
import { createStore } from "@/lib/store";
import { createTurns } from "@/lib/turns";
import { showToast } from "@/ui/toast/toast";
import { formValuesOf, isEmptyNote, joinNotes, type StoredNote } from "./noteRules";

export type NoteSubject = {
  productID: string;
  productType: string;
  /** The item's, which a new note starts with. */
  title: string;
  /** Null makes the editor look for the note itself. */
  note: StoredNote | null;
  /** Receives every saved note. */
  setNote?: (note: UserNote) => void;
};

/** One item's note while it is being edited. A save that was asked for goes on after the editor has closed. */
export function createNoteDraft({ productID, productType, title, note, setNote }: NoteSubject) {
  const { get, merge, subscribe } = createStore({
    values: formValuesOf(note?.content, title),
    loading: note === null,
    saves: 0,
  });
  /** Undefined while it is not known whether the item has a note, when any write could overwrite one. */
  let stored: StoredNote | null | undefined = note ?? undefined;
  /** One at a time, so that a second save updates the record that the first one creates. */
  const inTurn = createTurns();

  async function lookUp(): Promise<void> {
    if (stored !== undefined) return;
    const { noteData, error } = await getUserNoteByProduct(productID, productType);
    if (error) return;
    stored = noteData;
    if (noteData?.content) merge({ values: joinNotes(noteData.content, get().values, title) });
  }

  async function write(): Promise<UserNote | null> {
    await lookUp();
    if (stored === undefined) return null;
    if (stored) return updateUserNote({ ...stored, content: get().values });
    const created = await createUserNote(get().values, productID, productType);
    // The creation may have failed because a note exists by now, so the next save looks again.
    stored = created ?? undefined;
    return created;
  }

  function save(): Promise<void> {
    merge({ saves: get().saves + 1 });
    return inTurn(async () => {
      if (!isEmptyNote(get().values)) {
        const saved = await write();
        showToast(saved ? "¡Nota guardada!" : "Error al guardar la nota.", { duration: "short" });
        if (saved) setNote?.(saved);
      }
      merge({ saves: get().saves - 1 });
    });
  }

  return {
    get,
    subscribe,
    load: () => inTurn(() => lookUp().then(() => merge({ loading: false }))),
    change: (values: Partial<NoteContent>) => merge({ values: { ...get().values, ...values } }),
    save,
  };
}
