/*
 * Turns the service's answers into stored records. For each kind it settles an id, writes any
 * media to the device, puts the record first in its notebook's list and posts a notification.
 * Uploads and notifications run on without being awaited, and their failures are only logged, so
 * neither can undo an item that is already in the list.
 */
import type { GeneratedFlashcards } from "@/backend/ai/flashcards";
import type { GeneratedInfographic, InfographicRequest } from "@/backend/ai/infographic";
import type { GeneratedPodcast, GeneratedSegment } from "@/backend/ai/podcast";
import { warn, warnAs } from "@/lib/log";
import { recordOf } from "@/lib/looseValues";
import type { NotificationData } from "@/navigation/notificationRoutes";
import { postNotification } from "@/platform/notifications";
import type { Notebook } from "../../notebooks/notebook";
import type { FlashcardSet, InfographicRecord, PodcastRecord, PodcastSegment } from "../../storage/studioRecords";
import { fileSafeId, infographicTitle, JOB_FAILURES, withFirst } from "./jobRules";
import { uploadImage, uploadSegments } from "./mediaUploads";
import { flashcardsSlot, infographicsSlot, podcastsSlot } from "./studioSlots";

// What each kind of job does with the answer of the service.

/** The tap may come while another notebook is open, so the notification names its own. */
function announceReady(notebook: Notebook, title: string, body: string, screen: string, id: string) {
  const data: NotificationData = { screen, screenParams: { id, notebookId: notebook.id } };
  postNotification({ title, body, data }).catch(warnAs("[TalyxStudio] the notification could not be posted"));
}

/**
 * Writes each segment's audio to the device and returns the records that point to the files. A
 * segment without audio gets a null address and keeps its text.
 */
function saveSegments({ storage }: Notebook, podcastId: string, segments: GeneratedSegment[]): PodcastSegment[] {
  try {
    return segments.map(({ id: givenId, speaker, text, audioBase64 }, index) => {
      // An unfit id gives way to the segment's position, such as "2" for the third.
      const id = fileSafeId(givenId, String(index));
      const audioUri = audioBase64 ? storage.savePodcastSegmentAudio(podcastId, id, audioBase64) : null;
      return { id, speaker, text, audioUri, audioS3Key: null };
    });
  } catch (error) {
    warn("[TalyxStudio] the podcast could not be stored", { error });
    // If the third file fails, the first two are already written, so the podcast's audio is
    // removed as a whole. The error then goes on to end the job before a record exists.
    storage.deletePodcastAudio(podcastId);
    throw error;
  }
}

export function keepPodcast(
  notebook: Notebook,
  answer: GeneratedPodcast,
  request: { title?: string; duration?: string },
) {
  const { podcastId, script, transcript, hasAudio, segments } = answer;
  // A transcript, audio or the text of a single segment is enough to keep the answer; only one
  // with none of these fails.
  if (!transcript && !hasAudio && !segments.some(({ text }) => text)) throw new Error(JOB_FAILURES.podcast);

  const now = new Date();
  const id = fileSafeId(podcastId, `podcast_${now.getTime()}`);
  // An empty title is replaced by one with the date, while the duration falls back to "short" only
  // when it is missing. The audio is saved while this record is being built, so a storage failure
  // leaves the list untouched.
  const podcast: PodcastRecord = {
    id,
    title: request.title || `Podcast ${now.toLocaleDateString("es-MX")}`,
    script,
    transcript,
    duration: request.duration ?? "short",
    hasAudio,
    segments: saveSegments(notebook, id, segments),
    createdAt: now.getTime(),
  };
  // The record must be in the list before the upload ends, because the upload patches keys into an
  // existing record and adds none.
  podcastsSlot.of(notebook).update(withFirst(podcast));
  uploadSegments(notebook, podcastsSlot.of(notebook), podcast).catch(
    warnAs("[TalyxStudio] the podcast could not be uploaded"),
  );
  announceReady(notebook, "Podcast listo 🎙️", podcast.title, "TalyxPodcast", id);
  return podcast;
}

/** The headers that tell which of the service's hosts answered. Any other may hold a cookie or a token. */
const TRACED_HEADERS = [
  "x-vercel-id",
  "x-vercel-cache",
  "x-vercel-execution-region",
  "x-matched-path",
  "server",
  "content-type",
];

/**
 * Logs what is known of the failure and throws the same error on, so the caller still sees it. The
 * return type never tells the compiler that nothing comes back.
 */
export function logFlashcardsFailure(error: unknown): never {
  const { status, isAuthError, responseHeaders } = recordOf(error);
  // Headers are picked by their exact lower-case names, and each becomes a field of its own in the
  // log entry.
  const trace = Object.fromEntries(TRACED_HEADERS.map((header) => [header, recordOf(responseHeaders)[header]]));
  warn("[TalyxStudio] createFlashcards failed", { status, isAuthError, ...trace, error });
  throw error;
}

/**
 * Cards have no media, so there is nothing to save as a file or to upload. The time is set after
 * the spread, so the device's clock decides even if the answer carries a createdAt.
 */
export function keepFlashcards(notebook: Notebook, { setId, ...cards }: GeneratedFlashcards) {
  const set: FlashcardSet = { id: setId, ...cards, createdAt: Date.now() };
  flashcardsSlot.of(notebook).update(withFirst(set));
  announceReady(notebook, "Flashcards listas 🃏", `${set.count} tarjetas generadas`, "TalyxFlashcards", set.id);
  return set;
}

/** An answer without a picture is kept too, but not announced. */
export function keepInfographic(
  notebook: Notebook,
  { infographicId, imageBase64, mimeType, description }: GeneratedInfographic,
  request: InfographicRequest & { title?: string },
) {
  const now = new Date();
  const id = fileSafeId(infographicId, `infographic_${now.getTime()}`);
  // The answer's description is placed after the request's fields, so it wins over one of the same
  // name there when the title is chosen. The picture is written to the device before the record
  // enters the list.
  const infographic: InfographicRecord = {
    id,
    title: infographicTitle({ ...request, description }, now),
    description,
    imageUri: imageBase64 ? notebook.storage.saveInfographicImage(id, imageBase64, mimeType) : null,
    imageS3Key: null,
    mimeType,
    createdAt: now.getTime(),
  };
  infographicsSlot.of(notebook).update(withFirst(infographic));
  // A null address means that no picture came, so there is nothing to upload or announce; the
  // record is still returned.
  if (infographic.imageUri) {
    uploadImage(notebook, infographicsSlot.of(notebook), infographic).catch(
      warnAs("[TalyxStudio] the infographic could not be uploaded"),
    );
    announceReady(notebook, "Infografía lista 📊", infographic.title, "TalyxInfographic", id);
  }
  return infographic;
}
