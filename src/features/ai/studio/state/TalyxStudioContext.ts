import { createContext, use } from "react";
import type { FlashcardSet, InfographicRecord, PodcastRecord } from "../../storage/studioRecords";
import type { JobState, StudioActions } from "./studioSession";

export type StudioTab = "podcasts" | "flashcards" | "infographics";

/** The active notebook's study material. A job puts its item first in its list. */
export interface TalyxStudio extends JobState, StudioActions {
  podcasts: PodcastRecord[];
  flashcardSets: FlashcardSet[];
  infographics: InfographicRecord[];
  /** Stays through changes of pane and of notebook. */
  activeStudioTab: StudioTab;
  setActiveStudioTab: (tab: StudioTab) => void;
}

export const TalyxStudioContext = createContext<TalyxStudio | null>(null);

export function useTalyxStudio(): TalyxStudio {
  const studio = use(TalyxStudioContext);
  if (!studio) throw new Error("useTalyxStudio needs a TalyxStudioProvider above it");
  return studio;
}
