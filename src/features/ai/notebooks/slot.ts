import type { ContentSlot } from "@/backend/notebooks/contentSlots";
import { debounce } from "@/lib/debounce";
import { warn, warnAs } from "@/lib/log";
import { createStore, type ReadableStore } from "@/lib/store";
import { createTurns } from "@/lib/turns";
import type { NotebookStorage } from "../storage/notebookStorage";
import type { UnsentNote } from "../storage/unsentStorage";
import { type CloudEvent, type CloudState, hasUnsent, isCloudUnread, nextCloudState } from "./cloudState";
import { type Notebook, perNotebook } from "./notebook";

/** How one kind of a notebook's content is loaded and saved. */
export interface SlotDefinition<Value> {
  empty: Value;
  load: (storage: NotebookStorage) => Promise<Value>;
  save: (storage: NotebookStorage, value: Value) => Promise<unknown>;
  /** How long changes have to rest before they are saved on the device. By default they are saved at once. */
  saveDelayMs?: number;
  /** What the slot holds together with a copy that was read after it. Nothing of either is lost, and nothing doubled. */
  merge: (held: Value, read: Value) => Value;
  /** For content whose cloud copy is merged with it, and so has to be told what was deleted. */
  without?: (value: Value, ids: string[]) => Value;
  cloud?: {
    slot: ContentSlot;
    /** How long changes have to rest before they are sent. */
    delayMs?: number;
    /** Without it, a list is merged by id into the stored one. */
    overwrite?: boolean;
    /** The cloud copy is read when the device has nothing, and with `isAlwaysRead` at every visit. */
    isEmpty: (value: Value) => boolean;
    isAlwaysRead?: boolean;
    /** The cloud's JSON is unchecked. */
    read: (json: unknown) => Value;
  };
  /** Runs each time the notebook has been opened and its reads have ended, well or not. */
  afterLoad?: (slot: Slot<Value>, notebook: Notebook) => unknown;
}

type Change<Value> = (value: Value) => Value;

/** What can be asked of a slot of any kind. None of it rejects. */
export interface AnySlot {
  /** Reads the device, and the cloud where needed, and sends what is unsent. */
  open: () => Promise<void>;
  /** Saves and sends now whatever is waiting out its delay, or has failed before. */
  flush: () => Promise<void>;
  /** Copies what the device holds to the cloud, changed or not. Ends once the upload has been started. */
  upload: () => Promise<void>;
  /** False while a read is under way or has failed: the value may then lack something that is stored. */
  isLoaded: () => boolean;
}

export interface Slot<Value> extends AnySlot, ReadableStore<Value> {
  /** Shows the change at once and saves it. A notebook that is gone takes no change. */
  update: (change: Change<Value>) => void;
  /** The same without saving, for what every load works out again. */
  show: (change: Change<Value>) => void;
  /** Deletes an item, here and in the cloud copy. */
  remove: (id: string) => void;
  /** Saves the value as it is. */
  save: () => void;
}

/**
 * The one owner of a kind of content. The device and the cloud are each written only once they have been read and
 * merged in, and a failed read is tried again before the next write. What is still unsent is marked on the
 * device beside the content, so a restart goes on where this run ended.
 */
