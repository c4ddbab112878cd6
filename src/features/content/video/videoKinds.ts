import { getProduct, getSurgery, getTalk } from "@/backend/generated/operations/content";
import { type AuthMode, getClient } from "@/backend/graphql/client";
import type { RecordOf } from "@/backend/graphql/typedDocument";
import type { DownloadFolder } from "@/features/downloads/downloadItem";

export type VideoKind = "Surgery" | "Talk" | "Webinar";

export type VideoItem = RecordOf<typeof getSurgery> | RecordOf<typeof getTalk> | RecordOf<typeof getProduct>;

type Fetch = (id: string, authMode: AuthMode) => Promise<VideoItem | null>;

const fetchSurgery: Fetch = async (id, authMode) =>
  (await getClient().graphql({ query: getSurgery, variables: { id }, authMode })).data.getSurgery;

const fetchTalk: Fetch = async (id, authMode) =>
  (await getClient().graphql({ query: getTalk, variables: { id }, authMode })).data.getTalk;

const fetchWebinar: Fetch = async (id, authMode) =>
  (await getClient().graphql({ query: getProduct, variables: { id }, authMode })).data.getProduct;

type Traits = {
  fetch: Fetch;
  folder: DownloadFolder;
  /** A guest gets recommendations too, and signing in reads nothing of the item again. */
  sameForGuests: boolean;
  /** Otherwise the author line is the item's `doctor` text. */
  creditsTeachers: boolean;
  hasAudioMode: boolean;
};

export const VIDEO_KINDS: Record<VideoKind, Traits> = {
  Surgery: { fetch: fetchSurgery, folder: "qx/", sameForGuests: true, creditsTeachers: true, hasAudioMode: false },
  Talk: { fetch: fetchTalk, folder: "pm/", sameForGuests: false, creditsTeachers: true, hasAudioMode: false },
  Webinar: { fetch: fetchWebinar, folder: "sa/", sameForGuests: false, creditsTeachers: false, hasAudioMode: true },
};
