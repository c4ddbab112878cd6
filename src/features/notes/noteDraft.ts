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
  const { getState, publish, subscribe } = createStore({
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
    if (noteData?.content) publish({ values: joinNotes(noteData.content, getState().values, title) });
  }

  async function write(): Promise<UserNote | null> {
    await lookUp();
    if (stored === undefined) return null;
    if (stored) return updateUserNote({ ...stored, content: getState().values });
    const created = await createUserNote(getState().values, productID, productType);
    // The creation may have failed because a note exists by now, so the next save looks again.
    stored = created ?? undefined;
    return created;
  }

  function save(): Promise<void> {
    publish({ saves: getState().saves + 1 });
    return inTurn(async () => {
      if (!isEmptyNote(getState().values)) {
        const saved = await write();
        showToast(saved ? "¡Nota guardada!" : "Error al guardar la nota.", { duration: "short" });
        if (saved) setNote?.(saved);
      }
      publish({ saves: getState().saves - 1 });
    });
  }

  return {
    getState,
    subscribe,
    load: () => inTurn(() => lookUp().then(() => publish({ loading: false }))),
    change: (values: Partial<NoteContent>) => publish({ values: { ...getState().values, ...values } }),
    save,
  };
}
