/*
 * Gives the components below one shared download store, and turns its state and actions into the
 * functions that screens call. The provider creates the store and scans for downloads already on
 * the device; each download function builds a job and has the store run it.
 */
import { createContext, type PropsWithChildren, use, useEffect, useState } from "react";
import { runDeferred } from "@/lib/runDeferred";
import { useStore } from "@/lib/store";
import type { SlateNode } from "@/ui/richText/slate";
import { type Downloadable, type DownloadFolder, KIND_OF_FOLDER } from "./downloadItem";
import { articleJob, lessonJob, quizJob, videoJob } from "./downloadJobs";
import { createDownloadStore } from "./downloadStore";

const DownloadContext = createContext<ReturnType<typeof createDownloadStore> | null>(null);

/** Downloads belong to the device, so they outlast a sign-out. */
export function DownloadProvider({ children }: PropsWithChildren) {
  // Passed as an initializer, so re-renders keep the same store.
  const [store] = useState(createDownloadStore);
  // The cancel function serves as the effect's cleanup, for a provider that unmounts before the
  // scan has begun.
  useEffect(() => runDeferred(store.scan).cancel, [store]);
  return <DownloadContext value={store}>{children}</DownloadContext>;
}

/** The four downloads never reject: each shows its own failure. */
export function useDownloads() {
  const store = use(DownloadContext);
  if (!store) throw new Error("useDownloads needs a DownloadProvider above it");
  const state = useStore(store);
  return {
    ...state,
    // Callers give a folder such as "qx/", and the table turns it into the kind "qx".
    downloadVideo: (product: Downloadable, folder: DownloadFolder) =>
      store.run(videoJob(product, KIND_OF_FOLDER[folder])),
    downloadLessonVideo: (course: Downloadable, lesson: Downloadable, moduleIndex: number) =>
      store.run(lessonJob(course, lesson, moduleIndex)),
    downloadArticle: (article: Downloadable, content: SlateNode[] | null | undefined) =>
      store.run(articleJob(article, content)),
    downloadDx: (quiz: Downloadable) => store.run(quizJob(quiz)),
    removeDownload: store.remove,
  };
}
