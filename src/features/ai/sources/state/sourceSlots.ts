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
  cloud: {
    slot: "documents",
    delayMs: DOCUMENTS_DELAY_MS,
    overwrite: true,
    isNeeded: (documents) => documents.length === 0,
    restore: (_, stored) => failInterrupted(readList(stored, readDocument)),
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
  cloud: {
    slot: "selectedDocs",
    delayMs: SELECTION_DELAY_MS,
    isNeeded: ({ selectedIds }) => selectedIds.length === 0,
    restore: (_, stored) => readSelection(stored),
  },
  afterLoad(slot) {
    if (slot.get().selectedIds.length > 0) slot.save();
  },
});
