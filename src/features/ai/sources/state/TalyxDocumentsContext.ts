import { createContext, use } from "react";
import type { SourceSelection, TalyxDocument } from "../../storage/sourceRecords";
import type { SourceActions } from "./sourcesSession";

/** The active notebook's sources. */
export interface TalyxDocuments extends SourceSelection, SourceActions {
  /** Newest first. */
  documents: TalyxDocument[];
  readyDocuments: TalyxDocument[];
  /** Those that the assistant uses: ready, selected and with some text. */
  activeDocuments: TalyxDocument[];
  documentLimit: number;
  /** A pick is being processed. Callers start no other meanwhile. */
  isLoading: boolean;
  /** What went wrong with the last pick. */
  error: string | null;
}

export const TalyxDocumentsContext = createContext<TalyxDocuments | null>(null);

/** The joined text of the active sources. */
export const TalyxDocumentTextContext = createContext("");

export function useTalyxDocuments(): TalyxDocuments {
  const documents = use(TalyxDocumentsContext);
  if (!documents) throw new Error("useTalyxDocuments needs a TalyxDocumentsProvider above it");
  return documents;
}
