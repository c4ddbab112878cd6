import { getUserNotesQuery } from "../generated/operations/notes";
import { getFlashCard } from "../generated/operations/standard";
import { getClient } from "../graphql/client";
import { type PagedResult, type PageToken, readPage } from "../graphql/paging";
import type { ItemOf, RecordOf } from "../graphql/typedDocument";
import { getUserEmail } from "../identity/currentUser";
import { type FlashCard, getFlashCardImages } from "../storage/recordImages";
import { type NoteContent, readNoteContent } from "./noteContent";

type NoteRecord = ItemOf<RecordOf<typeof getUserNotesQuery>["notes"]>;

export type NoteEntry = Omit<NoteRecord, "flashCards"> & {
  flashCards: FlashCard[];
  /** Null until the body has been read, and when it cannot be. */
  content: NoteContent | null;
};

const PAGE_SIZE = 50;
/** The other bodies of a page are read when their note is chosen. */
const BODIES_UP_FRONT = 10;

/** Null when it cannot be read. Never rejects. */
export async function readBody({ note }: Pick<NoteRecord, "note">): Promise<NoteContent | null> {
  return note && readNoteContent(note.key).catch(() => null);
}

/** One page of the user's notes. It rejects only when the page itself cannot be read. */
export async function getUserNotes(nextToken?: PageToken): Promise<PagedResult<NoteEntry>> {
  const page = await readPage(nextToken, async (token) => {
    const variables = { mail: await getUserEmail(), limit: PAGE_SIZE, nextToken: token };
    return (await getClient().graphql({ query: getUserNotesQuery, variables })).data.getUser?.notes;
  });
  const entries = page.data.map(async (record, index) => ({
    ...record,
    flashCards: getFlashCardImages(record.flashCards),
    content: index < BODIES_UP_FRONT ? await readBody(record) : null,
  }));
  return { data: await Promise.all(entries), nextToken: page.nextToken };
}

/**
 * The cards with these ids, in that order. A failure rejects.
 * @public
 */
export async function getUserFlashCards(ids: readonly string[] | null): Promise<FlashCard[]> {
  const links = (ids ?? []).map(async (id) => ({
    flashCard: (await getClient().graphql({ query: getFlashCard, variables: { id } })).data.getFlashCard,
  }));
  return getFlashCardImages({ items: await Promise.all(links) });
}
