import { z } from "zod";
import { required } from "@/backend/graphql/required";
import { checkUser } from "@/backend/identity/currentUser";
import { type NoteContent, noteContentSchema } from "@/backend/notes/noteContent";
import { createUserNote, getUserNoteByProduct, type UserNote, updateUserNote } from "@/backend/notes/userNotes";
import { createRecordKeeper, recordKey } from "@/backend/progress/recordKeeper";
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

/** What a write sent. It may be stored although its answer was lost. */
interface SentText {
  /** The note as it was, and as it was sent. */
  before: NoteContent;
  after: NoteContent;
  /** Brings what the write added into a text that was begun with `before`. Without it the user had typed it all. */
  add?: (typed: NoteContent) => NoteContent;
  /** What the user had typed by then. */
  typed?: NoteContent;
}

/** By `noteKey`, the last one. */
const sent = new Map<string, SentText>();

const isSame = (one: NoteContent, other: NoteContent) => JSON.stringify(one) === JSON.stringify(other);

/** What the user made of the note that was `seen`, brought into the one that is stored by now. */
export function mergeWork(stored: NoteContent, { seen, typed, ...item }: NoteWork): NoteContent {
  const last = sent.get(noteKey(item.email, item));
  if (isSame(seen, stored) || !last || !isSame(stored, last.after)) return mergeNotes(seen, stored, typed);
  if (isSame(seen, last.before)) return last.add ? last.add(typed) : typed;
  // What the user sent last is in it, beside another device's text, which `typed` was begun without.
  return mergeNotes(last.typed ?? seen, stored, typed);
}

/** A failure rejects. Call it in the note's turn, or it may give what a write has just replaced. */
export async function readNote(email: string, item: NoteItem): Promise<UserNote | null> {
  const { noteData, error } = await getUserNoteByProduct(item.productID, item.productType);
  if (error) throw new Error("The note could not be read");
  await checkUser(email);
  cloudNotes.merge({ [noteKey(email, item)]: noteData });
  return noteData;
}

/** A failure rejects. */
export async function writeNote(
  email: string,
  item: NoteItem,
  content: NoteContent,
  stored: StoredNote | null,
  added: Pick<SentText, "add" | "typed">,
): Promise<UserNote> {
  sent.set(noteKey(email, item), { ...added, before: formValuesOf(stored?.content, item.title), after: content });
  const note = required(await (stored ? updateUserNote : createUserNote)(content, item.productID, item.productType));
  cloudNotes.merge({ [noteKey(email, item)]: note });
  return note;
}

export const noteKeeper = createRecordKeeper<NoteWork, StoredNote>({
  name: "notes",
  schema: noteWorkSchema,
  // The later text holds all that was typed before it.
  combine: (_earlier, later) => later,
  latest: (work) => readNote(work.email, work),
  merge(stored, work) {
    if (!stored) return isEmptyNote(work.typed) ? null : { content: formValuesOf(work.typed, work.title) };
    const before = formValuesOf(stored.content, work.title);
    const content = formValuesOf(mergeWork(before, work), work.title);
    return JSON.stringify(content) === JSON.stringify(before) ? null : { content };
  },
  write: ({ content }, stored, work) => writeNote(work.email, work, required(content), stored, { typed: work.typed }),
});
