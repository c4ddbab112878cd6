/*
 * Runs a notebook's AI jobs one at a time and publishes their state in a store. Each create action
 * hands two steps to one runner: asking the service, and keeping the answer in the notebook. The
 * runner marks the job as started, has the asker receive the answer, and releases the job at the
 * end, leaving any error in place for display. Delete actions bypass the runner and change the
 * lists directly, so they also work during a job.
 */
import { toTalyxUserMessage } from "@/backend/ai/errorWording";
import { generateFlashcards } from "@/backend/ai/flashcards";
import { generateInfographic } from "@/backend/ai/infographic";
import { generatePodcast, type PodcastProgressNotice } from "@/backend/ai/podcast";
import { createStore } from "@/lib/store";
import { createAsker } from "../../notebooks/asker";
import { type Notebook, perNotebook } from "../../notebooks/notebook";
import { advanceProgress, JOB_FAILURES, type JobKind, type PodcastProgress, without } from "./jobRules";
import { startKeepAlive, stopKeepAlive } from "./keepAlive";
import { keepFlashcards, keepInfographic, keepPodcast, logFlashcardsFailure } from "./studioJobs";
import { flashcardsSlot, infographicsSlot, podcastsSlot } from "./studioSlots";

export interface JobState {
  /** The kind of the job that is running. While it is set, no other starts. */
  generating: JobKind | null;
  /**
   * Set by progress notices while a podcast is generated, and null again at the start and end of
   * each job.
   */
  podcastProgress: PodcastProgress | null;
  /** What went wrong with the last job. */
  error: string | null;
}

/**
 * The idle state. It is also spread into the state of a starting job, which wipes the error of the
 * previous one.
 */
export const NO_JOB: JobState = { generating: null, podcastProgress: null, error: null };

type PodcastOptions = { title?: string; style?: string; duration?: string; useElevenLabs?: boolean };
type FlashcardOptions = { count?: number; difficulty?: string };
type InfographicOptions = { title?: string; template?: string; colorScheme?: string; aspectRatio?: string };

function createStudioSession(notebook: Notebook) {
  const asker = createAsker(notebook);
  const job = createStore(NO_JOB);

  /** Gives null when another job is running, when this one fails, and when its notebook is gone by its end. */
  async function run<Answer, Item>(kind: JobKind, ask: () => Promise<Answer>, keep: (answer: Answer) => Item) {
    // No await may come between this check and the next line, or two calls made together could
    // both pass.
    if (job.get().generating) return null;
    job.set({ ...NO_JOB, generating: kind });
    // The service is asked only after the keep-alive has started. A failure becomes the job's
    // error, worded for the user with the text for its kind to fall back on.
    const item = await asker.receive(startKeepAlive().then(ask), keep, (failure) =>
      job.merge({ error: toTalyxUserMessage(failure, JOB_FAILURES[kind]) }),
    );
    stopKeepAlive();
    // Merging instead of setting NO_JOB preserves an error that was recorded during the job.
    job.merge({ generating: null, podcastProgress: null });
    return item;
  }

  // Each notice is worked into the progress so far, so it has to read the store at the time it
  // arrives.
  const onProgress = (notice: PodcastProgressNotice) =>
    job.merge({ podcastProgress: advanceProgress(job.get().podcastProgress, notice) });

  const actions = {
    clearError: () => job.merge({ error: null }),

    createPodcast: (noteContent: string, options: PodcastOptions = {}) =>
      run(
        "podcast",
        () => generatePodcast({ ...options, noteContent, onProgress }),
        (answer) => keepPodcast(notebook, answer, options),
      ),

    createFlashcards: (noteContent: string, options?: FlashcardOptions) =>
      run(
        "flashcards",
        () => generateFlashcards({ ...options, noteContent }).catch(logFlashcardsFailure),
        (answer) => keepFlashcards(notebook, answer),
      ),

    createInfographic: (noteContent: string, options?: InfographicOptions) =>
      run(
        "infographic",
        () => generateInfographic({ ...options, noteContent }),
        (answer) => {
          // This job both reports an error and yields an item: the record is kept without its
          // picture, and the error outlasts the end of the run.
          if (!answer.imageBase64) job.merge({ error: JOB_FAILURES.infographic });
          return keepInfographic(notebook, answer, { ...options, noteContent });
        },
      ),

    // Uploaded media stay.
    deletePodcast: (id: string) => podcastsSlot.of(notebook).update(without(id)),
    deleteFlashcardSet: (id: string) => flashcardsSlot.of(notebook).update(without(id)),
    deleteInfographic: (id: string) => infographicsSlot.of(notebook).update(without(id)),
  };

  return { job, actions };
}

/** A notebook's running job, which goes on while another notebook is open. */
export const studioSession = perNotebook(createStudioSession);

export type StudioActions = ReturnType<typeof createStudioSession>["actions"];
