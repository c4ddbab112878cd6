import type { ContentSlot } from "@/backend/notebooks/contentSlots";
import { debounce } from "@/lib/debounce";
import { ignore } from "@/lib/errors";
import { warn, warnAs } from "@/lib/log";
import { createStore, type ReadableStore } from "@/lib/store";
import { createTurns } from "@/lib/turns";
import { type CloudNote, seenIn } from "../storage/cloudNoteStorage";
import { followChange, idsOf, missingFrom, type SeenIds } from "../storage/merging";
import type { NotebookStorage } from "../storage/notebookStorage";
import { type Notebook, perNotebook } from "./notebook";

type Identified = { id: string };
type ItemOf<Value> = Value extends readonly (infer Item extends Identified)[] ? Item : Identified;

/** How one kind of a notebook's content is loaded and saved. */
export interface SlotDefinition<Value> {
  empty: Value;
  load: (storage: NotebookStorage) => Promise<Value>;
  save: (storage: NotebookStorage, value: Value) => Promise<unknown>;
  /** How long changes have to rest before they are saved on the device. By default they are saved at once. */
  saveDelayMs?: number;
  /**
   * What the slot holds together with a copy that was read after it. Nothing of either is lost, nothing is doubled, and
   * what was deleted on one side stays deleted. `seenIds` is null for the device's own copy.
   */
  merge: (held: Value, read: Value, seenIds: SeenIds) => Value;
  cloud?: {
    slot: ContentSlot;
    /** How long changes have to rest before they are sent. */
    delayMs?: number;
    /** The cloud's JSON is unchecked. */
    read: (json: unknown) => Value;
    /** What a merge goes by. */
    items: (value: Value) => readonly ItemOf<Value>[];
    /** Removes the files of an item that was deleted, here or elsewhere. */
    discard?: (storage: NotebookStorage, item: ItemOf<Value>) => void;
    /** A change made here replaces what other devices have written since the notebook was opened. */
    overwrite?: boolean;
    /** What the cloud is to hold, when that is not simply what is held here. */
    choose?: (held: Value, stored: Value, seenIds: SeenIds) => Value;
  };
  /**
   * Runs each time the notebook has been opened and its reads have ended, well or not, and when a write brought more.
   * Gives false when a part of it has failed and is to be tried again.
   */
  afterLoad?: (slot: Slot<Value>, notebook: Notebook) => unknown;
}

type Change<Value> = (value: Value) => Value;

/** What can be asked of a slot of any kind. None of it rejects. */
export interface AnySlot {
  /** Reads the device and the cloud, and sends what is unsent. */
  open: () => Promise<void>;
  /** The same for a notebook that stays open: only what has failed or come from other devices is completed. */
  catchUp: () => Promise<void>;
  /** Saves and sends now whatever is waiting out its delay, or has failed before. */
  flush: () => Promise<void>;
  /** False until everything has been read once, and while a part of it has failed: the value may lack what is stored. */
  isLoaded: () => boolean;
  /** Whether there is a value to show, for views: to them an unread list looks like an empty one. */
  reading: ReadableStore<"running" | "failed" | "ended">;
}

export interface Slot<Value> extends AnySlot, ReadableStore<Value> {
  /** Shows the change at once and saves it. A notebook that is gone takes no change. */
  update: (change: Change<Value>) => void;
  /** The same without saving, for what every load works out again. */
  show: (change: Change<Value>) => void;
}

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

/**
 * The one owner of a kind of content. A write to the cloud is always merged into what is stored there at that moment, and
 * a failed read is tried again before the next write. What is unsent is marked on the device beside the content, so a
 * restart goes on where this run ended.
 */
