import type { PodcastProgressNotice } from "@/backend/ai/podcast";
import { uniqueById } from "@/lib/lists";
import { isSafeSegment } from "@/lib/safePath";

export type JobKind = "podcast" | "flashcards" | "infographic";

export const JOB_FAILURES: Record<JobKind, string> = {
  podcast: "No pudimos generar el podcast. Inténtalo de nuevo.",
  flashcards: "No pudimos generar las flashcards. Inténtalo de nuevo.",
  infographic: "No pudimos generar la infografía. Inténtalo de nuevo.",
};

/** Each field is there once an event has set it. */
export interface PodcastProgress {
  stage?: string;
  total?: number;
  completed?: number;
}

export function advanceProgress(progress: PodcastProgress | null, notice: PodcastProgressNotice): PodcastProgress {
  switch (notice.type) {
    case "status":
      return { ...progress, stage: notice.stage };
    case "script":
      return { ...progress, stage: "synthesizing", total: notice.total };
    case "segment":
      return { ...progress, total: notice.total, completed: (progress?.completed ?? 0) + 1 };
  }
}

/** The service's ids become file names and storage keys, so one that could lead elsewhere gives way to our own. */
export const fileSafeId = (id: string, own: string) => (isSafeSegment(id) && !/\.\.|[?#]/.test(id) ? id : own);

const LONGEST_TITLE = 80;

export function infographicTitle(
  { title = "", description, noteContent }: { title?: string; description: string; noteContent: string },
  now: Date,
): string {
  const firstShortLine = noteContent
    .split(/[\r\n]+/)
    .map((line) => line.replace(/^[#\-*>\s]+/, "").trim())
    .find((line) => line !== "" && line.length <= LONGEST_TITLE);
  const today = now.toLocaleDateString("es-MX", { day: "numeric", month: "short" });
  return title.trim() || description.trim() || firstShortLine || `Infografía ${today}`;
}

type Item = { id: string };

export const withFirst =
  <T extends Item>(item: T) =>
  (list: T[]) =>
    uniqueById([item, ...list]);

export const without =
  (id: string) =>
  <T extends Item>(list: T[]) =>
    list.filter((item) => item.id !== id);

/** Changes each item that has a counterpart of the same id, and neither adds nor removes any. */
export function patchById<T extends Item, Patch extends Item>(
  list: T[],
  patches: Patch[],
  apply: (item: T, patch: Patch) => T,
): T[] {
  return list.map((item) => {
    const patch = patches.find(({ id }) => id === item.id);
    return patch ? apply(item, patch) : item;
  });
}
