import type { ContentSlot } from "@/backend/notebooks/contentSlots";
import { isRecord } from "@/lib/json";
import { readList, textOf } from "@/lib/looseValues";
import type { NotebookSpace } from "./notebookSpace";

/** Lies beside a slot's content for as long as that has a change which the cloud lacks. */
export interface UnsentNote {
  /** The content was changed before the cloud copy could be read, so it must not replace that copy. */
  cloudUnread: boolean;
  removedIds: string[];
}

export function unsentStorage(space: NotebookSpace) {
  return {
    saveUnsentNote: (slot: ContentSlot, note: UnsentNote | null) =>
      note ? space.writeJson(`UNSENT_${slot}`, note) : space.remove(`UNSENT_${slot}`),

    async loadUnsentNote(slot: ContentSlot): Promise<UnsentNote | null> {
      const note = await space.readJson(`UNSENT_${slot}`);
      if (!isRecord(note)) return null;
      return { cloudUnread: Boolean(note.cloudUnread), removedIds: readList(note.removedIds, textOf) };
    },
  };
}
