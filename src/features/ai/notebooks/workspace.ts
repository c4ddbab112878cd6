import { createRecentWrites } from "@/backend/graphql/recentWrites";
import { beforeSignOut } from "@/backend/identity/lastSaves";
import {
  archiveNotebookInDynamo,
  createNotebookInDynamo,
  fetchNotebooksFromDynamo,
  type NotebookRecord,
  updateNotebookInDynamo,
} from "@/backend/notebooks/notebookRecords";
import { warn, warnAs } from "@/lib/log";
import { runDeferred } from "@/lib/runDeferred";
import { createStore } from "@/lib/store";
import { withTimeLimit } from "@/lib/time";
import { createTurnsByKey } from "@/lib/turns";
import { onBackground, onForeground } from "@/platform/appState";
import { onReachabilityChange } from "@/platform/network";
import { showErrorToast } from "@/ui/toast/toast";
import { allSlots } from "./allSlots";
import { createAsker, type SignIn } from "./asker";
import { createNotebook, type Notebook } from "./notebook";
import {
  loadActiveNotebookId,
  loadNotebooks,
  NO_NOTEBOOKS,
  saveActiveNotebookId,
  saveNotebooks,
  withUnsentChanges,
} from "./notebookList";

export interface WorkspaceState {
  /** Newest first. */
  notebooks: NotebookRecord[];
  activeNotebookId: string | null;
  /** Until the list has been read, and for a moment at each switch. */
  isLoading: boolean;
  /** How the reading of the backend's list stands, once the first try has ended. Until "read", notebooks may be missing. */
  listing: "loading" | "failed" | "read" | null;
}

const UNLOADED: WorkspaceState = { notebooks: [], activeNotebookId: null, isLoading: true, listing: null };

/** Gives the new notebook's content time to be read before its panes are drawn. */
const SWITCH_MS = 100;
/** After this the device's list is shown, and the cloud's is added to it when it comes. */
const LISTING_LIMIT_MS = 8000;

const orElse =
  <Value>(fallback: Value) =>
  (error: unknown) => {
    warn("[notebooks] the device's store failed", { error });
    return fallback;
  };

