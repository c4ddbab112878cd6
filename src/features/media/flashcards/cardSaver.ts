import { required } from "@/backend/graphql/required";
import {
  createUserNote,
  getUserNoteByProduct,
  removeFlashCardFromNoteInDB,
  saveFlashCardToNoteInDB,
  type UserNote,
  updateUserNote,
} from "@/backend/notes/userNotes";
import type { FlashCard } from "@/backend/storage/recordImages";
import { createTurns } from "@/lib/turns";
import { blankNote, withFlashCard } from "./noteLines";

export type NoteOwner = { productID: string; productType: string; productTitle?: string | null };

export const linksCard = (note: UserNote | null | undefined, cardId: string) =>
  note?.flashCards.some(({ flashCardID }) => flashCardID === cardId) ?? false;

/**
 * Saves cards into the user's note on one item, and removes them. The changes take turns, each on the note that the
 * last one left; each resolves to the new note, and a failure rejects.
 */
export function createCardSaver({ productID, productType, productTitle }: NoteOwner) {
  const inTurn = createTurns();
  let latest: UserNote | null = null;
  /** Cards whose lines were stored but whose link failed: trying again must not write the lines twice. */
  const unlinked = new Set<string>();

  /** Holding no note may only mean that reading it failed. */
  async function findNote(): Promise<UserNote | null> {
    if (latest) return latest;
    const { noteData, error } = await getUserNoteByProduct(productID, productType);
    if (error) throw new Error("The note could not be read");
    return noteData;
  }

  async function writeLines(note: UserNote | null, card: FlashCard, number: number): Promise<UserNote> {
    if (note && unlinked.has(card.id)) return note;
    const content = withFlashCard(note?.content ?? blankNote(productTitle ?? ""), card, number);
    return required(
      await (note ? updateUserNote({ ...note, content }) : createUserNote(content, productID, productType)),
    );
  }

  async function add(card: FlashCard, number: number): Promise<UserNote> {
    const found = await findNote();
    if (found && linksCard(found, card.id)) return found;
    const note = await writeLines(found, card, number);
    latest = note;
    unlinked.add(card.id);
    const link = await saveFlashCardToNoteInDB(card.id, note.id);
    unlinked.delete(card.id);
    return { ...note, flashCards: [...note.flashCards, link] };
  }

  /** The card's lines stay: the user may have written around them. */
  async function remove(card: FlashCard): Promise<UserNote> {
    const note = required(latest);
    await removeFlashCardFromNoteInDB(card.id, note.id);
    return { ...note, flashCards: note.flashCards.filter(({ flashCardID }) => flashCardID !== card.id) };
  }

  const change = (task: () => Promise<UserNote>) =>
    inTurn(async () => {
      latest = await task();
      return latest;
    });

  return {
    /** Takes the note as the screen holds it. */
    hold(note: UserNote | null) {
      latest = note;
    },
    addFlashCardToNote: (card: FlashCard, number: number) => change(() => add(card, number)),
    removeFlashCardToNote: (card: FlashCard) => change(() => remove(card)),
  };
}
