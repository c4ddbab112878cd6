import { createNotebook, type Notebook } from "./notebook";
import { createWorkspace } from "./workspace";

/**
 * Gives the function that opens a sign-in's workspace. Notebooks outlive a sign-in, so that work which ends after it
 * cannot write over what the next one has loaded.
 */
export function createShelf() {
  const notebooks = new Map<string, Notebook>();

  return (email: string) => {
    // A deleted notebook refuses every write, yet it is listed again when the backend never heard of the deletion.
    for (const [key, { storage }] of notebooks) if (storage.isDeleted()) notebooks.delete(key);

    const notebookOf = (id: string) => {
      const key = `${email}/${id}`;
      const notebook = notebooks.get(key) ?? createNotebook(email, id);
      notebooks.set(key, notebook);
      return notebook;
    };
    return { email, notebookOf, ...createWorkspace(email, notebookOf) };
  };
}
