/*
 * Stores flashcards, podcasts and infographics as JSON lists, and their audio and pictures as
 * files in two folders. Loading first reads the records and then settles each file's address: a
 * file on the device wins, and otherwise it is downloaded by its storage key if the caller gave a
 * downloader. A downloaded file is saved under the name that the search uses, so the next load
 * finds it. The records themselves are not written back by a load.
 */
import { warn } from "@/lib/log";
import { readList } from "@/lib/looseValues";
import { audioExtension, imageExtension } from "@/lib/mediaExtensions";
import { listEntries, removeEntry, writeBase64, writeContent } from "@/platform/files/fileSystem";
import type { FileName, NotebookSpace } from "./notebookSpace";
import {
  type FlashcardSet,
  type InfographicRecord,
  type PodcastRecord,
  type PodcastSegment,
  readFlashcardSet,
  readInfographic,
  readPodcast,
  readSegment,
} from "./studioRecords";

/** Fetches an uploaded file by its storage key. */
type Downloader = (key: string) => Promise<Uint8Array | null>;
type MediaFolder = "podcasts" | "images";

export function studioStorage(space: NotebookSpace) {
  function saveBase64File(folder: MediaFolder, name: FileName, base64: string): string {
    const path = space.prepareFile(folder, name);
    writeBase64(path, base64);
    return path;
  }

  // Gives null instead of throwing. The loads wait for all items together, so one rejected
  // download would otherwise lose the whole list.
  async function fetchFile(folder: MediaFolder, name: FileName, key: string | null, download?: Downloader) {
    try {
      // Without a key or a downloader nothing is fetched, and the empty result ends the attempt on
      // the next line.
      const bytes = key ? await download?.(key) : null;
      if (!bytes) return null;
      const path = space.prepareFile(folder, name);
      writeContent(path, bytes);
      return path;
    } catch (error) {
      warn("[TalyxStudio] a file could not be restored", { error });
      return null;
    }
  }

  // Takes a podcast's id alone for its one file, or with a segment's id for that segment, as in
  // p_0.wav. An MP3 is preferred when both exist.
  const findAudio = (...ids: string[]) =>
    space.findFile("podcasts", [...ids, "mp3"]) ?? space.findFile("podcasts", [...ids, "wav"]);

  async function resolveSegment(podcastId: string, segment: PodcastSegment, download?: Downloader) {
    const { id, audioS3Key } = segment;
    // This name is for a file still to be downloaded; the search below tries both extensions
    // whatever the key says.
    const name: FileName = [podcastId, id, audioS3Key?.endsWith(".wav") ? "wav" : "mp3"];
    const file = findAudio(podcastId, id) ?? (await fetchFile("podcasts", name, audioS3Key, download));
    // When nothing was found or fetched, the stored address stays as it was.
    return { ...segment, audioUri: file ?? segment.audioUri };
  }

  async function resolvePodcast(podcast: PodcastRecord, download?: Downloader): Promise<PodcastRecord> {
    if (podcast.segments.length === 0) {
      // Podcasts without segments have no storage key, so their file is only looked for and not
      // downloaded. An address already stored is kept.
      return podcast.audioUri || !podcast.hasAudio ? podcast : { ...podcast, audioUri: findAudio(podcast.id) };
    }
    const segments = podcast.segments.map((segment) => resolveSegment(podcast.id, segment, download));
    return { ...podcast, segments: await Promise.all(segments) };
  }

  async function resolveInfographic(item: InfographicRecord, download?: Downloader): Promise<InfographicRecord> {
    const name: FileName = [item.id, imageExtension(item.mimeType)];
    const imageUri = space.findFile("images", name) ?? (await fetchFile("images", name, item.imageS3Key, download));
    // Unlike a segment, a picture that is neither found nor fetched loses its stored address and
    // gets null.
    return { ...item, imageUri };
  }

  return {
    saveFlashcards: (sets: FlashcardSet[]) => space.writeJson("FLASHCARDS", sets),
    loadFlashcards: async () => readList(await space.readJson("FLASHCARDS"), readFlashcardSet),

    // Each segment is cut down to its known members before writing, so inline audio does not reach
    // the JSON store.
    savePodcasts: (podcasts: PodcastRecord[]) =>
      space.writeJson(
        "PODCASTS",
        podcasts.map((podcast) => ({ ...podcast, segments: podcast.segments.map(readSegment) })),
      ),
    /** With a downloader, audio that the device lacks is fetched first. */
    async loadPodcasts(download?: Downloader): Promise<PodcastRecord[]> {
      const podcasts = readList(await space.readJson("PODCASTS"), readPodcast);
      return Promise.all(podcasts.map((podcast) => resolvePodcast(podcast, download)));
    },
    savePodcastSegmentAudio: (podcastId: string, segmentId: string, base64: string, mimeType = "audio/mpeg") =>
      saveBase64File("podcasts", [podcastId, segmentId, audioExtension(mimeType)], base64),
    /** Its segments, its one file and its joined file. */
    deletePodcastAudio(podcastId: string): void {
      // Goes by the names in the folder and not by a record, so it needs no list of segments and
      // also catches files that no record mentions.
      for (const { name, isDirectory, uri } of listEntries(space.folderPath("podcasts"))) {
        // The character after the id must be "_" or ".", so deleting p1 leaves p12_0.mp3 alone.
        if (!isDirectory && (name.startsWith(`${podcastId}_`) || name.startsWith(`${podcastId}.`))) removeEntry(uri);
      }
    },

    saveInfographics: (infographics: InfographicRecord[]) => space.writeJson("INFOGRAPHICS", infographics),
    /** With a downloader, pictures that the device lacks are fetched first. */
    async loadInfographics(download?: Downloader): Promise<InfographicRecord[]> {
      const infographics = readList(await space.readJson("INFOGRAPHICS"), readInfographic);
      return Promise.all(infographics.map((item) => resolveInfographic(item, download)));
    },
    saveInfographicImage: (id: string, base64: string, mimeType = "") =>
      saveBase64File("images", [id, imageExtension(mimeType)], base64),
    // The picture's type is not known here, so both extensions are tried.
    deleteInfographicImage: (id: string) =>
      space.deleteFiles("images", [
        [id, "png"],
        [id, "jpg"],
      ]),
  };
}
