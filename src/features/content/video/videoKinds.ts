import { fetchSurgery, fetchTalk, fetchWebinar, type VideoItem } from "@/backend/catalog/items";
import type { AuthMode } from "@/backend/graphql/client";
import type { DownloadFolder } from "@/features/downloads/downloadItem";

export type VideoKind = "Surgery" | "Talk" | "Webinar";

type Traits = {
  read: (id: string, authMode: AuthMode) => Promise<VideoItem | null>;
  folder: DownloadFolder;
  /** A guest gets recommendations too, and signing in reads nothing of the item again. */
  sameForGuests: boolean;
  /** Otherwise the author line is the item's `doctor` text. */
  creditsTeachers: boolean;
  hasAudioMode: boolean;
};

export const VIDEO_KINDS: Record<VideoKind, Traits> = {
  Surgery: { read: fetchSurgery, folder: "qx/", sameForGuests: true, creditsTeachers: true, hasAudioMode: false },
  Talk: { read: fetchTalk, folder: "pm/", sameForGuests: false, creditsTeachers: true, hasAudioMode: false },
  Webinar: { read: fetchWebinar, folder: "sa/", sameForGuests: false, creditsTeachers: false, hasAudioMode: true },
};
