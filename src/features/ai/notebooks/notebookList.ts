/*
 * Keeps a user's list of notebooks on the device, together with a record of the changes the
 * backend still lacks. The list and its owner's email sit under fixed keys that the next user's
 * save replaces, while unsent changes have a key for each email. Loading joins the two, and the
 * merge then lays the unsent changes over a fresh listing from the backend.
 */
import { readSlotReferences } from "@/backend/notebooks/contentSlots";
import { DEFAULT_EMOJI, type NotebookRecord, UNNAMED } from "@/backend/notebooks/notebookRecords";
import { parseJson } from "@/lib/json";
import { uniqueById } from "@/lib/lists";
import { warn } from "@/lib/log";
import { listOf, numberOf, readList, recordOf, textOf } from "@/lib/looseValues";
import { keyValueStore } from "@/platform/keyValueStore";
import { newId } from "./newId";

const NOTEBOOKS = "ozmi_notebooks";
/** Whose list that is. */
const OWNER = "ozmi_notebooks_owner";
const ACTIVE_NOTEBOOK = "ozmi_active_notebook_id";
/** What of a user's list is unsent. It may be a notebook's only copy, so it outlasts sign-outs and other users. */
const unsentKey = (email: string) => `ozmi_notebooks_unsent_${email}`;

export interface NotebookList {
  notebooks: NotebookRecord[];
  /** Notebooks that were added, renamed or, when the list lacks them, deleted, and not sent to the backend yet. */
  unsentIds: string[];
}

export const NO_NOTEBOOKS: NotebookList = { notebooks: [], unsentIds: [] };

export function createNotebookRecord({
  id = newId("nb", 5),
  title = "Nuevo Cuaderno",
  emoji = DEFAULT_EMOJI,
} = {}): NotebookRecord {
  return { id, title, emoji, createdAt: Date.now() };
}

function readNotebook(value: unknown): NotebookRecord | null {
  const stored = recordOf(value);
  const id = textOf(stored.id);
  if (!id) return null;
  return {
    id,
    title: textOf(stored.title) || UNNAMED,
    emoji: textOf(stored.emoji) || DEFAULT_EMOJI,
    createdAt: numberOf(stored.createdAt) ?? Date.now(),
    _cloud: stored._cloud ? readSlotReferences(stored._cloud) : undefined,
  };
}

export function saveNotebooks(email: string, { notebooks, unsentIds }: NotebookList): Promise<void> {
  // An unsent id without a record here stands for a deletion. Full records are stored, since the
  // shared list may be replaced by another user's.
  const changed = notebooks.filter(({ id }) => unsentIds.includes(id));
  return keyValueStore.multiSet([
    [NOTEBOOKS, JSON.stringify(notebooks)],
    [OWNER, email],
    [unsentKey(email), JSON.stringify({ unsentIds, changed })],
  ]);
}

export async function loadNotebooks(email: string): Promise<NotebookList> {
  const entries = await keyValueStore.multiGet([NOTEBOOKS, OWNER, unsentKey(email)]);
  const [notebooks, owner, unsent] = entries.map(([, text]) => text);
  // A list without a stored owner counts as this user's own. Another user's list is skipped, so
  // just the unsent records come back.
  const isOwn = (owner ?? email) === email;
  const { unsentIds, changed } = recordOf(parseJson(unsent));
  const records = readList([...listOf(isOwn && parseJson(notebooks)), ...listOf(changed)], readNotebook);
  return { notebooks: uniqueById(records), unsentIds: readList(unsentIds, textOf) };
}

export function eraseNotebookList(): void {
  Promise.all([keyValueStore.setItem(NOTEBOOKS, "[]"), saveActiveNotebookId(null)]).catch((error) =>
    warn("[notebooks] the list could not be erased", { error }),
  );
}

/** The backend's list, with the changes that only the device knows of. */
export function withUnsentChanges(listed: NotebookRecord[], stored: NotebookList): NotebookList {
  // Say A and B are listed, and B (renamed), C (added) and D (deleted) are unsent. The result is
  // C, A, B with its new title, and B and C stay unsent. Were D still listed, it would be hidden
  // and stay unsent.
  const changed = stored.notebooks.filter(({ id }) => stored.unsentIds.includes(id));
  const added = changed.filter((notebook) => !listed.some(({ id }) => id === notebook.id));
  const kept = listed.flatMap((record) => {
    if (!stored.unsentIds.includes(record.id)) return [record];
    const renamed = changed.find(({ id }) => id === record.id);
    // Only the title is taken from the device, so the backend's other fields, such as newer
    // content references, survive a rename.
    return renamed ? [{ ...record, title: renamed.title }] : [];
  });
  // A deletion is done with once the backend no longer lists the notebook.
  const unsentIds = stored.unsentIds.filter((unsent) => [...added, ...listed].some(({ id }) => id === unsent));
  return { notebooks: [...added, ...kept], unsentIds };
}

export function saveActiveNotebookId(id: string | null): Promise<void> {
  return id ? keyValueStore.setItem(ACTIVE_NOTEBOOK, id) : keyValueStore.removeItem(ACTIVE_NOTEBOOK);
}

export function loadActiveNotebookId(): Promise<string | null> {
  return keyValueStore.getItem(ACTIVE_NOTEBOOK);
}
