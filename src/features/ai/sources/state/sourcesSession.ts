/*
 * Runs everything that changes a notebook's sources: picking and extracting them, removing them
 * and selecting them. A pick asks for files, copies each into storage, lists it as processing, and
 * then marks it ready or failed. Documents and selection live in slots, while the loading flag and
 * the error are stores beside them. Leaving the notebook makes a running pick unwanted, so the
 * pick checks this before it touches the shared flag or error.
 */
import { toTalyxUserMessage } from "@/backend/ai/errorWording";
import { createStore } from "@/lib/store";
import type { ImageSource, PickedFile } from "@/platform/pickers";
import { createAsker } from "../../notebooks/asker";
import { newId } from "../../notebooks/newId";
import { type Notebook, perNotebook } from "../../notebooks/notebook";
import { getDocumentFileType, type TalyxDocument } from "../../storage/sourceRecords";
import { type Choice, chooseFiles, chooseImage } from "./choosing";
import { extractText } from "./extractText";
import { reportReadyCount } from "./readyCount";
import { DOCUMENT_LIMIT, isReady, processingFallback, toggleSelection } from "./sourceRules";
import { documentsSlot, selectionSlot } from "./sourceSlots";
import { waitForUiToSettle } from "./waitForUiToSettle";

const PICKER_CLOSE_MS = 350;
const BEFORE_READ_MS = 120;

function createSourcesSession(notebook: Notebook) {
  const { storage } = notebook;
  const documents = documentsSlot.of(notebook);
  const selection = selectionSlot.of(notebook);
  const isLoading = createStore(false);
  const error = createStore<string | null>(null);
  /** Moves on each time the user leaves the notebook, which stops a pick. */
  const asker = createAsker(notebook);

  // An id no longer in the list matches nothing, so a source removed during its extraction does
  // not come back.
  function change(id: string, changes: Partial<TalyxDocument>) {
    documents.update((list) => list.map((source) => (source.id === id ? { ...source, ...changes } : source)));
  }

  /** The new source's id when it became ready. Rejects only when the file could not be copied. */
  async function processPickedDocument({ uri, name, mimeType: type }: PickedFile): Promise<string | null> {
    const id = newId("doc", 4);
    // The file is copied before the source is listed, so a failed copy leaves no entry behind.
    const source: TalyxDocument = {
      id,
      name,
      type,
      fileType: getDocumentFileType(type),
      uri: await storage.saveDocumentFile({ id, name, type }, uri),
      extractedText: "",
      createdAt: Date.now(),
      status: "processing",
      error: null,
    };
    documents.update((list) => [source, ...list]);
    await waitForUiToSettle();
    await waitForUiToSettle(BEFORE_READ_MS);
    try {
      // The text is awaited before `change` is called, so the update applies to the list as it is
      // by then and keeps edits made meanwhile.
      change(id, { status: "ready", extractedText: await extractText(source), error: null });
      return id;
    } catch (failure) {
      change(id, { status: "error", error: toTalyxUserMessage(failure, processingFallback(name)) });
      return null;
    }
  }

  // Adds new sources to the manual selection kept underneath use-all. With "doc1" held and "doc2"
  // added, it becomes ["doc2", "doc1"], so both stay chosen when use-all is turned off. Sources
  // removed in the meantime are left out.
  function selectIfUsingAll(added: string[]) {
    const ids = added.filter((id) => documents.get().some((source) => source.id === id));
    if (ids.length === 0 || !selection.get().useAll) return;
    selection.update((current) => ({ ...current, selectedIds: [...new Set([...ids, ...current.selectedIds])] }));
  }

  async function pick(choose: (freeSlots: number) => Promise<Choice | null>, fallback: string): Promise<void> {
    // Failed and processing sources take up slots too: with 3 listed, 2 are free.
    const freeSlots = DOCUMENT_LIMIT - documents.get().length;
    if (freeSlots <= 0) return error.set(`Alcanzaste el limite de ${DOCUMENT_LIMIT} documentos.`);

    const isWanted = asker.begin();
    const added: string[] = [];
    try {
      const choice = await choose(freeSlots);
      // A cancelled picker leaves the earlier error standing; a choice without a notice clears it
      // in the next step.
      if (!choice || !isWanted()) return;
      error.set(choice.notice);
      if (!choice.getFiles) return;

      isLoading.set(true);
      const files = await choice.getFiles();
      await waitForUiToSettle(PICKER_CLOSE_MS);
      for (const file of files) {
        if (!isWanted()) break;
        const id = await processPickedDocument(file);
        if (id) added.push(id);
      }
    } catch (failure) {
      if (isWanted()) error.set(toTalyxUserMessage(failure, fallback));
    } finally {
      // Runs after a failure or a departure as well, so sources that did become ready are not left
      // out.
      selectIfUsingAll(added);
      // `leave` has already reset the flag for an unwanted pick, which must not switch off that of
      // a later one.
      if (isWanted()) isLoading.set(false);
    }
  }

  const pickPicture = (source: ImageSource) =>
    pick(() => chooseImage(source), "No pudimos procesar la imagen. Inténtalo de nuevo.");

  const actions = {
    pickAndExtractDocument: () => pick(chooseFiles, "No pudimos procesar los documentos. Inténtalo de nuevo."),
    pickFromCamera: () => pickPicture("camera"),
    pickFromGallery: () => pickPicture("library"),

    removeDocument(id: string): void {
      documents.update((list) => list.filter((source) => source.id !== id));
      // The id is dropped from the selection as well, so none stays there without a document.
      selection.update((current) => ({ ...current, selectedIds: current.selectedIds.filter((other) => other !== id) }));
    },

    toggleDocumentSelection(id: string): void {
      // Ignores sources that are not ready, even if a caller lets the press through.
      if (!documents.get().some((source) => source.id === id && isReady(source))) return;
      const next = toggleSelection(selection.get(), id);
      selection.update(() => next);
    },

    toggleUseAll(): void {
      const { selectedIds, useAll } = selection.get();
      const ready = documents.get().filter(isReady);
      // Turning use-all on records the ready ids; turning it off keeps the recorded ones, so the
      // user goes on from the same sources by hand.
      const next = { selectedIds: useAll ? selectedIds : ready.map(({ id }) => id), useAll: !useAll };
      selection.update(() => next);
    },

    // Clears only the message: the status remains "error" and the source keeps its slot.
    dismissDocumentError: (id: string) => change(id, { error: null }),
    clearError: () => error.set(null),
  };

  return {
    isLoading,
    error,
    actions,
    /** The file being read is finished here; the rest of its pick is dropped. */
    leave() {
      // Comes first, so that a pick still running finds itself unwanted and cannot set again what
      // is reset next.
      asker.moveOn();
      isLoading.set(false);
      error.set(null);
      // Has a count still held back by the debounce sent now.
      reportReadyCount(notebook).flush();
    },
  };
}

export const sourcesSession = perNotebook(createSourcesSession);

export type SourceActions = ReturnType<typeof createSourcesSession>["actions"];
