import { getFreeSurgery } from "@/backend/catalog/catalogLists";
import { getPlaylists } from "@/backend/catalog/playlistLists";
import { publishedPages } from "@/backend/catalog/publishedPages";
import { getSpotifyPodcast } from "@/backend/podcasts/podcastEpisodes";
import { settings } from "@/backend/settings/settings";
import { warnAs } from "@/lib/log";
import { createStore } from "@/lib/store";
import { buildArrayCollection, buildCollection, type FeedCollections, mergeEpisodes, STARTING_FEED } from "./feedState";
import { readStoredFeed, writeStoredFeed } from "./storedFeed";

const FIRST_PAGE = { limit: 20 };

const orNull = <Result>(request: Promise<Result>) => request.catch(() => null);

/** The feed's collections and the ways they change. It lives outside React, so a load always sees the current state. */
export function createFeedStore(now: () => number = Date.now) {
  const { get, merge, subscribe } = createStore(STARTING_FEED);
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
    merge({
      freeSurgery: buildArrayCollection(get().freeSurgery, freeSurgery, unreachable),
      surgeries: buildCollection(get().surgeries, surgeries),
      courses: buildCollection(get().courses, courses),
      talks: buildCollection(get().talks, talks),
      webinars: buildCollection(get().webinars, webinars),
      quizzes: buildCollection(get().quizzes, quizzes),
      lastFetchedAt: now(),
    });

    const [playlists, ...shows] = await extras;
    merge({
      playlists: buildCollection(get().playlists, playlists),
      podcasts: buildArrayCollection(get().podcasts, mergeEpisodes(shows), unreachable),
      lastFetchedAt: now(),
    });
    // Storing what is left from earlier would give it a fresh time, and it would never grow old.
    if (!unreachable) await writeStoredFeed(get(), now());
  }

  return {
    get,
    subscribe,

    /** Fills what no load has filled yet from the stored copy. */
    async restore(): Promise<void> {
      const stored = Object.entries(
        (await readStoredFeed(now()).catch(warnAs("[feed] the stored copy could not be read"))) ?? {},
      );
      const current: Record<string, unknown> = get();
      const untouched: Record<string, unknown> = STARTING_FEED;
      merge(Object.fromEntries(stored.filter(([name]) => current[name] === untouched[name])));
    },

    /** Reloads every collection, or joins the reload that is running. Never fails. */
    fetchFeedData(): Promise<void> {
      runningLoad ??= load()
        .catch(warnAs("[feed] a load could not be completed"))
        .finally(() => {
          runningLoad = null;
        });
      return runningLoad;
    },

    async fetchQxFeedData(): Promise<void> {
      const page = await orNull(publishedPages.surgeries(FIRST_PAGE));
      if (page) merge({ surgeries: buildCollection(get().surgeries, page) });
    },

    createSetter<Name extends keyof FeedCollections>(name: Name) {
      return (change: (current: FeedCollections[Name]) => FeedCollections[Name]) => {
        const collections: FeedCollections = get();
        merge({ [name]: change(collections[name]) });
      };
    },
  };
}