function createSlot<Value>(notebook: Notebook, definition: SlotDefinition<Value>): Slot<Value> {
  const { storage } = notebook;
  const { empty, merge, without = (value) => value, cloud } = definition;
  const shown = createStore(empty);
  const onDevice = createTurns();
  const inCloud = createTurns();

  let deviceState: "unread" | "read" = "unread";
  /** What the device holds, as far as it has been read or written. */
  const stored: { value: Value; note: UnsentNote | null } = { value: empty, note: null };
  let cloudState: CloudState = cloud ? "unread" : "deviceOnly";
  let removedIds: string[] = [];

  function happened(event: CloudEvent) {
    cloudState = nextCloudState(cloudState, event);
  }

  const logAs = (sentence: string) => (error: unknown) => warn(`[notebooks] ${sentence}`, { slot: cloud?.slot, error });

  function takeIn(read: Value) {
    const held = shown.get();
    shown.set(without(held === empty ? read : merge(held, read), removedIds));
  }

  /** An empty slot whose emptiness is still to be sent must not be filled again from the cloud. */
  const needsCloud = (value: Value, isUnsent: boolean) => cloud?.isAlwaysRead || (!isUnsent && cloud?.isEmpty(value));

  async function readDevice() {
    if (deviceState === "read") return;
    const note = cloud ? await storage.loadUnsentNote(cloud.slot) : null;
    const value = await definition.load(storage).catch((error) => {
      // With nothing unsent, the cloud copy that has been read can take the place of an entry that cannot.
      if (cloud && !note && !isCloudUnread(cloudState)) return empty;
      throw error;
    });
    deviceState = "read";
    Object.assign(stored, { value, note });
    removedIds = [...removedIds, ...(note?.removedIds ?? [])];
    if (note) happened("changed");
    if (!note?.cloudUnread && !needsCloud(value, note !== null)) happened("read");
    takeIn(value);
  }

  const tryDevice = () => onDevice(readDevice).catch(logAs("the device's copy could not be read"));

  async function writeNote(note: UnsentNote | null) {
    if (cloud && JSON.stringify(note) !== JSON.stringify(stored.note)) await storage.saveUnsentNote(cloud.slot, note);
    stored.note = note;
  }

  const writeDevice = () =>
    onDevice(async () => {
      await readDevice();
      const value = shown.get();
      const note = hasUnsent(cloudState) ? { cloudUnread: isCloudUnread(cloudState), removedIds } : null;
      // The app may end between any two writes, so the unsent mark is set before the content and cleared after it.
      if (note) await writeNote({ ...note, cloudUnread: note.cloudUnread || Boolean(stored.note?.cloudUnread) });
      if (value !== stored.value) await definition.save(storage, value);
      stored.value = value;
      await writeNote(note);
    }).catch(logAs("the device's copy could not be saved"));

  async function readCloud() {
    if (!cloud || !isCloudUnread(cloudState)) return;
    const json = await notebook.cloud.loadContentFromCloud(notebook.references, cloud.slot);
    if (notebook.isGone()) return;
    happened("read");
    if (!json) return;
    takeIn(cloud.read(json));
    await writeDevice();
  }

  const tryCloud = () => readCloud().catch(warnAs("[notebooks] the cloud copy could not be read"));

  const send = () =>
    inCloud(async () => {
      if (!cloud || !hasUnsent(cloudState) || notebook.isGone()) return;
      await tryDevice();
      await tryCloud();
      if (cloudState !== "unsent") return;
      happened("sendBegan");
      const { slot, overwrite } = cloud;
      const isSent = await notebook.cloud.syncContentToCloud(slot, shown.get(), { overwrite, removedIds });
      happened(isSent ? "sent" : "sendFailed");
      // After a sign-out only the next sign-in may change the unsent mark.
      if (hasUnsent(cloudState) || notebook.isGone()) return;
      removedIds = [];
      await writeDevice();
    });

  const writeSoon = debounce(writeDevice, definition.saveDelayMs ?? 0);
  const sendSoon = debounce(send, cloud?.delayMs ?? 0);

  const slot: Slot<Value> = {
    get: shown.get,
    subscribe: shown.subscribe,
    isLoaded: () => deviceState === "read" && !isCloudUnread(cloudState),
    show: (change) => shown.set(change(shown.get())),

    save() {
      if (notebook.isGone()) return;
      happened("changed");
      writeSoon();
      sendSoon();
      if (!definition.saveDelayMs) writeSoon.flush();
      if (!cloud?.delayMs) sendSoon.flush();
    },

    update(change) {
      if (notebook.isGone()) return;
      slot.show(change);
      slot.save();
    },

    remove(id) {
      removedIds = [...removedIds, id];
      slot.update((value) => without(value, [id]));
    },

    async flush() {
      writeSoon.flush();
      if (shown.get() !== stored.value) void writeDevice();
      sendSoon.cancel();
      if (hasUnsent(cloudState)) await send();
    },

    async open() {
      await tryDevice();
      await inCloud(() => {
        // Another device may have written since the last visit.
        if (needsCloud(shown.get(), hasUnsent(cloudState))) happened("readNeeded");
        return tryCloud();
      });
      if (!isCloudUnread(cloudState)) void send();
      await Promise.resolve(definition.afterLoad?.(slot, notebook)).catch(logAs("a load could not be completed"));
    },

    async upload() {
      if (!cloud) return;
      await tryDevice();
      if (hasUnsent(cloudState)) return void send();
      if (cloud.isEmpty(shown.get())) return;
      void inCloud(async () => {
        await tryCloud();
        if (cloudState === "synced") await notebook.cloud.syncContentToCloud(cloud.slot, shown.get());
      });
    },
  };
  return slot;
}

/** Gives each notebook's slot of this kind. */
export function defineSlot<Value>(definition: SlotDefinition<Value>) {
  const { empty } = definition;
  return { empty, of: perNotebook((notebook) => createSlot(notebook, definition)) };
}

export type SlotKind<Value> = ReturnType<typeof defineSlot<Value>>;
