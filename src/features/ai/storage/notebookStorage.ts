/*
 * Gathers a notebook's loads and saves into one flat object by spreading six method groups into
 * it. All six are built over one shared space, so they act on the same notebook.
 */
import { chatStorage } from "./chatStorage";
import { cloudNoteStorage } from "./cloudNoteStorage";
import { createNotebookSpace } from "./notebookSpace";
import { patientStorage } from "./patientStorage";
import { podcastJoining } from "./podcastJoining";
import { sourceStorage } from "./sourceStorage";
import { studioStorage } from "./studioStorage";

export type NotebookStorage = ReturnType<typeof createNotebookStorage>;

/** Everything that the device keeps of one notebook. Loads and saves reject when the store fails. */
export function createNotebookStorage(notebookId: string) {
  const space = createNotebookSpace(notebookId);
  // Where two groups use the same method name, the later spread wins, so new names must differ.
  return {
    ...chatStorage(space),
    ...sourceStorage(space),
    ...studioStorage(space),
    ...podcastJoining(space),
    ...patientStorage(space),
    ...cloudNoteStorage(space),
    isDeleted: space.isDeleted,
    clearNotebookData: space.clearNotebookData,
  };
}
