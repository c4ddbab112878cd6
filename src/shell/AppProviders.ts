/*
 * Wraps the app in its shared state by nesting one provider inside another. The order of the list
 * is the order of nesting, so moving an entry up takes it out of reach of the providers it used to
 * sit within.
 */
import { type ComponentType, createElement, type PropsWithChildren, type ReactNode } from "react";
import { TalyxChatProvider } from "@/features/ai/chat/state/TalyxChatProvider";
import { NotebookProvider } from "@/features/ai/notebooks/NotebookProvider";
import { TalyxPatientProvider } from "@/features/ai/patient/state/TalyxPatientProvider";
import { TalyxDocumentsProvider } from "@/features/ai/sources/state/TalyxDocumentsProvider";
import { TalyxStudioProvider } from "@/features/ai/studio/state/TalyxStudioProvider";
import { DownloadProvider } from "@/features/downloads/DownloadProvider";
import { FeedProvider } from "@/features/feed/state/FeedContext";
import { DailyChallengeProvider } from "@/features/gamification/daily/DailyChallengeProvider";
import { StreakProvider } from "@/features/gamification/streak/StreakProvider";
import { ModalProvider } from "@/navigation/ModalContext";
import { UserProvider } from "@/session/UserProvider";

/** The state that lives as long as the app, outermost first. Each may read those before it. */
const PROVIDERS: ComponentType<PropsWithChildren>[] = [
  UserProvider,
  StreakProvider,
  DailyChallengeProvider,
  FeedProvider,
  DownloadProvider,
  ModalProvider,
  NotebookProvider,
  TalyxChatProvider,
  TalyxDocumentsProvider,
  TalyxStudioProvider,
  TalyxPatientProvider,
];

/**
 * Building starts from the last entry: for a list of A and B, the children go into B, and that
 * goes into A. The list is fixed, so redrawing keeps the same tree and the providers keep their
 * state.
 */
export function AppProviders({ children }: PropsWithChildren) {
  return PROVIDERS.reduceRight<ReactNode>((inner, Provider) => createElement(Provider, null, inner), children);
}
