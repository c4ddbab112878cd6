import { sleep } from "@/lib/time";
import { createTalyxNotebook, notebooksByUser, updateTalyxNotebook } from "../generated/operations/notebooks";
import type { UpdateTalyxNotebookInput } from "../generated/types";
import { graphqlWithAuthFallback } from "../graphql/authFallback";
import { readAllPages } from "../graphql/paging";
import { required } from "../graphql/required";
import type { ItemOf, RecordOf } from "../graphql/typedDocument";
import type { SlotReferences } from "./contentSlots";

export interface NotebookRecord {
  id: string;
  title: string;
  /** The backend does not hold it. */
  emoji: string;
  createdAt: number;
  /** The backend's record as it was listed; absent for a notebook made on this device since. */
  _cloud?: SlotReferences;
}

type TalyxNotebook = ItemOf<RecordOf<typeof notebooksByUser>>;

export const DEFAULT_EMOJI = "📓";
export const UNNAMED = "Cuaderno";

const PAGE_SIZE = 50;
const ARCHIVE_ATTEMPTS = 3;
const ARCHIVE_PAUSE_MS = 1000;

function cloudToLocalNotebook(record: TalyxNotebook): NotebookRecord {
  const createdAt = Date.parse(record.createdAt ?? "") || Date.now();
  return { id: record.id, title: record.name || UNNAMED, emoji: DEFAULT_EMOJI, createdAt, _cloud: record };
}

function localToCloudNotebook({ id, title, createdAt }: NotebookRecord, userID: string) {
  const created = new Date(createdAt).toISOString();
  return { id, userID, name: title || UNNAMED, documentsCount: 0, isArchived: false, createdAt: created };
}

/** Every notebook of the user that is not archived, newest first. Rejects when any page fails. */
export async function fetchNotebooksFromDynamo(userID: string): Promise<NotebookRecord[]> {
  const records = await readAllPages(async (nextToken) => {
    const variables = { userID, sortDirection: "DESC", limit: PAGE_SIZE, nextToken } as const;
    return required((await graphqlWithAuthFallback({ query: notebooksByUser, variables })).data.notebooksByUser);
  });
  return records.filter((record) => !record.isArchived).map(cloudToLocalNotebook);
}

/** Whether the record was made. The backend refuses an id that it already has. */
export async function createNotebookInDynamo(record: NotebookRecord, userID: string): Promise<boolean> {
  try {
    const variables = { input: localToCloudNotebook(record, userID) };
    return Boolean((await graphqlWithAuthFallback({ query: createTalyxNotebook, variables })).data.createTalyxNotebook);
  } catch {
    return false;
  }
}

export type NotebookChanges = Omit<UpdateTalyxNotebookInput, "id">;

/** Whether the record was changed. */
export async function updateNotebookInDynamo(id: string, changes: NotebookChanges): Promise<boolean> {
  try {
    const variables = { input: { id, ...changes } };
    return Boolean((await graphqlWithAuthFallback({ query: updateTalyxNotebook, variables })).data.updateTalyxNotebook);
  } catch {
    return false;
  }
}

/** How a notebook is deleted in the backend. Gives whether it was. */
export async function archiveNotebookInDynamo(id: string): Promise<boolean> {
  for (let attempt = 1; attempt <= ARCHIVE_ATTEMPTS; attempt++) {
    if (await updateNotebookInDynamo(id, { isArchived: true })) return true;
    if (attempt < ARCHIVE_ATTEMPTS) await sleep(ARCHIVE_PAUSE_MS);
  }
  return false;
}
