import { climbsOut, isSafeSegment } from "@/lib/safePath";
import {
  CreateFlashCardNote,
  createUserNotes,
  DeleteFlashCardNote,
  notesByProduct,
  updateUserNotes,
} from "../generated/operations/notes";
import type { NoteRecordFragment } from "../generated/types";
import { getClient } from "../graphql/client";
import { createRecentWrites } from "../graphql/recentWrites";
import { createOnce } from "../graphql/repeatableWrites";
import { required } from "../graphql/required";
import type { ItemOf } from "../graphql/typedDocument";
import { getStoredUser, getUserEmail } from "../identity/currentUser";
import { type NoteContent, noteContentSchema, readNoteContent, writeNoteContent } from "./noteContent";

export type FlashCardLink = ItemOf<NoteRecordFragment["flashCards"]>;

export type UserNote = Omit<NoteRecordFragment, "flashCards"> & {
  flashCards: FlashCardLink[];
  /** Null when the note's file is missing or holds no note. */
  content: NoteContent | null;
};

/** By note and card, the cards that were just saved or taken out. */
const changedLinks = createRecentWrites<{ link: FlashCardLink; isSaved: boolean }>();
const noteLink = (link: FlashCardLink, isSaved: boolean) =>
  changedLinks.add(`${link.userNotesID} ${link.flashCardID}`, { link, isSaved });

function toNote(record: NoteRecordFragment, content: NoteContent | null): UserNote {
  const changes = changedLinks.all().filter(({ link }) => link.userNotesID === record.id);
  const isUnchanged = ({ flashCardID }: FlashCardLink) => !changes.some(({ link }) => link.flashCardID === flashCardID);
  const saved = changes.flatMap(({ link, isSaved }) => (isSaved ? link : []));
  return { ...record, flashCards: [...record.flashCards.items.filter(isUnchanged), ...saved], content };
}

const noteKey = (sub: string, productID: string, productType: string) =>
  `users/${sub}/notes/${productType}/${productID}/note.json`;

const created = createRecentWrites<NoteRecordFragment>();
const keyOf = (userId: string, productID: string, productType: string) => `${userId} ${productType} ${productID}`;

async function findNote(userId: string, productID: string, productType: string) {
  const variables = { productID, productTypeUserId: { eq: { productType, userId } } };
  const { data } = await getClient().graphql({ query: notesByProduct, variables });
  return data.notesByProduct.items[0] ?? created.get(keyOf(userId, productID, productType));
}

/** With `error` the user may well have a note: it must not be taken for a blank one. */
export async function getUserNoteByProduct(
  productID: string,
  productType: string,
): Promise<{ noteData: UserNote | null; error: true | null }> {
  try {
    const record = await findNote(await getUserEmail(), productID, productType);
    if (!record) return { noteData: null, error: null };
    return { noteData: toNote(record, record.note && (await readNoteContent(record.note.key))), error: null };
  } catch {
    return { noteData: null, error: true };
  }
}

/** Null on failure, and when the user has a note on the item already, whose file this would overwrite. */
export async function createUserNote(
  fields: Partial<NoteContent>,
  productID: string,
  productType: string,
): Promise<UserNote | null> {
  if (!isSafeSegment(productID) || !isSafeSegment(productType)) return null;
  try {
    const { sub, email } = await getStoredUser();
    if (await findNote(email, productID, productType)) return null;

    const content = noteContentSchema.parse(fields);
    const note = await writeNoteContent(noteKey(sub, productID, productType), content);
    const input = { productID, productType, userId: email, note };
    const { id, data } = await createOnce(createUserNotes, { input });
    const record = data
      ? required(data.createUserNotes)
      : { id, updatedAt: "", note: { key: note.key }, savedFlashCards: null, flashCards: { items: [] } };
    created.add(keyOf(email, productID, productType), record);
    return toNote(record, content);
  } catch {
    return null;
  }
}

/** Overwrites the file that the user's own record on the item names, whatever the caller holds. Null on failure. */
export async function updateUserNote(
  fields: Partial<NoteContent>,
  productID: string,
  productType: string,
): Promise<UserNote | null> {
  try {
    const { sub, email } = await getStoredUser();
    const { id, note } = required(await findNote(email, productID, productType));
    const key = note?.key ?? noteKey(sub, productID, productType);
    if (climbsOut(key)) return null;
    const content = noteContentSchema.parse(fields);
    const input = { id, note: await writeNoteContent(key, content) };
    const { data } = await getClient().graphql({ query: updateUserNotes, variables: { input } });
    return toNote(required(data.updateUserNotes), content);
  } catch {
    return null;
  }
}

/** A failure rejects. */
export async function saveFlashCardToNoteInDB(flashCardID: string, userNotesID: string): Promise<FlashCardLink> {
  const input = { flashCardID, userNotesID };
  const { data } = await getClient().graphql({ query: CreateFlashCardNote, variables: { input } });
  const link = required(data.createFlashCardNote);
  noteLink(link, true);
  return link;
}

/** A card that is out already counts as removed. A failure rejects. */
export async function removeFlashCardFromNoteInDB(flashCardID: string, userNotesID: string): Promise<void> {
  const input = { flashCardID, userNotesID };
  await getClient().graphql({ query: DeleteFlashCardNote, variables: { input } });
  noteLink(input, false);
}
