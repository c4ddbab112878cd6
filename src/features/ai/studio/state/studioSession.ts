import { toTalyxUserMessage } from "@/backend/ai/errorWording";
import type { PodcastProgressNotice } from "@/backend/ai/podcast";
import { createStore } from "@/lib/store";
import { type Notebook, perNotebook } from "../../notebooks/notebook";
import { advanceProgress, JOB_FAILURES, type JobKind, type PodcastProgress, without } from "./jobRules";
import { startKeepAlive, stopKeepAlive } from "./keepAlive";
import { makeFlashcards, makeInfographic, makePodcast } from "./studioJobs";
import { flashcardsSlot, infographicsSlot, podcastsSlot } from "./studioSlots";

export interface JobState {
  /** The kind of the job that is running. While it is set, no other starts. */
  generating: JobKind | null;
  podcastProgress: PodcastProgress | null;
  /** What went wrong with the last job. */
  error: string | null;
}

export const NO_JOB: JobState = { generating: null, podcastProgress: null, error: null };

type PodcastOptions = { title?: string; style?: string; duration?: string; useElevenLabs?: boolean };
type FlashcardOptions = { count?: number; difficulty?: string };
type InfographicOptions = { title?: string; template?: string; colorScheme?: string; aspectRatio?: string };

function createStudioSession(notebook: Notebook) {
  const { storage, cloud } = notebook;
  const job = createStore(NO_JOB);
  const set = (changes: Partial<JobState>) => job.set({ ...job.get(), ...changes });

  /** Gives null when another job is running or this one fails. */
  async function run<Item>(kind: JobKind, steps: () => Promise<Item | null>): Promise<Item | null> {
    if (job.get().generating) return null;
    job.set({ ...NO_JOB, generating: kind });
    try {
      await startKeepAlive();
      return await steps();
    } catch (failure) {
      set({ error: toTalyxUserMessage(failure, JOB_FAILURES[kind]) });
      return null;
    } finally {
      stopKeepAlive();
      set({ generating: null, podcastProgress: null });
    }
  }

  const onProgress = (notice: PodcastProgressNotice) =>
    set({ podcastProgress: advanceProgress(job.get().podcastProgress, notice) });

  const actions = {
    clearError: () => set({ error: null }),

    createPodcast: (noteContent: string, options?: PodcastOptions) =>
      run("podcast", () => makePodcast(notebook, { ...options, noteContent, onProgress })),

    createFlashcards: (noteContent: string, options?: FlashcardOptions) =>
      run("flashcards", () => makeFlashcards(notebook, { ...options, noteContent })),

    createInfographic: (noteContent: string, options?: InfographicOptions) =>
      run("infographic", async () => {
        const infographic = await makeInfographic(notebook, { ...options, noteContent });
        if (!infographic?.imageUri) set({ error: JOB_FAILURES.infographic });
        return infographic;
      }),

    // Saving a list only merges it into the cloud's, so a delete is sent there on its own. Uploaded media stay.

    deletePodcast(id: string): void {
      podcastsSlot.of(notebook).update(without(id));
      void cloud.removeFromCloudList("podcasts", id);
      storage.deletePodcastAudio(id);
    },

    deleteFlashcardSet(id: string): void {
      flashcardsSlot.of(notebook).update(without(id));
      void cloud.removeFromCloudList("flashcards", id);
    },

    deleteInfographic(id: string): void {
      infographicsSlot.of(notebook).update(without(id));
      void cloud.removeFromCloudList("infographics", id);
      storage.deleteInfographicImage(id);
    },
  };

  return { job, actions };
}

/** A notebook's running job, which goes on while another notebook is open. */
export const studioSession = perNotebook(createStudioSession);

export type StudioActions = ReturnType<typeof createStudioSession>["actions"];
