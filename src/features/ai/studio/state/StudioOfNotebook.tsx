import type { PropsWithChildren } from "react";
import { NotebookContext, useNotebooks } from "../../notebooks/NotebookContext";
import { TalyxStudioProvider } from "./TalyxStudioProvider";

/** Lets a viewer show an item of any of the user's notebooks, while the AI tab stays in the one that is open. */
export function StudioOfNotebook({ id, children }: PropsWithChildren<{ id: string | undefined }>) {
  const workspace = useNotebooks();
  const other = workspace.notebooks.find((notebook) => notebook.id === id && id !== workspace.activeNotebookId);
  if (!other) return children;
  return (
    <NotebookContext value={{ ...workspace, notebook: workspace.notebookOf(other.id) }}>
      <TalyxStudioProvider>{children}</TalyxStudioProvider>
    </NotebookContext>
  );
}
