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
}

/** Earlier versions kept a note only while something was unsent, and in it the ids of what had been deleted. */
function readCloudNote(note: unknown): CloudNote | null {
  if (!isRecord(note)) return null;
  const { isUnsent = true, cloudUnread, removedIds = [], seenIds = removedIds } = note;
  const ids = readList(seenIds, textOf);
  const isUnseen = seenIds === null || (cloudUnread && ids.length === 0);
  return { isUnsent: Boolean(isUnsent), seenIds: isUnseen ? null : ids };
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
