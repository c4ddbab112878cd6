import type { NoteContent } from "@/backend/notes/noteContent";
import type { UserNote } from "@/backend/notes/userNotes";
import { createStore } from "@/lib/store";
import { formValuesOf, isEmptyNote, isSame, mergeNotes, sameFields } from "./noteRules";

interface NoteState {
  /** While it is "unread" the user may well have a note, to which what is typed will be added. */
  status: "loading" | "unread" | "read";
  /** The note as the user has made it. */
  values: NoteContent;
  /** The field with the focus, as the screen shows it. Another device's text would push the cursor into other words. */
  focused: Partial<NoteContent>;
  /** The flashcards that are saved in the note. */
  cardIds: string[];
  /** How many saves are running or waiting. */
  saves: number;
}

/** What outlives the app of a text that is not confirmed. */
export interface DraftText {
  /** The note as the cloud had it last. */
  seen: NoteContent;
  typed: NoteContent;
  /** The last write, while it is not known whether it was stored. */
  sent?: NoteContent;
}

/** Brings what a write adds into a text that goes on being typed meanwhile. */
type Addition = (typed: NoteContent) => NoteContent;

export type NoteDraft = ReturnType<typeof createNoteDraft>;

/**
 * The one copy of a note that the app holds: the editor changes it, each answer of the cloud is merged into it, and
 * whatever is sent is taken from it at that moment.
 */
export function createNoteDraft(itemTitle: string) {
  const { get, merge, subscribe } = createStore<NoteState>({
    status: "loading",
    values: formValuesOf(null, itemTitle),
    focused: {},
    cardIds: [],
    saves: 0,
  });
  let seen = get().values;
  let sent: NoteContent | undefined;
  /** What was sent and did not arrive. Its file still can, after a later text, but its record is not written then. */
  const givenUp: NoteContent[] = [];
  let addition: Addition | undefined;
  /** The note on the screen and the draft, both as they were before the typing that led to `values`. */
  let typing: { shown: NoteContent; draft: NoteContent; values: NoteContent } | undefined;
  let isResumed = false;
  let record: UserNote | null = null;

  return {
    get,
    subscribe,
    merge,
    /** The record as the cloud had it last. */
    record: () => record,
    text(): DraftText {
      const { values } = get();
      const typed = addition?.(values) ?? values;
      return { seen, typed: isEmptyNote(typed) ? seen : typed, sent };
    },

    /** Goes on with what an earlier run of the app left. It comes before all else, and only once. */
    resume(left: DraftText | undefined) {
      if (isResumed) return;
      isResumed = true;
      if (!left) return;
      ({ seen, sent } = left);
      merge({ status: "read", values: left.typed });
    },

    /** What comes in from another device while a field has the focus shows there once it is left. */
    focus(field: keyof NoteContent | null) {
      typing = undefined;
      merge({ focused: field ? { [field]: get().values[field] } : {} });
    },

    /** Brings what the user made of the field on the screen into the note. */
    type<Field extends keyof NoteContent>(field: Field, typed: NoteContent[Field]) {
      const { values, focused } = get();
      // Merged key by key, a line would become one with a like line of another device's on the way, and go on in it.
      const { shown, draft } = typing?.values === values ? typing : { shown: { ...values, ...focused }, draft: values };
      const merged = mergeNotes(shown, { ...shown, [field]: typed }, draft);
      typing = { shown, draft, values: { ...values, [field]: field === "title" ? typed : merged[field] } };
      merge({ values: typing.values, focused: { [field]: typed } });
    },

    /** Takes up the note as the cloud has it. */
    learn(note: UserNote | null) {
      const stored = formValuesOf(note?.content, itemTitle);
      const { values } = get();
      // A field that already has what was sent in it was stored, also when the answer was lost.
      const landed = (from: NoteContent) => (sent ? sameFields(from, mergeNotes(seen, stored, sent), stored) : {});
      const typed = addition ? { ...values, ...landed(addition(values)) } : values;
      // Of a note whose file is gone, the text on the device is all there is.
      const isGone = note !== null && !note.content;
      const isOlder = note?.updatedAt === record?.updatedAt && givenUp.some((text) => isSame(text, stored));
      const base = isGone || isOlder ? stored : { ...seen, ...landed(sent ?? seen) };
      const merged = mergeNotes(base, stored, typed);
      if (sent && !isSame(sent, stored)) givenUp.push(sent);
      record = note;
      seen = stored;
      sent = undefined;
      addition = undefined;
      merge({ status: "read", values: merged, cardIds: note?.flashCards.map(({ flashCardID }) => flashCardID) ?? [] });
    },

    /** What the cloud lacks, or null. An emptied note is never written. */
    unsent(): NoteContent | null {
      const content = formValuesOf(get().values, itemTitle);
      return isEmptyNote(content) || isSame(content, seen) ? null : content;
    },

    /** Gives what is to be written, and remembers it until the cloud's next answer. */
    send(content: NoteContent, adds?: Addition): NoteContent {
      sent = formValuesOf(content, itemTitle);
      addition = adds;
      return sent;
    },

    /** An emptied note is never written, so the stored one comes back, and so does the item's title. */
    restoreIfEmptied() {
      const { values } = get();
      merge({ values: isEmptyNote(values) ? seen : formValuesOf(values, itemTitle), focused: {} });
    },
  };
}
