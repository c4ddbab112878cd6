import { downloadNotebookMedia } from "@/backend/notebooks/cloudCopy";
import { uniqueById } from "@/lib/lists";
import { readList } from "@/lib/looseValues";
import { fileExists } from "@/platform/files/fileSystem";
import { defineSlot, type Slot } from "../../notebooks/slot";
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

const isEmpty = (list: unknown[]) => list.length === 0;

const BY_ID = {
  merge: <Item extends { id: string }>(held: Item[], read: Item[]) => uniqueById([...held, ...read]),
  without: <Item extends { id: string }>(list: Item[], ids: string[]) => list.filter(({ id }) => !ids.includes(id)),
};

/** A list that is not loaded lacks items that nobody deleted. */
function deletedSince<Item extends { id: string }>(before: Item[], slot: Slot<Item[]>): string[] {
  if (!slot.isLoaded()) return [];
  return before.map(({ id }) => id).filter((id) => !slot.get().some((item) => item.id === id));
}

const keepingAudio = (keeps: (uri: string) => boolean) => (podcast: PodcastRecord) => ({
  ...podcast,
  segments: podcast.segments.map((segment) =>
    segment.audioUri && !keeps(segment.audioUri) ? { ...segment, audioUri: null } : segment,
  ),
});
const withoutLostAudio = keepingAudio(fileExists);
/** The addresses in the cloud copy are those of the device that wrote it. */
const withoutForeignAudio = keepingAudio(() => false);

const withAudioOf = (podcast: PodcastRecord, fetched: PodcastRecord) => ({
  ...podcast,
  segments: patchById(podcast.segments, fetched.segments, (segment, { audioUri }) => ({ ...segment, audioUri })),
});

export const podcastsSlot = defineSlot<PodcastRecord[]>({
  ...BY_ID,
  empty: [],
  load: async (storage) => (await storage.loadPodcasts()).map(withoutLostAudio),
  save: (storage, podcasts) => storage.savePodcasts(podcasts),
  cloud: {
    slot: "podcasts",
    isEmpty,
    read: (json) => readList(json, readPodcast).map(withoutForeignAudio),
  },
  async afterLoad(slot, notebook) {
    const { storage } = notebook;
    const fetched = (await storage.loadPodcasts(downloadNotebookMedia)).map(withoutLostAudio);
    slot.show((podcasts) => patchById(podcasts, fetched, withAudioOf));
    for (const id of deletedSince(fetched, slot)) storage.deletePodcastAudio(id);
    for (const podcast of slot.get()) await uploadSegments(notebook, slot, podcast);
  },
});

export const flashcardsSlot = defineSlot<FlashcardSet[]>({
  ...BY_ID,
  empty: [],
  load: (storage) => storage.loadFlashcards(),
  save: (storage, sets) => storage.saveFlashcards(sets),
  cloud: { slot: "flashcards", isEmpty, read: (json) => readList(json, readFlashcardSet) },
});

export const infographicsSlot = defineSlot<InfographicRecord[]>({
  ...BY_ID,
  empty: [],
  load: (storage) => storage.loadInfographics(),
  save: (storage, infographics) => storage.saveInfographics(infographics),
  cloud: {
    slot: "infographics",
    isEmpty,
    read: (json) => readList(json, readInfographic).map((item) => ({ ...item, imageUri: null })),
  },
  async afterLoad(slot, notebook) {
    const { storage } = notebook;
    const fetched = await storage.loadInfographics(downloadNotebookMedia);
    slot.show((infographics) => patchById(infographics, fetched, (item, { imageUri }) => ({ ...item, imageUri })));
    for (const id of deletedSince(fetched, slot)) storage.deleteInfographicImage(id);
    for (const infographic of slot.get()) await uploadImage(notebook, slot, infographic);
  },
});
