/*
 * Defines how the three studio lists are loaded, saved, merged with the cloud copy and completed
 * with their media. Podcasts and infographics load in two phases: the local list first, then a
 * second read that downloads missing files. That second phase copies the new addresses into the
 * list as it now stands, removes files of items deleted meanwhile, uploads what has no key yet,
 * and reports whether everything was fetched. Flashcards have no media and need only the first
 * phase.
 */
import { downloadNotebookMedia } from "@/backend/notebooks/cloudCopy";
import { readList } from "@/lib/looseValues";
import { fileExists } from "@/platform/files/fileSystem";
import { defineSlot, type Slot } from "../../notebooks/slot";
import { idsOf, mergeArraysById, missingFrom } from "../../storage/merging";
import {
  type FlashcardSet,
  type InfographicRecord,
  type PodcastRecord,
  readFlashcardSet,
  readInfographic,
  readPodcast,
} from "../../storage/studioRecords";
import { patchById } from "./jobRules";
import { uploadImage, uploadSegments } from "./mediaUploads";

// A list shows as soon as it is read, and its missing media are fetched after that. By the time they arrive the user
// may have added or deleted items, so only their addresses are taken over.

/** A list that is not loaded lacks items that nobody deleted. */
function deletedSince<Item extends { id: string }>(before: Item[], slot: Slot<Item[]>): string[] {
  // Taking missing items for deleted ones here would remove media that are still wanted.
  if (!slot.isLoaded()) return [];
  return idsOf(missingFrom(before, slot.get()));
}

/**
 * Builds a function that sets the address of each segment to null when the test rejects it.
 * Segments without an address pass unchanged, and the podcast is copied, not altered.
 */
const keepingAudio = (keeps: (uri: string) => boolean) => (podcast: PodcastRecord) => ({
  ...podcast,
  segments: podcast.segments.map((segment) =>
    segment.audioUri && !keeps(segment.audioUri) ? { ...segment, audioUri: null } : segment,
  ),
});
/**
 * Once the address of a vanished file is null, a segment that has a key counts as still to be
 * fetched.
 */
const withoutLostAudio = keepingAudio(fileExists);
/** The addresses in the cloud copy are those of the device that wrote it. */
const withoutForeignAudio = keepingAudio(() => false);

const withAudioOf = (podcast: PodcastRecord, fetched: PodcastRecord) => ({
  ...podcast,
  segments: patchById(podcast.segments, fetched.segments, (segment, { audioUri }) => ({ ...segment, audioUri })),
});

// The device that made an item adds the key of each file once it is uploaded.

const withAudioKeysOf = (podcast: PodcastRecord, stored: PodcastRecord) => ({
  ...podcast,
  segments: patchById(podcast.segments, stored.segments, (segment, { audioS3Key }) => ({
    ...segment,
    audioS3Key: segment.audioS3Key ?? audioS3Key,
  })),
});

/**
 * A key the item already has wins, and the stored one only fills a gap. With null here and a key
 * in the stored copy, the result has the stored key.
 */
const withImageKeyOf = (item: InfographicRecord, { imageS3Key }: InfographicRecord) => ({
  ...item,
  imageS3Key: item.imageS3Key ?? imageS3Key,
});

export const podcastsSlot = defineSlot<PodcastRecord[]>({
  empty: [],
  load: async (storage) => (await storage.loadPodcasts()).map(withoutLostAudio),
  save: (storage, podcasts) => storage.savePodcasts(podcasts),
  merge: (held, read, seenIds) => mergeArraysById(held, read, seenIds, withAudioKeysOf),
  cloud: {
    slot: "podcasts",
    read: (json) => readList(json, readPodcast).map(withoutForeignAudio),
    items: (podcasts) => podcasts,
    discard: (storage, { id }) => storage.deletePodcastAudio(id),
  },
  async afterLoad(slot, notebook) {
    const { storage } = notebook;
    // Reads the stored podcasts again, this time with a downloader for their audio, and checks
    // once more that the files are there.
    const fetched = (await storage.loadPodcasts(downloadNotebookMedia)).map(withoutLostAudio);
    // Patches the list as it is now. Showing the fetched list instead would undo additions and
    // deletions made during the download.
    slot.show((podcasts) => patchById(podcasts, fetched, withAudioOf));
    // A podcast deleted during the download may have had its audio written afterwards, so those
    // files are removed here.
    for (const id of deletedSince(fetched, slot)) storage.deletePodcastAudio(id);
    // Uploads run one after another, over the list as it stood when the loop began.
    for (const podcast of slot.get()) await uploadSegments(notebook, slot, podcast);
    // Only a segment with a key but no local address counts as unfinished. One with neither, such
    // as a part whose audio was never made, has nothing to fetch and does not hold the list back.
    return fetched.every(({ segments }) => segments.every(({ audioUri, audioS3Key }) => audioUri || !audioS3Key));
  },
});

export const flashcardsSlot = defineSlot<FlashcardSet[]>({
  empty: [],
  load: (storage) => storage.loadFlashcards(),
  save: (storage, sets) => storage.saveFlashcards(sets),
  merge: (held, read, seenIds) => mergeArraysById(held, read, seenIds),
  cloud: { slot: "flashcards", read: (json) => readList(json, readFlashcardSet), items: (sets) => sets },
});

export const infographicsSlot = defineSlot<InfographicRecord[]>({
  empty: [],
  load: (storage) => storage.loadInfographics(),
  save: (storage, infographics) => storage.saveInfographics(infographics),
  merge: (held, read, seenIds) => mergeArraysById(held, read, seenIds, withImageKeyOf),
  cloud: {
    slot: "infographics",
    // The image address was written by another device and means nothing here, so the picture has
    // to be found through its key.
    read: (json) => readList(json, readInfographic).map((item) => ({ ...item, imageUri: null })),
    items: (infographics) => infographics,
    discard: (storage, { id }) => storage.deleteInfographicImage(id),
  },
  async afterLoad(slot, notebook) {
    const { storage } = notebook;
    const fetched = await storage.loadInfographics(downloadNotebookMedia);
    slot.show((infographics) => patchById(infographics, fetched, (item, { imageUri }) => ({ ...item, imageUri })));
    for (const id of deletedSince(fetched, slot)) storage.deleteInfographicImage(id);
    for (const infographic of slot.get()) await uploadImage(notebook, slot, infographic);
    // False as soon as one picture has a key but no local address, which lets a later opening try
    // again.
    return fetched.every(({ imageUri, imageS3Key }) => imageUri || !imageS3Key);
  },
});
