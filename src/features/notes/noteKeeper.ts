import { z } from "zod";
import { required } from "@/backend/graphql/required";
import { checkUser } from "@/backend/identity/currentUser";
import { noteContentSchema } from "@/backend/notes/noteContent";
import { createUserNote, getUserNoteByProduct, type UserNote, updateUserNote } from "@/backend/notes/userNotes";
import { createRecordKeeper, recordKey } from "@/backend/progress/recordKeeper";
import { createNoteDraft, type NoteDraft } from "./noteDraft";

const noteWorkSchema = z.object({
  email: z.string(),
  productID: z.string(),
  productType: z.string(),
  /** The item's. */
  title: z.string(),
  seen: noteContentSchema,
  typed: noteContentSchema,
  sent: noteContentSchema.optional(),
});

type NoteWork = z.infer<typeof noteWorkSchema>;

export type NoteItem = Pick<NoteWork, "productID" | "productType" | "title">;

type StoredNote = Pick<UserNote, "content">;

export const noteKey = (email: string, { productID, productType }: NoteItem) =>
  recordKey(email, `${productType} ${productID}`);

const drafts = new Map<string, NoteDraft>();

export function draftOf(email: string, item: NoteItem): NoteDraft {
  const key = noteKey(email, item);
  const draft = drafts.get(key) ?? createNoteDraft(item.title);
  drafts.set(key, draft);
  return draft;
}

/** A failure rejects. Call it in the note's turn, or it may give what a write has just replaced. */
export async function readNote(email: string, item: NoteItem): Promise<UserNote | null> {
  const draft = draftOf(email, item);
  draft.resume(await noteKeeper.unsent(noteKey(email, item)));
  const { noteData, error } = await getUserNoteByProduct(item.productID, item.productType);
  if (error) throw new Error("The note could not be read");
  await checkUser(email);
  draft.learn(noteData);
  return noteData;
}

/** Call it in the turn that has read the note. A failure rejects. */
export async function writeNote(
  email: string,
  item: NoteItem,
  ...text: Parameters<NoteDraft["send"]>
): Promise<UserNote> {
  const draft = draftOf(email, item);
  const write = draft.record() ? updateUserNote : createUserNote;
  const content = draft.send(...text);
  await noteKeeper.revise(noteKey(email, item), { ...item, email, ...draft.text() });
  await checkUser(email);
  const note = required(await write(content, item.productID, item.productType));
  draft.learn(note);
  return note;
}

/** It keeps a text until it is confirmed. What is sent is the draft, which holds all that was typed since. */
export const noteKeeper = createRecordKeeper<NoteWork, StoredNote>({
  name: "notes",
  schema: noteWorkSchema,
  combine: (_earlier, later) => later,
  latest: (work) => readNote(work.email, work),
  merge(_stored, work) {
    const content = draftOf(work.email, work).unsent();
    return content && { content };
  },
  write: ({ content }, _stored, work) => writeNote(work.email, work, required(content)),
});
