import { z } from "zod";
import { required } from "@/backend/graphql/required";
import { type NoteContent, noteContentSchema } from "@/backend/notes/noteContent";
import { createUserNote, getUserNoteByProduct, type UserNote, updateUserNote } from "@/backend/notes/userNotes";
import { checkUser, createRecordKeeper, recordKey } from "@/backend/progress/recordKeeper";
import { createStore } from "@/lib/store";
import { formValuesOf, isEmptyNote, mergeNotes } from "./noteRules";

const noteWorkSchema = z.object({
  email: z.string(),
  productID: z.string(),
  productType: z.string(),
  /** The item's. */
  title: z.string(),
  /** The note that the user began with. */
  seen: noteContentSchema,
  typed: noteContentSchema,
});

type NoteWork = z.infer<typeof noteWorkSchema>;

export type NoteItem = Pick<NoteWork, "productID" | "productType" | "title">;

type StoredNote = Pick<UserNote, "content">;

export const noteKey = (email: string, { productID, productType }: NoteItem) =>
  recordKey(email, `${productType} ${productID}`);

/** The notes as they were last read or written here, by `noteKey`. Null for an item that has none. */
export const cloudNotes = createStore<Record<string, UserNote | null>>({});

interface SentText {
  typed: NoteContent;
  /** The note as it was, and with the text in it. */
  before: NoteContent;
  after: NoteContent;
}

/** By `noteKey`, the user's text that was sent last. It may be stored although its answer was lost. */
const sent = new Map<string, SentText>();

const isSame = (one: NoteContent, other: NoteContent) => JSON.stringify(one) === JSON.stringify(other);

/** What the user made of the note that was `seen`, brought into the one that is stored by now. */
export function mergeWork(stored: NoteContent, { seen, typed, ...item }: NoteWork): NoteContent {
  const last = sent.get(noteKey(item.email, item));
  if (!last || !isSame(stored, last.after)) return mergeNotes(seen, stored, typed);
  // What the user sent last is in it. Another device's text is too, which `typed` lacks if it was begun before that.
  return mergeNotes(isSame(seen, last.before) ? stored : last.typed, stored, typed);
}

/** A failure rejects. Call it in the note's turn, or it may give what a write has just replaced. */
export async function readNote(email: string, item: NoteItem): Promise<UserNote | null> {
  const { noteData, error } = await getUserNoteByProduct(item.productID, item.productType);
  if (error) throw new Error("The note could not be read");
  await checkUser(noteKey(email, item));
  cloudNotes.merge({ [noteKey(email, item)]: noteData });
  return noteData;
}

/** A failure rejects. */
export async function writeNote(
  email: string,
  item: NoteItem,
  content: NoteContent,
  stored: StoredNote | null,
): Promise<UserNote> {
  const note = required(await (stored ? updateUserNote : createUserNote)(content, item.productID, item.productType));
  cloudNotes.merge({ [noteKey(email, item)]: note });
  return note;
}

export const noteKeeper = createRecordKeeper<NoteWork, StoredNote>({
  name: "notes",
  readChange: (kept) => noteWorkSchema.safeParse(kept).data ?? null,
  // The later text holds all that was typed before it.
  combine: (_earlier, later) => later,
  latest: (work) => readNote(work.email, work),
  merge(stored, work) {
    if (!stored) return isEmptyNote(work.typed) ? null : { content: formValuesOf(work.typed, work.title) };
    const before = formValuesOf(stored.content, work.title);
    const content = formValuesOf(mergeWork(before, work), work.title);
    return JSON.stringify(content) === JSON.stringify(before) ? null : { content };
  },
  write({ content }, stored, work) {
    const after = required(content);
    sent.set(noteKey(work.email, work), {
      typed: work.typed,
      before: formValuesOf(stored?.content, work.title),
      after,
    });
    return writeNote(work.email, work, after, stored);
  },
});
