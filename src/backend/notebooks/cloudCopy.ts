import { ignore } from "@/lib/errors";
import { audioExtension, imageExtension } from "@/lib/mediaExtensions";
import { safeSegment } from "@/lib/safePath";
import { createTurnsByKey } from "@/lib/turns";
import type { S3Object } from "../generated/records";
import { createJsonReader, downloadJson, readSigned, uploadObject } from "../storage/objects";
import {
  CONTENT_SLOTS,
  type ContentSlot,
  DEFAULT_SLOT_CONTENT,
  isSlotContent,
  recordField,
  type SlotReferences,
} from "./contentSlots";
import { type NotebookChanges, updateNotebookInDynamo } from "./notebookRecords";

export type CloudCopy = ReturnType<typeof createCloudCopy>;

/**
 * One notebook's content in the object storage. The operations on a slot run in the order they were asked for. Writes
 * are best effort: they give null when they fail. Once the notebook `isGone` nothing more is written, because the
 * credentials at hand would be a guest's or the next user's.
 */
export function createCloudCopy(email: string, notebookId: string, isGone: () => boolean) {
  const inOrder = createTurnsByKey<ContentSlot>();
  // Sources can take megabytes, and are looked at on each return to the app. A write is over sooner without a look.
  const readIfChanged = createJsonReader();

  const buildS3Key = (...names: string[]) => ["talyx", email, ...[notebookId, ...names].map(safeSegment)].join("/");
  const slotKey = (slot: ContentSlot) => buildS3Key(`${slot}.json`);

  async function upload(key: string, content: Uint8Array | string, contentType: string): Promise<S3Object> {
    if (isGone()) throw new Error("The notebook is gone");
    return uploadObject(key, content, { contentType });
  }

  const updateRecord = async (changes: NotebookChanges) => !isGone() && updateNotebookInDynamo(notebookId, changes);

  async function read(slot: ContentSlot, readJson: typeof downloadJson, key = slotKey(slot)): Promise<unknown> {
    const json = await readJson(key);
    return isSlotContent(slot, json) ? json : null;
  }

  /** Replaces what a slot holds by what `change` makes of it. Nothing is written when that cannot be read. */
  async function rewrite(slot: ContentSlot, change: (stored: unknown) => unknown): Promise<S3Object> {
    const stored = await read(slot, downloadJson);
    return upload(slotKey(slot), JSON.stringify(change(stored)), "application/json");
  }

  async function uploadMedia(folder: string, ids: string[], extension: string, bytes: Uint8Array, contentType: string) {
    try {
      const key = buildS3Key(folder, `${ids.map(safeSegment).join("_")}.${extension}`);
      return (await upload(key, bytes, contentType)).key;
    } catch {
      return null;
    }
  }

  return {
    updateRecord,

    /** `merge` is handed what the slot holds, or null when there is nothing, and gives what it is to hold. */
    syncContentToCloud(slot: ContentSlot, merge: (stored: unknown) => unknown): Promise<S3Object | null> {
      return inOrder(slot, async () => {
        const reference = await rewrite(slot, merge);
        return (await updateRecord({ [recordField(slot)]: reference })) ? reference : null;
      }).catch(() => null);
    },

    /**
     * Null when the slot's file is missing or damaged. One that the record does not name is looked for where it would be
     * written: another device may have written it since the record was listed. Rejects when it could not be read.
     */
    loadContentFromCloud(record: SlotReferences | undefined, slot: ContentSlot): Promise<unknown> {
      return inOrder(slot, () => read(slot, readIfChanged, record?.[recordField(slot)]?.key));
    },

    /** Fills the slots of a record that has just been created. What is stored already stays. */
    async initializeNotebookContent(): Promise<void> {
      const references: NotebookChanges = {};
      const fill = async (slot: ContentSlot) => {
        references[recordField(slot)] = await rewrite(slot, (stored) => stored ?? DEFAULT_SLOT_CONTENT[slot]);
      };
      await Promise.all(CONTENT_SLOTS.map((slot) => inOrder(slot, () => fill(slot)).catch(ignore)));
      if (Object.keys(references).length > 0) await updateRecord(references);
    },

    // Both give the object's key.
    uploadInfographicImage: (infographicId: string, bytes: Uint8Array, mimeType = "image/png") =>
      uploadMedia("images", [infographicId], imageExtension(mimeType), bytes, mimeType),
    uploadPodcastSegmentAudio: (podcastId: string, segmentId: string, bytes: Uint8Array, mimeType = "audio/mpeg") =>
      uploadMedia("podcasts", [podcastId, segmentId], audioExtension(mimeType), bytes, mimeType),
  };
}

/** The bytes of an uploaded infographic or podcast segment, or null when they cannot be had. */
export function downloadNotebookMedia(key: string): Promise<Uint8Array | null> {
  return readSigned(key, async (response) => new Uint8Array(await response.arrayBuffer()));
}
