import {
  archiveNotebookInDynamo,
  createNotebookInDynamo,
  fetchNotebooksFromDynamo,
  type NotebookRecord,
  updateNotebookInDynamo,
} from "@/backend/notebooks/notebookRecords";
import { ignore } from "@/lib/errors";
import { runDeferred } from "@/lib/runDeferred";
import { createStore } from "@/lib/store";
import { uploadOnce } from "./initialUpload";
import type { Notebook } from "./notebook";
import { loadActiveNotebookId, loadNotebooks, saveActiveNotebookId, saveNotebooks } from "./notebookList";

export interface WorkspaceState {
  /** Newest first. */
  notebooks: NotebookRecord[];
  activeNotebookId: string | null;
  /** Until the list has been read, and for a moment at each switch. */
  isLoading: boolean;
}

const UNLOADED: WorkspaceState = { notebooks: [], activeNotebookId: null, isLoading: true };

/** Gives the new notebook's content time to be read before its panes are drawn. */
const SWITCH_MS = 100;

/** The notebooks of one sign-in. */
export function createWorkspace(email: string, notebookOf: (id: string) => Notebook) {
  const state = createStore(UNLOADED);
  let ended = false;
  let switchTimer: ReturnType<typeof setTimeout> | undefined;

  function set(changes: Partial<WorkspaceState>) {
    if (!ended) state.set({ ...state.get(), ...changes });
  }

  function setList(notebooks: NotebookRecord[]) {
    if (ended) return;
    set({ notebooks });
    saveNotebooks(notebooks).catch(ignore);
  }

  const isListed = (id: string) => state.get().notebooks.some((notebook) => notebook.id === id);

  async function createInCloud(records: NotebookRecord[]) {
    const create = async (record: NotebookRecord) => {
      if (await createNotebookInDynamo(record, email)) await notebookOf(record.id).cloud.initializeNotebookContent();
    };
    await Promise.all(records.map(create));
  }

  /** Makes up for creations that failed. */
  async function createMissingRecords() {
    const count = state.get().notebooks.length;
    if (count === 0) return;
    const listed = await fetchNotebooksFromDynamo(email).catch(() => null);
    const { notebooks } = state.get();
    if (!listed || ended || notebooks.length !== count) return;
    await createInCloud(notebooks.filter(({ id }) => !listed.some((record) => record.id === id)));
  }

  function catchUpCloud() {
    void createMissingRecords();
    const notebooks = state.get().notebooks.map(({ id }) => notebookOf(id));
    if (notebooks.length > 0) uploadOnce(notebooks, () => ended).catch(ignore);
  }

  async function load() {
    const storedId = await loadActiveNotebookId();
    const listed = await fetchNotebooksFromDynamo(email).catch(() => null);
    const notebooks = listed ?? (await loadNotebooks());
    if (ended) return;
    await saveNotebooks(notebooks);
    if (!listed) await createInCloud(notebooks);
    if (ended) return;

    for (const { id, _cloud } of notebooks) notebookOf(id).references = _cloud;
    const active = notebooks.find(({ id }) => id === storedId) ?? notebooks[0];
    set({ notebooks, activeNotebookId: active?.id ?? null });
    catchUpCloud();
  }

  async function selectNotebook(id: string): Promise<void> {
    if (ended || id === state.get().activeNotebookId) return;
    clearTimeout(switchTimer);
    set({ activeNotebookId: id, isLoading: true });
    await saveActiveNotebookId(id).catch(ignore);
    clearTimeout(switchTimer);
    switchTimer = setTimeout(() => set({ isLoading: false }), SWITCH_MS);
  }

  function deselectNotebook(): void {
    if (ended) return;
    set({ activeNotebookId: null });
    saveActiveNotebookId(null).catch(ignore);
  }

  function removeFromList(ids: string[]) {
    setList(state.get().notebooks.filter(({ id }) => !ids.includes(id)));
    catchUpCloud();
  }

  function moveOnFrom(ids: string[]) {
    const { notebooks, activeNotebookId } = state.get();
    if (!activeNotebookId || !ids.includes(activeNotebookId)) return;
    if (notebooks[0]) void selectNotebook(notebooks[0].id);
    else deselectNotebook();
  }

  const actions = {
    selectNotebook,
    deselectNotebook,

    addNotebook(record: NotebookRecord): void {
      if (!isListed(record.id)) setList([record, ...state.get().notebooks]);
      void createInCloud([record]).then(catchUpCloud);
    },

    renameNotebook(id: string, title: string): void {
      setList(state.get().notebooks.map((notebook) => (notebook.id === id ? { ...notebook, title } : notebook)));
      void updateNotebookInDynamo(id, { name: title });
    },

    /** When its content cannot be removed from the device, the notebook stays. */
    async deleteNotebook(id: string): Promise<void> {
      if (!isListed(id)) return;
      try {
        await notebookOf(id).storage.clearNotebookData();
      } catch {
        return;
      }
      removeFromList([id]);
      void archiveNotebookInDynamo(id);
      moveOnFrom([id]);
    },

    async deleteMultipleNotebooks(chosen: string[]): Promise<void> {
      const ids = chosen.filter(isListed);
      if (ids.length === 0) return;
      await Promise.allSettled(ids.map((id) => notebookOf(id).storage.clearNotebookData()));
      removeFromList(ids);
      await Promise.all(ids.map(archiveNotebookInDynamo));
      moveOnFrom(ids);
    },
  };

  return {
    state,
    actions,
    /** Returns the function that ends the sign-in, after which nothing here changes the list any more. */
    start(): () => void {
      ended = false;
      const job = runDeferred(() => {
        void load()
          .catch(ignore)
          .then(() => set({ isLoading: false }));
      });
      return () => {
        ended = true;
        job.cancel();
      };
    },
  };
}

export type WorkspaceActions = ReturnType<typeof createWorkspace>["actions"];