function createSlot<Value>(notebook: Notebook, definition: SlotDefinition<Value>): Slot<Value> {
  const { storage } = notebook;
  const { empty, merge, cloud } = definition;
  const shown = createStore(empty);
  const onDevice = createTurns();
  const inCloud = createTurns();
  const completions = createTurns();

  /** Which copies have been read. What they gave stays on show while they are read again, and if that fails. */
  const reads = createStore({ isOpening: true, device: false, cloud: !cloud });
  /** What the device holds, as far as it has been read or written. */
  const stored: { value: Value; note: CloudNote | null } = { value: empty, note: null };
  let seenIds: SeenIds = null;
  /** What the next write deletes from the cloud copy, and what this run has deleted there, both as it was stored. */
  let leaving: readonly ItemOf<Value>[] = [];
  let deleted: readonly ItemOf<Value>[] = [];
  /** How many changes the cloud lacks. */
  let unsent = 0;
  /** Whether `afterLoad` has failed, or other devices' items have come since it last ran. */
  let isIncomplete = false;

  const isRead = () => reads.get().device && reads.get().cloud;
  const idsIn = (value: Value) => (cloud ? idsOf(cloud.items(value)) : []);
  /** A selection and a conversation are not: one can take the place of another. */
  const isList = cloud && !cloud.overwrite && !cloud.choose;

  const logAs = (sentence: string) => (error: unknown) => warn(`[notebooks] ${sentence}`, { slot: cloud?.slot, error });

  async function readDevice() {
    if (reads.get().device) return;
    const note = cloud ? await storage.loadCloudNote(cloud.slot) : null;
    const value = await definition.load(storage).catch((error) => {
      // With nothing unsent, the cloud copy that has been read can take the place of an entry that cannot.
      if (cloud && reads.get().cloud && !note?.isUnsent) return empty;
      throw error;
    });
    reads.merge({ device: true });
    Object.assign(stored, { value, note });
    if (note?.isUnsent) unsent += 1;
    // Content without a note is an earlier version's, which had sent it.
    if (!reads.get().cloud) seenIds = note ? seenIn(note, idsIn(value)) : isSame(value, empty) ? null : [];
    shown.set(shown.get() === empty ? value : merge(shown.get(), value, null));
  }

  const tryDevice = () => onDevice(readDevice).catch(logAs("the device's copy could not be read"));

  async function writeNote(note: CloudNote) {
    if (cloud && !isSame(note, stored.note)) await storage.saveCloudNote(cloud.slot, note);
    stored.note = note;
  }

  const writeDevice = () =>
    onDevice(async () => {
      await readDevice();
      const value = shown.get();
      const held = idsIn(value);
      const removedIds = (seenIds ?? []).filter((id) => !held.includes(id));
      const note = { isUnsent: unsent > 0, seenIds, removedIds };
      // The app may end between any two writes, so the unsent mark is set before the content and cleared after it.
      if (note.isUnsent) await writeNote(note);
      if (value !== stored.value) await definition.save(storage, value);
      stored.value = value;
      await writeNote(note);
    }).catch(logAs("the device's copy could not be saved"));

  function discardMissing(before: Value) {
    if (!cloud?.discard) return;
    for (const item of missingFrom(cloud.items(before), cloud.items(shown.get()))) cloud.discard(storage, item);
  }

  /** Takes in what the cloud holds, and gives what it is to hold. */
  function takeIn(json: unknown): Value {
    const held = shown.get();
    if (!cloud || notebook.isGone()) return held;
    const isFirst = !reads.get().cloud;
    reads.merge({ cloud: true });
    if (!json) {
      // A missing file deletes nothing. It lacks whatever is here.
      if (!isSame(held, empty)) unsent += 1;
      return held;
    }
    const read = cloud.read(json);
    // A conversation that was just cleared here makes no room for another device's, which the cloud keeps.
    const isCleared = unsent > 0 && seenIds?.length && idsIn(held).length === 0;
    if (cloud.choose && isCleared) return cloud.choose(held, read, seenIds);
    // A write that another device began before a deletion stores the same item again. A changed one was continued there.
    const isOutdated = (item: Identified) => deleted.some((other) => other.id === item.id && isSame(other, item));
    const seenBefore = seenIds && [...seenIds, ...idsOf(cloud.items(read).filter(isOutdated))];
    seenIds = idsIn(read);
    if (cloud.overwrite && !isFirst && unsent > 0) return held;
    const merged = merge(held, read, seenBefore);
    if (!isSame(merged, held)) shown.set(merged);
    if (missingFrom(cloud.items(merged), cloud.items(held)).length > 0) isIncomplete = true;
    discardMissing(held);
    if (isList) leaving = missingFrom(cloud.items(read), cloud.items(merged));
    if (isList && idsIn(merged).sort().join() !== idsIn(read).sort().join()) unsent += 1;
    return cloud.choose?.(shown.get(), read, seenBefore) ?? shown.get();
  }

  async function readCloud() {
    if (!cloud) return;
    takeIn(await notebook.cloud.loadContentFromCloud(notebook.references, cloud.slot));
    if (!notebook.isGone()) await writeDevice();
  }

  /**
   * Of two devices that write at the same moment, the later covers up what the earlier has added. So what was added here
   * counts as seen once it has been found in the cloud copy, and else is unsent again. A write that seems to have failed
   * may have been stored, too.
   */
  async function lookForAdded(sent: Value) {
    if (!cloud || notebook.isGone() || idsIn(sent).every((id) => seenIds?.includes(id))) return;
    takeIn(await notebook.cloud.loadContentFromCloud(undefined, cloud.slot));
  }

  const send = () =>
    inCloud(async () => {
      if (!cloud || unsent === 0 || notebook.isGone()) return;
      await tryDevice();
      let sent = empty;
      let sending = 0;
      const isSent = await notebook.cloud.syncContentToCloud(cloud.slot, (json) => {
        sent = takeIn(json);
        sending = unsent;
        return sent;
      });
      if (isSent) {
        unsent -= sending;
        seenIds = seenIds?.filter((id) => !idsOf(leaving).includes(id)) ?? null;
        deleted = [...deleted, ...leaving];
      }
      if (isList) await lookForAdded(sent).catch(ignore);
      else if (isSent) seenIds = followChange(idsIn(sent), cloud.items(sent), cloud.items(shown.get()));
      // After a sign-out only the next sign-in may change the note.
      if (notebook.isGone()) return;
      await writeDevice();
      if (isIncomplete) void completeLoad();
    });

  /** One after another: a notebook can be opened again while its media are on their way, and they would come twice. */
  const completeLoad = () =>
    completions(async () => {
      isIncomplete = false;
      if ((await definition.afterLoad?.(slot, notebook)) === false) isIncomplete = true;
    }).catch(logAs("a load could not be completed"));

  /** Another device may have written since the last time. */
  const readAgain = () =>
    inCloud(readCloud).then(() => void send(), warnAs("[notebooks] the cloud copy could not be read"));

  const writeSoon = debounce(writeDevice, definition.saveDelayMs ?? 0);
  const sendSoon = debounce(send, cloud?.delayMs ?? 0);

  const slot: Slot<Value> = {
    get: shown.get,
    subscribe: shown.subscribe,
    isLoaded: () => isRead() && !isIncomplete,
    reading: {
      get: () => (isRead() ? "ended" : reads.get().isOpening ? "running" : "failed"),
      subscribe: reads.subscribe,
    },
    show: (change) => shown.set(change(shown.get())),

    update(change) {
      if (notebook.isGone()) return;
      const before = shown.get();
      slot.show(change);
      if (cloud) {
        const [was, is] = [cloud.items(before), cloud.items(shown.get())];
        // A full list drops its oldest item for a new one. Another device may still go on with that, and bring it back.
        const deletes = !isList || is.length < was.length;
        seenIds = followChange(seenIds, was, is, deletes);
        unsent += 1;
        sendSoon();
        if (!cloud.delayMs) sendSoon.flush();
      }
      discardMissing(before);
      writeSoon();
      if (!definition.saveDelayMs) writeSoon.flush();
    },

    async flush() {
      writeSoon.flush();
      if (shown.get() !== stored.value) void writeDevice();
      sendSoon.cancel();
      await send();
    },

    async open() {
      reads.merge({ isOpening: true });
      await tryDevice();
      await readAgain();
      reads.merge({ isOpening: false });
      await completeLoad();
    },

    async catchUp() {
      if (!slot.isLoaded()) return slot.open();
      await readAgain();
      if (isIncomplete) await completeLoad();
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
