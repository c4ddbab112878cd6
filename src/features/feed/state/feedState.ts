import type {
  FreeSurgery,
  ListedCourse,
  ListedProduct,
  ListedQuiz,
  ListedSurgery,
  ListedTalk,
} from "@/backend/catalog/catalogLists";
import type { ListedPlaylist } from "@/backend/catalog/playlistLists";
import type { PagedResult, PageToken } from "@/backend/graphql/paging";
import type { PodcastEpisode } from "@/backend/podcasts/podcastEpisodes";

export type FeedCollection<Item> = {
  data: Item[];
  /** How many items the last load gave. Pages appended since do not count. */
  total: number;
  nextToken?: PageToken;
  /** True until the stored copy or a load has given the collection a value. */
  loading: boolean;
  /** No load has succeeded yet, so the empty `data` says nothing. */
  failed?: boolean;
};

export type FeedItems = {
  freeSurgery: FreeSurgery;
  surgeries: ListedSurgery;
  courses: ListedCourse;
  talks: ListedTalk;
  webinars: ListedProduct;
  quizzes: ListedQuiz;
  playlists: ListedPlaylist;
  podcasts: PodcastEpisode;
};

export type FeedCollections = { [Name in keyof FeedItems]: FeedCollection<FeedItems[Name]> };
export type FeedState = FeedCollections & { lastFetchedAt: number | null };

const STARTING = { data: [], total: 0, loading: true };

export const STARTING_FEED: FeedState = {
  freeSurgery: STARTING,
  surgeries: STARTING,
  courses: STARTING,
  talks: STARTING,
  webinars: STARTING,
  quizzes: STARTING,
  playlists: STARTING,
  podcasts: STARTING,
  lastFetchedAt: null,
};

/** What a collection becomes after a request, whose page is null when it failed. */
export function buildCollection<Item>(
  current: FeedCollection<Item>,
  page: PagedResult<Item> | null,
): FeedCollection<Item> {
  if (!page) return fallbackCollection(current);
  return { data: page.data, total: page.data.length, nextToken: page.nextToken, loading: false };
}

/** For the services that report a failure as an empty list: without a backend, that is what an empty one means. */
export function buildArrayCollection<Item>(current: FeedCollection<Item>, list: Item[] | null, unreachable: boolean) {
  const failed = list === null || (unreachable && list.length === 0);
  return buildCollection(current, failed ? null : { data: list, nextToken: null });
}

function fallbackCollection<Item>(current: FeedCollection<Item>): FeedCollection<Item> {
  return current.loading ? { data: [], total: 0, nextToken: null, loading: false, failed: true } : current;
}

/** The episodes of the shows that answered, newest first, or null when none did. */
export function mergeEpisodes(shows: (PodcastEpisode[] | null)[]): PodcastEpisode[] | null {
  if (shows.every((episodes) => episodes === null)) return null;
  return shows
    .flatMap((episodes) => episodes ?? [])
    .sort((a, b) => Date.parse(b.release_date) - Date.parse(a.release_date));
}
