/*
 * Joins the open notebook's documents, selection and pick state into one context value, and offers
 * the text built from the active sources in a second context. The documents and the selection come
 * from slots, the loading flag, error and actions from the notebook's session.
 */
import { type PropsWithChildren, useEffect } from "react";
import { ignore } from "@/lib/errors";
import { useStore } from "@/lib/store";
import { useNotebooks } from "../../notebooks/NotebookContext";
import { useSlot } from "../../notebooks/useSlot";
import { buildSelectedDocumentContext, DOCUMENT_LIMIT, findActiveDocuments, isReady } from "./sourceRules";
import { documentsSlot, selectionSlot } from "./sourceSlots";
import { type SourceActions, sourcesSession } from "./sourcesSession";
import { TalyxDocumentsContext, TalyxDocumentTextContext } from "./TalyxDocumentsContext";

/**
 * Gives the context the same shape when no notebook is open, so consumers can call the actions
 * without checking.
 */
const WITHOUT_NOTEBOOK: SourceActions = {
  pickAndExtractDocument: async () => {},
  pickFromCamera: async () => {},
  pickFromGallery: async () => {},
  removeDocument: ignore,
  toggleDocumentSelection: ignore,
  toggleUseAll: ignore,
  dismissDocumentError: ignore,
  clearError: ignore,
};

export function TalyxDocumentsProvider({ children }: PropsWithChildren) {
  const { notebook } = useNotebooks();
  const session = notebook ? sourcesSession(notebook) : undefined;
  const documents = useSlot(documentsSlot);
  const selection = useSlot(selectionSlot);
  const isLoading = useStore(session?.isLoading, false);
  const error = useStore(session?.error, null);

  // `leave` is returned, not called: it runs as the cleanup when the session changes or the
  // provider unmounts. It uses no `this`, so it can be handed over bare.
  useEffect(() => session?.leave, [session]);

  const activeDocuments = findActiveDocuments(documents, selection);
  const value = {
    ...selection,
    ...(session?.actions ?? WITHOUT_NOTEBOOK),
    documents,
    readyDocuments: documents.filter(isReady),
    activeDocuments,
    documentLimit: DOCUMENT_LIMIT,
    isLoading,
    error,
  };
  return (
    <TalyxDocumentsContext value={value}>
      <TalyxDocumentTextContext value={buildSelectedDocumentContext(activeDocuments)}>
        {children}
      </TalyxDocumentTextContext>
    </TalyxDocumentsContext>
  );
}
