/*
 * Builds the dialogs for renaming and deleting notebooks. Nothing changes until the user answers:
 * the actions are passed in by the caller and run from the dialogs' callbacks.
 */
import type { NotebookRecord } from "@/backend/notebooks/notebookRecords";
import { showAlert, showConfirm, showPrompt } from "@/platform/dialogs";
import type { WorkspaceActions } from "../notebooks/workspace";

const IRREVERSIBLE = "Esta acción no se puede deshacer.";

/** Offers to rename or delete a notebook. */
export function showNotebookMenu(
  { id, title }: NotebookRecord,
  { renameNotebook, deleteNotebook }: Pick<WorkspaceActions, "renameNotebook" | "deleteNotebook">,
): void {
  // Wrapped in a function so that the prompt opens once its menu entry is pressed.
  const askForName = () =>
    showPrompt({
      title: "Renombrar cuaderno",
      message: "Escribe el nuevo nombre",
      defaultValue: title,
      onSubmit(text) {
        // A name of spaces alone is ignored and the old title stays; otherwise the surrounding
        // spaces are cut off.
        if (text.trim()) renameNotebook(id, text.trim());
      },
    });
  const confirmDeletion = () =>
    showConfirm("Eliminar cuaderno", `Se eliminará todo el contenido de este cuaderno. ${IRREVERSIBLE}`, {
      text: "Eliminar",
      style: "destructive",
      onPress: () => deleteNotebook(id),
    });

  showAlert(title, undefined, [
    { text: "Renombrar", onPress: askForName },
    { text: "Eliminar", style: "destructive", onPress: confirmDeletion },
    { text: "Cancelar", style: "cancel" },
  ]);
}

/**
 * Knows only the number, so the caller's callback must hold the ids to delete.
 */
export function confirmDeletingMany(count: number, onConfirm: () => void): void {
  showConfirm(
    `Eliminar ${count} ${count > 1 ? "cuadernos" : "cuaderno"}`,
    `Se eliminará todo el contenido de estos cuadernos. ${IRREVERSIBLE}`,
    { text: "Eliminar", style: "destructive", onPress: onConfirm },
  );
}
