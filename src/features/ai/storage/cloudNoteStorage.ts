import { CONTENT_SLOTS, type ContentSlot } from "@/backend/notebooks/contentSlots";
import { isRecord, parseJson } from "@/lib/json";
import { readList, textOf } from "@/lib/looseValues";
import type { SeenIds } from "./merging";
import type { NotebookSpace } from "./notebookSpace";

/** How a slot's content on the device stands to its cloud copy. */
export interface CloudNote {
  /** The content has a change that the cloud copy lacks. */
  isUnsent: boolean;
  seenIds: SeenIds;
  /** Those of the seen that were deleted here. Whatever else is missing was lost, and comes back from the cloud. */
  removedIds: string[];
}

function readCloudNote(note: unknown): CloudNote | null {
  if (!isRecord(note)) return null;
  const { isUnsent, seenIds, removedIds } = note;
  return {
    isUnsent: Boolean(isUnsent),
    seenIds: seenIds === null ? null : readList(seenIds, textOf),
    removedIds: readList(removedIds, textOf),
  };
}

/** The seen ids with which a run begins whose device holds these items. */
export function seenIn({ seenIds, removedIds }: CloudNote, heldIds: string[]): SeenIds {
  if (!seenIds && removedIds.length === 0) return null;
  return [...removedIds, ...(seenIds ?? []).filter((id) => heldIds.includes(id))];
}

export function cloudNoteStorage(space: NotebookSpace) {
  return {
    saveCloudNote: (slot: ContentSlot, note: CloudNote) => space.writeJson(`UNSENT_${slot}`, note),
    loadCloudNote: async (slot: ContentSlot) => readCloudNote(await space.readJson(`UNSENT_${slot}`)),

    async hasUnsent(): Promise<boolean> {
      const notes = await space.readTexts(CONTENT_SLOTS.map((slot) => `UNSENT_${slot}` as const));
      return notes.some((text) => readCloudNote(parseJson(text))?.isUnsent);
    },
  };
}
