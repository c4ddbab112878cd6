/*
 * Defines how a notebook's sources and their selection are loaded, saved, merged and exchanged
 * with the cloud. Documents merge item by item, whereas a selection is taken or left whole.
 */
import { readList } from "@/lib/looseValues";
import { defineSlot } from "../../notebooks/slot";
import { mergeArraysById } from "../../storage/merging";
import {
  combineSources,
  readDocument,
  readSelection,
  type SourceSelection,
  type TalyxDocument,
} from "../../storage/sourceRecords";
import { reportReadyCount } from "./readyCount";
import { failInterrupted } from "./sourceRules";

const DOCUMENTS_DELAY_MS = 800;
const SELECTION_DELAY_MS = 500;

export const documentsSlot = defineSlot<TalyxDocument[]>({
  empty: [],
  // No extraction outlives the run that began it, so a source stored as processing comes back as
  // an error instead of staying busy forever.
  load: async (storage) => failInterrupted(await storage.loadDocuments()),
  save: (storage, documents) => storage.saveDocuments(documents),
  saveDelayMs: DOCUMENTS_DELAY_MS,
  merge: (held, read, seenIds) => mergeArraysById(held, read, seenIds, combineSources),
  cloud: {
    slot: "documents",
    delayMs: DOCUMENTS_DELAY_MS,
    // The addresses are those of the device that wrote them.
    read: (json) => failInterrupted(readList(json, readDocument)).map((source) => ({ ...source, uri: null })),
    items: (documents) => documents,
    discard: (storage, source) => storage.deleteDocumentFile(source),
  },
  // Starts the reporting of the ready count once the list has loaded.
  afterLoad: (slot, notebook) => reportReadyCount(notebook).follow(slot),
});

/** A selection is replaced whole, so it counts as one item that is known by its content. */
const selectionId = (selection: SourceSelection) => JSON.stringify(selection);

export const selectionSlot = defineSlot<SourceSelection>({
  empty: { selectedIds: [], useAll: false },
  load: (storage) => storage.loadSelectedDocs(),
  save: (storage, selection) => storage.saveSelectedDocs(selection),
  saveDelayMs: SELECTION_DELAY_MS,
  // If the selection read is among those already seen, it brings nothing new and the held one
  // stays; otherwise it replaces the held one.
  merge: (held, read, seenIds) => (seenIds?.includes(selectionId(read)) ? held : read),
  cloud: {
    slot: "selectedDocs",
    delayMs: SELECTION_DELAY_MS,
    read: readSelection,
    // Must build the id just as `merge` does, or a selection already seen would not be recognised.
    items: (selection) => [{ id: selectionId(selection) }],
    overwrite: true,
  },
});
