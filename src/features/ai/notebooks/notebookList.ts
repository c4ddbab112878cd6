import { readSlotReferences } from "@/backend/notebooks/contentSlots";
import { DEFAULT_EMOJI, type NotebookRecord, UNNAMED } from "@/backend/notebooks/notebookRecords";
import { parseJson } from "@/lib/json";
import { numberOf, readList, recordOf, textOf } from "@/lib/looseValues";
import { keyValueStore } from "@/platform/keyValueStore";
import { newId } from "./newId";

const NOTEBOOKS = "ozmi_notebooks";
const ACTIVE_NOTEBOOK = "ozmi_active_notebook_id";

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
    _cloud: readSlotReferences(stored._cloud),
  };
}

export function saveNotebooks(notebooks: NotebookRecord[]): Promise<void> {
  return keyValueStore.setItem(NOTEBOOKS, JSON.stringify(notebooks));
}

export async function loadNotebooks(): Promise<NotebookRecord[]> {
  const notebooks = readList(parseJson(await keyValueStore.getItem(NOTEBOOKS)), readNotebook);
  return notebooks.filter((notebook, index) => notebooks.findIndex(({ id }) => id === notebook.id) === index);
}

export function saveActiveNotebookId(id: string | null): Promise<void> {
  return id ? keyValueStore.setItem(ACTIVE_NOTEBOOK, id) : keyValueStore.removeItem(ACTIVE_NOTEBOOK);
}

export function loadActiveNotebookId(): Promise<string | null> {
  return keyValueStore.getItem(ACTIVE_NOTEBOOK);
}
