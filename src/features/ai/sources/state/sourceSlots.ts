import { uniqueById } from "@/lib/lists";
import { readList } from "@/lib/looseValues";
import { defineSlot } from "../../notebooks/slot";
import { readDocument, readSelection, type SourceSelection, type TalyxDocument } from "../../storage/sourceRecords";
import { reportReadyCount } from "./readyCount";
import { failInterrupted } from "./sourceRules";

const DOCUMENTS_DELAY_MS = 800;
const SELECTION_DELAY_MS = 500;

// After a load both are written back, unless they are empty: that would only erase what the cloud may hold.

export const documentsSlot = defineSlot<TalyxDocument[]>({
  empty: [],
  load: async (storage) => failInterrupted(await storage.loadDocuments()),
  save: (storage, documents) => storage.saveDocuments(documents),
  saveDelayMs: DOCUMENTS_DELAY_MS,
  merge: (held, read) => uniqueById([...held, ...read]),
  cloud: {
    slot: "documents",
    delayMs: DOCUMENTS_DELAY_MS,
    overwrite: true,
    isEmpty: (documents) => documents.length === 0,
    read: (json) => failInterrupted(readList(json, readDocument)),
  },
  afterLoad(slot, notebook) {
    if (slot.get().length > 0) slot.save();
    reportReadyCount(notebook).follow(slot);
  },
});

export const selectionSlot = defineSlot<SourceSelection>({
  empty: { selectedIds: [], useAll: false },
  load: (storage) => storage.loadSelectedDocs(),
  save: (storage, selection) => storage.saveSelectedDocs(selection),
  saveDelayMs: SELECTION_DELAY_MS,
  merge: (held, read) => ({
    selectedIds: [...new Set([...held.selectedIds, ...read.selectedIds])],
    useAll: held.selectedIds.length > 0 ? held.useAll : read.useAll,
  }),
  cloud: {
    slot: "selectedDocs",
    delayMs: SELECTION_DELAY_MS,
    isEmpty: ({ selectedIds }) => selectedIds.length === 0,
    read: readSelection,
  },
  afterLoad(slot) {
    if (slot.get().selectedIds.length > 0) slot.save();
  },
});