/** The notebooks of one sign-in. Once that is gone, nothing here changes the list any more. */
export function createWorkspace(signIn: SignIn) {
  const { email } = signIn;
  const state = createStore(UNLOADED);
  const inUse = new Map<string, Notebook>();
  const listings = createAsker(signIn);
  const inTurn = createTurnsByKey();
  let unsentIds = new Set<string>();
  /** What has been added, renamed or deleted here since the backend's list was last asked for: that may not show it. */
  let changedIds = new Set<string>();
  const justSent = createRecentWrites<string>();
  let lastOpenId: string | null = null;
  let switchTimer: ReturnType<typeof setTimeout> | undefined;

  const find = (id: string) => state.get().notebooks.find((notebook) => notebook.id === id);

  function notebookOf(id: string): Notebook {
    const notebook = inUse.get(id) ?? createNotebook(signIn, id, find(id)?._cloud);
    inUse.set(id, notebook);
    return notebook;
  }

  function setList(notebooks: NotebookRecord[], changed: string[] = []) {
    if (signIn.isGone()) return;
    for (const id of changed) {
      unsentIds.add(id);
      changedIds.add(id);
    }
    state.merge({ notebooks });
    saveNotebooks(email, { notebooks, unsentIds: [...unsentIds] }).catch(orElse(null));
  }

  async function createInCloud(record: NotebookRecord): Promise<boolean> {
    const isCreated = !signIn.isGone() && (await createNotebookInDynamo(record, email));
    if (isCreated) await notebookOf(record.id).cloud.initializeNotebookContent();
    return isCreated;
  }

  // Either step may be the one that is missing: a creation can have been stored although its answer was lost.
  const renameOrCreate = async (record: NotebookRecord) =>
    (await updateNotebookInDynamo(record.id, { name: record.title })) || createInCloud(record);

  /** Brings the backend's record into line with the list, or archives it when the list no longer has it. */
  const sendRecord = (id: string, write = renameOrCreate) =>
    inTurn(id, async () => {
      if (signIn.isGone() || !unsentIds.has(id)) return;
      const record = find(id);
      const isSent = await (record ? write(record) : archiveNotebookInDynamo(id));
      if (!isSent || find(id) !== record) return;
      unsentIds.delete(id);
      justSent.add(id, id);
      setList(state.get().notebooks);
    });

  const sendRecords = (ids: Iterable<string>) => Promise.all([...ids].map((id) => sendRecord(id)));

  /** Takes in what other devices have done since the last listing, and makes up for one that failed. */
  function listAgain() {
    listings.moveOn();
    const { listing } = state.get();
    if (!listing) return;
    const isFirst = listing !== "read";
    if (isFirst) state.merge({ listing: "loading" });
    changedIds = new Set([...unsentIds, ...justSent.all()]);

    function take(listed: NotebookRecord[]) {
      const { notebooks, activeNotebookId } = state.get();
      const own = notebooks.filter(({ id }) => changedIds.has(id));
      const others = listed.filter(({ id }) => !changedIds.has(id));
      state.merge({ listing: "read" });
      setList([...own, ...others].sort((a, b) => b.createdAt - a.createdAt));
      if (activeNotebookId && !find(activeNotebookId)) deselectNotebook();
      if (!isFirst) return;
      if (notebooks.length === 0) reopen();
      void sendContent();
    }
    void listings.receive(fetchNotebooksFromDynamo(email), take, () => isFirst && state.merge({ listing: "failed" }));
  }

  /** Opens the notebook that the last run left open, or else the newest. */
  function reopen() {
    const notebook = find(lastOpenId ?? "") ?? state.get().notebooks[0];
    state.merge({ activeNotebookId: notebook?.id ?? null, isLoading: false });
  }

  /** Sends what earlier runs have left unsent. The open notebook sees to that itself. */
  async function sendContent() {
    const { notebooks, activeNotebookId } = state.get();
    for (const { id } of notebooks) {
      if (signIn.isGone()) return;
      if (id === activeNotebookId) continue;
      const notebook = notebookOf(id);
      const hasUnsent = await notebook.storage.hasUnsent().catch(orElse(false));
      if (hasUnsent) for (const slot of allSlots(notebook)) void slot.open();
    }
  }

  async function load() {
    const [storedId, stored, listed] = await Promise.all([
      loadActiveNotebookId().catch(orElse(null)),
      loadNotebooks(email).catch(orElse(NO_NOTEBOOKS)),
      withTimeLimit(fetchNotebooksFromDynamo(email), LISTING_LIMIT_MS).catch(() => null),
    ]);
    if (signIn.isGone()) return;

    const list = listed ? withUnsentChanges(listed, stored) : stored;
    state.merge({ listing: listed ? "read" : "failed" });
    unsentIds = new Set(list.unsentIds);
    setList(list.notebooks);
    lastOpenId = storedId;
    reopen();
    void sendRecords(unsentIds);
    if (!listed) listAgain();
    void sendContent();
  }

  function flush() {
    const slots = [...inUse.values()].flatMap(allSlots);
    return Promise.all([sendRecords(unsentIds), ...slots.map((slot) => slot.flush())]);
  }

  /** Tries again what has failed, and takes in what other devices have written in the open notebook. */
  function catchUp() {
    void flush();
    listAgain();
    const { activeNotebookId } = state.get();
    const onShow = activeNotebookId ? allSlots(notebookOf(activeNotebookId)) : [];
    for (const slot of onShow) void slot.catchUp();
  }

  async function selectNotebook(id: string): Promise<void> {
    if (signIn.isGone()) return;
    if (id === state.get().activeNotebookId) {
      // Another device may have written in it since.
      for (const slot of allSlots(notebookOf(id))) void slot.open();
      return;
    }
    clearTimeout(switchTimer);
    state.merge({ activeNotebookId: id, isLoading: true });
    await saveActiveNotebookId(id).catch(warnAs("[notebooks] the open one could not be stored"));
    clearTimeout(switchTimer);
    switchTimer = setTimeout(() => state.merge({ isLoading: false }), SWITCH_MS);
  }

  function deselectNotebook(): void {
    if (signIn.isGone()) return;
    state.merge({ activeNotebookId: null });
    saveActiveNotebookId(null).catch(warnAs("[notebooks] the open one could not be stored"));
  }

  function removeFromList(ids: string[]) {
    void sendRecords(unsentIds);
    setList(
      state.get().notebooks.filter(({ id }) => !ids.includes(id)),
      ids,
    );
    return sendRecords(ids);
  }

  function moveOnFrom(ids: string[]) {
    const { notebooks, activeNotebookId } = state.get();
    if (!activeNotebookId || !ids.includes(activeNotebookId)) return;
    if (notebooks[0]) void selectNotebook(notebooks[0].id);
    else deselectNotebook();
  }

  const actions = {
    listAgain,
    selectNotebook,
    deselectNotebook,

    addNotebook(record: NotebookRecord): void {
      if (find(record.id)) return;
      setList([record, ...state.get().notebooks], [record.id]);
      void sendRecord(record.id, createInCloud).then(() => sendRecords(unsentIds));
    },

    renameNotebook(id: string, title: string): void {
      if (!find(id)) return;
      setList(
        state.get().notebooks.map((notebook) => (notebook.id === id ? { ...notebook, title } : notebook)),
        [id],
      );
      void sendRecord(id);
    },

    /** When its content cannot be removed from the device, the notebook stays. */
    async deleteNotebook(id: string): Promise<void> {
      if (!find(id)) return;
      try {
        await notebookOf(id).storage.clearNotebookData();
      } catch (error) {
        warn("[notebooks] the content could not be removed", { error });
        showErrorToast("No pudimos eliminar el cuaderno. Inténtalo de nuevo.");
        return;
      }
      void removeFromList([id]);
      moveOnFrom([id]);
    },

    async deleteMultipleNotebooks(chosen: string[]): Promise<void> {
      const ids = chosen.filter(find);
      if (ids.length === 0) return;
      await Promise.allSettled(ids.map((id) => notebookOf(id).storage.clearNotebookData()));
      await removeFromList(ids);
      moveOnFrom(ids);
    },
  };

  return {
    state,
    actions,
    notebookOf,
    /** Loads the list and keeps the cloud up to date, until the returned function is called. */
    start(): () => void {
      const stops = [
        runDeferred(load).cancel,
        onBackground(flush),
        beforeSignOut(flush),
        onForeground(catchUp),
        onReachabilityChange((connected) => connected && catchUp()),
      ];
      return () => {
        for (const stop of stops) stop();
      };
    },
  };
}

export type WorkspaceActions = ReturnType<typeof createWorkspace>["actions"];
