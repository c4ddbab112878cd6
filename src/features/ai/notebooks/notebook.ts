import { type CloudCopy, createCloudCopy } from "@/backend/notebooks/cloudCopy";
import type { SlotReferences } from "@/backend/notebooks/contentSlots";
import { createNotebookStorage, type NotebookStorage } from "../storage/notebookStorage";

/**
 * One user's notebook, on the device and in the cloud. Work holds on to the notebook that it was started in, so whatever
 * it brings back, however late, is stored there and nowhere else.
 */
export interface Notebook {
  readonly id: string;
  readonly storage: NotebookStorage;
  readonly cloud: CloudCopy;
  /** Where the latest listing said that its slots are. */
  references: SlotReferences | undefined;
}

export function createNotebook(email: string, id: string): Notebook {
  return { id, storage: createNotebookStorage(id), cloud: createCloudCopy(email, id), references: undefined };
}

/** One thing for each notebook, made at first use. It outlives a switch, so running work and a later visit share it. */
export function perNotebook<Thing>(create: (notebook: Notebook) => Thing): (notebook: Notebook) => Thing {
  const made = new WeakMap<Notebook, Thing>();
  return (notebook) => {
    const thing = made.get(notebook) ?? create(notebook);
    made.set(notebook, thing);
    return thing;
  };
}
