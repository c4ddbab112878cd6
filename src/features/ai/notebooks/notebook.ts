import { type CloudCopy, createCloudCopy } from "@/backend/notebooks/cloudCopy";
import type { SlotReferences } from "@/backend/notebooks/contentSlots";
import { createNotebookStorage, type NotebookStorage } from "../storage/notebookStorage";
import type { Owner, SignIn } from "./asker";

/**
 * One user's notebook, on the device and in the cloud. Work holds on to the notebook that it was started in, so whatever
 * it brings back, however late, is stored there and nowhere else. It is gone once it is deleted or its user signs out.
 */
export interface Notebook extends Owner {
  readonly id: string;
  readonly storage: NotebookStorage;
  readonly cloud: CloudCopy;
  /** Where the latest listing said that its slots are, if it was ever listed. */
  readonly references: SlotReferences | undefined;
}

export function createNotebook(signIn: SignIn, id: string, references: SlotReferences | undefined): Notebook {
  const storage = createNotebookStorage(id);
  const isGone = () => signIn.isGone() || storage.isDeleted();
  return { id, storage, cloud: createCloudCopy(signIn.email, id, isGone), references, isGone };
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
