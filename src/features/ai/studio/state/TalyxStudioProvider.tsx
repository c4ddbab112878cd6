/*
 * Gathers the open notebook's study material, the state of its job and the actions on it into one
 * context value. The job and the actions come from the notebook's session, the lists from its
 * slots, and only the selected tab is state of this component. Without a notebook, idle actions
 * take the session's place, so consumers need no special case.
 */
import { type PropsWithChildren, useEffect, useState } from "react";
import { onIdentityEvent } from "@/backend/identity/identityEvents";
import { ignore } from "@/lib/errors";
import { warnAs } from "@/lib/log";
import { useStore } from "@/lib/store";
import { removePostedNotifications } from "@/platform/notifications";
import { useNotebooks } from "../../notebooks/NotebookContext";
import { useSlot } from "../../notebooks/useSlot";
import { NO_JOB, type StudioActions, studioSession } from "./studioSession";
import { flashcardsSlot, infographicsSlot, podcastsSlot } from "./studioSlots";
import { type StudioTab, TalyxStudioContext } from "./TalyxStudioContext";

/**
 * Creating resolves to null and the rest does nothing. As a constant it keeps its identity, so the
 * effect that depends on the actions does not run again at each render.
 */
const WITHOUT_NOTEBOOK: StudioActions = {
  clearError: ignore,
  createPodcast: async () => null,
  createFlashcards: async () => null,
  createInfographic: async () => null,
  deletePodcast: ignore,
  deleteFlashcardSet: ignore,
  deleteInfographic: ignore,
};

/** They name what the user had made. */
const removeReadyNotices = () =>
  removePostedNotifications().catch(warnAs("[TalyxStudio] the notifications could not be removed"));

export function TalyxStudioProvider({ children }: PropsWithChildren) {
  const { notebook } = useNotebooks();
  const session = notebook ? studioSession(notebook) : undefined;
  const actions = session?.actions ?? WITHOUT_NOTEBOOK;
  const job = useStore(session?.job, NO_JOB);
  const podcasts = useSlot(podcastsSlot);
  const flashcardSets = useSlot(flashcardsSlot);
  const infographics = useSlot(infographicsSlot);
  const [activeStudioTab, setActiveStudioTab] = useState<StudioTab>("podcasts");

  // The result of onIdentityEvent serves as the effect's cleanup. The removal is not awaited, as
  // it logs its own failure.
  useEffect(() => onIdentityEvent((event) => event === "signedOut" && void removeReadyNotices()), []);

  // On leaving rather than on entering, so that a job that failed in the user's absence is still reported.
  useEffect(() => actions.clearError, [actions]);

  const value = { ...job, ...actions, podcasts, flashcardSets, infographics, activeStudioTab, setActiveStudioTab };
  return <TalyxStudioContext value={value}>{children}</TalyxStudioContext>;
}
