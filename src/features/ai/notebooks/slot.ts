import type { ContentSlot } from "@/backend/notebooks/contentSlots";
import { debounce } from "@/lib/debounce";
import { ignore } from "@/lib/errors";
import { createStore, type ReadableStore } from "@/lib/store";
import { createTurns } from "@/lib/turns";
import type { NotebookStorage } from "../storage/notebookStorage";
import { type Notebook, perNotebook } from "./notebook";

/** How one kind of a notebook's content is loaded and saved. */
export interface SlotDefinition<Value> {
  empty: Value;
  load: (storage: NotebookStorage) => Promise<Value>;
  save: (storage: NotebookStorage, value: Value) => Promise<unknown>;
  /** How long changes have to rest before they are saved on the device. By default they are saved at once. */
  saveDelayMs?: number;
  cloud?: {
    slot: ContentSlot;
    /** The same for the cloud copy. */
    delayMs?: number;
    /** Without it, a list is merged by id into the stored one. */
    overwrite?: boolean;
    /** Whether the cloud copy has to be read, given what the device holds. */
    isNeeded: (value: Value) => boolean;
    /** The device's value together with the cloud's JSON, which is unchecked. */
    restore: (value: Value, stored: unknown) => Value;
  };
  /** Runs each time the notebook has been opened and its reads have ended, well or not. */
  afterLoad?: (slot: Slot<Value>, notebook: Notebook) => unknown;
}

type Change<Value> = (value: Value) => Value;

export interface Slot<Value> extends ReadableStore<Value> {
  /**
   * Shows the change at once and saves it. Until the slot is loaded the change is also kept, and made again on top of
   * whatever the device and the cloud turn out to hold, so it must be a pure function.
   */
  update: (change: Change<Value>) => void;
  /** The same without saving, for what every load works out again. */
  show: (change: Change<Value>) => void;
  /** Saves the value as it is. */
  save: () => void;
  /** Starts the saves that are waiting out their delay. */
  flush: () => void;
  /** Reads the device, and the cloud where needed. Never rejects. */
  open: () => Promise<void>;
  /** False while a read is under way or has failed: the value may then lack something that is stored. */
  isLoaded: () => boolean;
}

/** A failed read is tried again before the next write, and what could not be read is never written over. */
function createSlot<Value>(notebook: Notebook, definition: SlotDefinition<Value>): Slot<Value> {
  const { storage } = notebook;
  const { cloud } = definition;
  const shown = createStore(definition.empty);
  const onDevice = createTurns();
  const inCloud = createTurns();

  /** Until the slot is loaded, `shown` is `stored` with `earlyChanges` applied. */
  let stored = definition.empty;
  let earlyChanges: Change<Value>[] = [];
  let deviceRead = false;
  let cloudRead = !cloud;
  let version = 0;
  let versionInCloud = 0;

  const isLoaded = () => deviceRead && cloudRead;

  function take(value: Value) {
    stored = value;
    const changed = earlyChanges.reduce((current, change) => change(current), value);
    if (isLoaded()) earlyChanges = [];
    shown.set(changed);
  }

  async function readDevice() {
    if (deviceRead) return;
    const value = await definition.load(storage);
    deviceRead = true;
    take(value);
  }

  const writeDevice = () =>
    onDevice(async () => {
      await readDevice();
      await definition.save(storage, shown.get());
    }).catch(ignore);

  async function readCloud() {
    await onDevice(readDevice);
    if (!cloud || cloudRead) return;
    const json = cloud.isNeeded(stored) && (await notebook.cloud.loadContentFromCloud(notebook.references, cloud.slot));
    const value = json ? cloud.restore(stored, json) : stored;
    cloudRead = true;
    take(value);
    if (json) await writeDevice();
  }

  const writeCloud = () =>
    inCloud(async () => {
      if (!cloud || versionInCloud === version) return;
      await readCloud();
      if (storage.isDeleted()) return;
      const written = version;
      const { slot, overwrite } = cloud;
      if (await notebook.cloud.syncContentToCloud(slot, shown.get(), { overwrite })) versionInCloud = written;
    }).catch(ignore);

  const writers = [
    { write: debounce(writeDevice, definition.saveDelayMs ?? 0), isDelayed: definition.saveDelayMs },
    { write: debounce(writeCloud, cloud?.delayMs ?? 0), isDelayed: cloud?.delayMs },
  ];

  function save() {
    version += 1;
    for (const { write, isDelayed } of writers) {
      write();
      if (!isDelayed) write.flush();
    }
  }

  const slot: Slot<Value> = {
    get: shown.get,
    subscribe: shown.subscribe,
    isLoaded,
    save,
    show(change) {
      if (!isLoaded()) earlyChanges.push(change);
      shown.set(change(shown.get()));
    },
    update(change) {
      slot.show(change);
      save();
    },
    flush() {
      for (const { write } of writers) write.flush();
    },
    async open() {
      // Another device may have written since the last visit, unless the cloud has yet to hear of a change made here.
      if (versionInCloud !== version) void writeCloud();
      else if (cloud && isLoaded()) [stored, cloudRead] = [shown.get(), false];
      await inCloud(readCloud).catch(ignore);
      await Promise.resolve(definition.afterLoad?.(slot, notebook)).catch(ignore);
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
