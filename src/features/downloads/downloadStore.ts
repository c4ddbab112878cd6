import { warn, warnAs } from "@/lib/log";
import { createStore } from "@/lib/store";
import { showAlert } from "@/platform/dialogs";
import { removePartialDownloads } from "@/platform/files/download";
import { deleteFileOrDirectory } from "@/platform/files/localFiles";
import { pathOf } from "./downloadFiles";
import type { DownloadItem, DownloadMaps, DownloadPlace } from "./downloadItem";
import { findDownload, NO_DOWNLOADS, withDownload, withoutDownload } from "./downloadMaps";
import { scanCourses, scanSingleItems } from "./scanDownloads";

export type DownloadState = {
  products: DownloadMaps;
  /** True until the start scan of everything but the courses has ended. */
  loading: boolean;
  loadingCourses: boolean;
};

/** What a running download may do to its item. */
export type Transfer = {
  path: string;
  signal: AbortSignal;
  /** Merges fields into the item's entry, or into that at another place. Does nothing once the item was removed. */
  setProduct: (fields: Partial<DownloadItem>, place?: DownloadPlace) => void;
};

export type DownloadJob = {
  place: DownloadPlace;
  title: string;
  subtitle?: string;
  /** For a lesson. */
  courseTitle?: string;
  failureMessage: string;
  /** Writes the item's files. A failure rejects. */
  transfer: (transfer: Transfer) => Promise<void>;
};

/** The maps with a new download listed, or null when its id cannot be a path. */
function withStarted(maps: DownloadMaps, { place, title, subtitle, courseTitle = "" }: DownloadJob) {
  const { kind, id, lesson } = place;
  const path = pathOf(place);
  const ownerPath = pathOf({ kind, id });
  if (path === null || ownerPath === null) return null;

  const entry: DownloadItem = { id, type: kind, title, subtitle, fatherPath: path, progress: 0, downloaded: false };
  if (lesson === undefined) return { path, maps: withDownload(maps, place, entry) };

  // A course has no progress of its own: each of its lessons shows theirs.
  const newCourse = { id, type: kind, title: courseTitle, fatherPath: ownerPath, progress: 1, downloaded: true };
  const withCourse = withDownload(maps, { kind, id }, findDownload(maps, { kind, id }) ?? newCourse);
  return {
    path,
    maps: withDownload(withCourse, place, { ...entry, id: lesson, type: "lesson", fatherType: "courses" }),
  };
}

/** The list of offline copies and the downloads under way. The files on the device are its only lasting state. */
export function createDownloadStore() {
  const { get, merge, subscribe } = createStore<DownloadState>({
    products: NO_DOWNLOADS,
    loading: true,
    loadingCourses: true,
  });
  const running = new Map<AbortController, string>();

  const setProducts = (products: DownloadMaps) => merge({ products });

  /** Takes an item off the list, ends its download and deletes its files. Rejects when they cannot be deleted. */
  async function remove(place: DownloadPlace): Promise<void> {
    const removal = withoutDownload(get().products, place);
    if (!removal) return;
    setProducts(removal.maps);
    for (const [controller, path] of running) if (`${path}/`.startsWith(`${removal.path}/`)) controller.abort();
    await deleteFileOrDirectory(removal.path);
  }

  /** Never rejects: a failure is shown to the user and leaves neither entry nor files. */
  async function run(job: DownloadJob): Promise<void> {
    if (findDownload(get().products, job.place)) return;
    const started = withStarted(get().products, job);
    if (!started) return showAlert(job.failureMessage);

    const controller = new AbortController();
    const { signal } = controller;
    const setProduct: Transfer["setProduct"] = (fields, place = job.place) => {
      const entry = findDownload(get().products, place);
      if (entry && !signal.aborted) setProducts(withDownload(get().products, place, { ...entry, ...fields }));
    };

    running.set(controller, started.path);
    setProducts(started.maps);
    try {
      await job.transfer({ path: started.path, signal, setProduct });
      setProduct({ progress: 1, downloaded: true });
    } catch (error) {
      if (signal.aborted) return;
      warn("[downloads] a download failed", { error });
      showAlert(job.failureMessage);
      await remove(job.place).catch(warnAs("[downloads] a failed download could not be removed"));
    } finally {
      running.delete(controller);
    }
  }

  async function scan(): Promise<void> {
    await Promise.all([
      scanSingleItems().then((maps) => merge({ products: { ...get().products, ...maps }, loading: false })),
      scanCourses().then((courses) => merge({ products: { ...get().products, courses }, loadingCourses: false })),
    ]);
    removePartialDownloads();
  }

  return { get, subscribe, scan, run, remove };
}
