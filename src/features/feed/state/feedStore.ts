import { getFreeSurgery } from "@/backend/catalog/catalogLists";
import { getPlaylists } from "@/backend/catalog/playlistLists";
import { publishedPages } from "@/backend/catalog/publishedPages";
import { getSpotifyPodcast } from "@/backend/podcasts/podcastEpisodes";
import { settings } from "@/backend/settings/settings";
import { ignore } from "@/lib/errors";
import {
  buildArrayCollection,
  buildCollection,
  type FeedCollections,
  type FeedState,
  mergeEpisodes,
  STARTING_FEED,
} from "./feedState";
import { readStoredFeed, writeStoredFeed } from "./storedFeed";

const FIRST_PAGE = { limit: 20 };

const orNull = <Result>(request: Promise<Result>) => request.catch(() => null);

/** The feed's collections and the ways they change. It lives outside React, so a load always sees the current state. */
export function createFeedStore(now: () => number = Date.now) {
  let state = STARTING_FEED;
  let runningLoad: Promise<void> | null = null;
  const listeners = new Set<() => void>();

  function apply(changes: Partial<FeedState>) {
    state = { ...state, ...changes };
    for (const listener of listeners) listener();
  }

  async function load() {
    const catalog = Promise.all([
      getFreeSurgery(),
      orNull(publishedPages.surgeries(FIRST_PAGE)),
      orNull(publishedPages.courses(FIRST_PAGE)),
      orNull(publishedPages.talks(FIRST_PAGE)),
      orNull(publishedPages.webinars(FIRST_PAGE)),
      orNull(publishedPages.quizzes(FIRST_PAGE)),
    ]);
    // Started now, but applied later: the first screenful does not wait for them.
    const extras = Promise.all([
      orNull(getPlaylists()),
      ...settings.podcasts.showIds.map((id) => orNull(getSpotifyPodcast(id))),
    ]);

    const [freeSurgery, surgeries, courses, talks, webinars, quizzes] = await catalog;
    const unreachable = [surgeries, courses, talks, webinars, quizzes].every((page) => page === null);
    apply({
      freeSurgery: buildArrayCollection(state.freeSurgery, freeSurgery, unreachable),
      surgeries: buildCollection(state.surgeries, surgeries),
      courses: buildCollection(state.courses, courses),
      talks: buildCollection(state.talks, talks),
      webinars: buildCollection(state.webinars, webinars),
      quizzes: buildCollection(state.quizzes, quizzes),
      lastFetchedAt: now(),
    });

    const [playlists, ...shows] = await extras;
    apply({
      playlists: buildCollection(state.playlists, playlists),
      podcasts: buildArrayCollection(state.podcasts, mergeEpisodes(shows), unreachable),
      lastFetchedAt: now(),
    });
    // Storing what is left from earlier would give it a fresh time, and it would never grow old.
    if (!unreachable) await writeStoredFeed(state, now());
  }

  return {
    getState: () => state,

    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },

    /** Fills what no load has filled yet from the stored copy. */
    async restore(): Promise<void> {
      const stored = Object.entries((await orNull(readStoredFeed(now()))) ?? {});
      const current: Record<string, unknown> = state;
      const untouched: Record<string, unknown> = STARTING_FEED;
      apply(Object.fromEntries(stored.filter(([name]) => current[name] === untouched[name])));
    },

    /** Reloads every collection, or joins the reload that is running. Never fails. */
    fetchFeedData(): Promise<void> {
      runningLoad ??= load()
        .catch(ignore)
        .finally(() => {
          runningLoad = null;
        });
      return runningLoad;
    },

    async fetchQxFeedData(): Promise<void> {
      const page = await orNull(publishedPages.surgeries(FIRST_PAGE));
      if (page) apply({ surgeries: buildCollection(state.surgeries, page) });
    },

    createSetter<Name extends keyof FeedCollections>(name: Name) {
      return (change: (current: FeedCollections[Name]) => FeedCollections[Name]) => {
        const collections: FeedCollections = state;
        apply({ [name]: change(collections[name]) });
      };
    },
  };
}
