/*
 * Sends podcast audio and infographic pictures from the device to the cloud and writes the
 * returned keys into the stored records. Files that already have a key are skipped, so a call can
 * be repeated to send what is left.
 */
import { readBytes } from "@/platform/files/fileSystem";
import type { Notebook } from "../../notebooks/notebook";
import type { Slot } from "../../notebooks/slot";
import type { InfographicRecord, PodcastRecord, PodcastSegment } from "../../storage/studioRecords";
import { patchById } from "./jobRules";

// A file on the device whose record has no key is yet to be uploaded: after its job, or else at a later load.

export async function uploadSegments({ cloud }: Notebook, slot: Slot<PodcastRecord[]>, podcast: PodcastRecord) {
  async function upload({ id, audioUri }: PodcastSegment) {
    if (!audioUri) return { id, audioS3Key: null };
    const mimeType = audioUri.endsWith(".wav") ? "audio/wav" : "audio/mpeg";
    return {
      id,
      audioS3Key: await cloud.uploadPodcastSegmentAudio(podcast.id, id, await readBytes(audioUri), mimeType),
    };
  }
  const unsent = podcast.segments.filter(({ audioS3Key }) => !audioS3Key);
  // One rejected upload rejects the batch before any key is stored, so all its segments stay
  // unsent for the next call.
  const uploaded = (await Promise.all(unsent.map(upload))).filter(({ audioS3Key }) => audioS3Key);
  if (uploaded.length === 0) return;
  // The list may have changed during the upload. Patching its current state keeps those changes
  // and does not bring back a deleted podcast.
  slot.update((podcasts) =>
    patchById(podcasts, [podcast], (current) => ({
      ...current,
      segments: patchById(current.segments, uploaded, (segment, key) => ({ ...segment, ...key })),
    })),
  );
}

export async function uploadImage(
  { cloud }: Notebook,
  slot: Slot<InfographicRecord[]>,
  infographic: InfographicRecord,
) {
  const { id, imageUri, mimeType } = infographic;
  if (!imageUri || infographic.imageS3Key) return;
  const imageS3Key = await cloud.uploadInfographicImage(id, await readBytes(imageUri), mimeType);
  // An empty key changes nothing, so the picture still counts as unsent.
  if (imageS3Key) slot.update((list) => patchById(list, [{ id }], (item) => ({ ...item, imageS3Key })));
}
