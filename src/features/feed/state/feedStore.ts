import { getFreeSurgery } from "@/backend/catalog/catalogLists";
import { getPlaylists } from "@/backend/catalog/playlistLists";
import { publishedPages } from "@/backend/catalog/publishedPages";
import { getSpotifyPodcast } from "@/backend/podcasts/podcastEpisodes";
import { settings } from "@/backend/settings/settings";
import { ignore } from "@/lib/errors";
import { createStore } from "@/lib/store";
import { buildArrayCollection, buildCollection, type FeedCollections, mergeEpisodes, STARTING_FEED } from "./feedState";
import { readStoredFeed, writeStoredFeed } from "./storedFeed";

const FIRST_PAGE = { limit: 20 };

const orNull = <Result>(request: Promise<Result>) => request.catch(() => null);

/** The feed's collections and the ways they change. It lives outside React, so a load always sees the current state. */
export function createFeedStore(now: () => number = Date.now) {
  const { getState, publish, subscribe } = createStore(STARTING_FEED);
  let runningLoad: Promise<void> | null = null;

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
    publish({
      freeSurgery: buildArrayCollection(getState().freeSurgery, freeSurgery, unreachable),
      surgeries: buildCollection(getState().surgeries, surgeries),
      courses: buildCollection(getState().courses, courses),
      talks: buildCollection(getState().talks, talks),
      webinars: buildCollection(getState().webinars, webinars),
      quizzes: buildCollection(getState().quizzes, quizzes),
      lastFetchedAt: now(),
    });

    const [playlists, ...shows] = await extras;
    publish({
      playlists: buildCollection(getState().playlists, playlists),
      podcasts: buildArrayCollection(getState().podcasts, mergeEpisodes(shows), unreachable),
      lastFetchedAt: now(),
    });
    // Storing what is left from earlier would give it a fresh time, and it would never grow old.
    if (!unreachable) await writeStoredFeed(getState(), now());
  }

  return {
    getState,
    subscribe,

    /** Fills what no load has filled yet from the stored copy. */
    async restore(): Promise<void> {
      const stored = Object.entries((await orNull(readStoredFeed(now()))) ?? {});
      const current: Record<string, unknown> = getState();
      const untouched: Record<string, unknown> = STARTING_FEED;
      publish(Object.fromEntries(stored.filter(([name]) => current[name] === untouched[name])));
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
      if (page) publish({ surgeries: buildCollection(getState().surgeries, page) });
    },

    createSetter<Name extends keyof FeedCollections>(name: Name) {
      return (change: (current: FeedCollections[Name]) => FeedCollections[Name]) => {
        const collections: FeedCollections = getState();
        publish({ [name]: change(collections[name]) });
      };
    },
  };
}
