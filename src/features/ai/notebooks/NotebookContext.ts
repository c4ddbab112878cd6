import { createContext, use } from "react";
import type { NotebookRecord } from "@/backend/notebooks/notebookRecords";
import type { Notebook } from "./notebook";
import type { WorkspaceActions, WorkspaceState } from "./workspace";

export interface Notebooks extends WorkspaceState, WorkspaceActions {
  activeNotebook: NotebookRecord | null;
  /** The active notebook's storage and cloud copy. */
  notebook: Notebook | null;
  notebookOf: (id: string) => Notebook;
}

export const NotebookContext = createContext<Notebooks | null>(null);

export function useNotebooks(): Notebooks {
  const notebooks = use(NotebookContext);
  if (!notebooks) throw new Error("useNotebooks needs a NotebookProvider above it");
  return notebooks;
}
