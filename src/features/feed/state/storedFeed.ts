import { z } from "zod";
import { parseJson } from "@/lib/json";
import { recordOf } from "@/lib/looseValues";
import { keyValueStore } from "@/platform/keyValueStore";
import type { FeedCollections, FeedItems, FeedState } from "./feedState";

const KEY = "@ozmi/home-feed-cache:v1";
const MAX_AGE_MS = 6 * 60 * 60 * 1000;

// The version in the key guarantees the records' shape. These check what a damaged copy would crash a card with.
const text = z.string().nullish();
const catalogItem = z.object({ id: z.string(), title: text, desc: text, doctor: text });
const playlist = catalogItem.extend({
  thumbnails: z.array(z.string()),
  products: z.object({ items: z.array(z.object({})) }),
});
const episode = z.object({ id: z.string(), href: z.string(), release_date: z.string() });

function collection<Name extends keyof FeedItems>(item: z.ZodType = catalogItem) {
  const data = z.array(z.custom<FeedItems[Name]>((value) => item.safeParse(value).success));
  return z.object({ data, total: z.number(), nextToken: text, loading: z.literal(false) }).optional();
}

const storedFeed = z.object({
  savedAt: z.number(),
  feedState: z.object({
    freeSurgery: collection<"freeSurgery">(),
    surgeries: collection<"surgeries">(),
    courses: collection<"courses">(),
    talks: collection<"talks">(),
    webinars: collection<"webinars">(),
    quizzes: collection<"quizzes">(),
    playlists: collection<"playlists">(playlist),
    podcasts: collection<"podcasts">(episode),
  }),
});

/** The stored collections, or none when the copy is missing, damaged or six hours old. */
export async function readStoredFeed(now: number): Promise<Partial<FeedCollections>> {
  const stored = storedFeed.safeParse(parseJson(await keyValueStore.getItem(KEY))).data;
  return stored && now - stored.savedAt < MAX_AGE_MS ? stored.feedState : {};
}

export function writeStoredFeed(feedState: FeedState, now: number): Promise<void> {
  // A collection that failed would come back as an empty one.
  const loaded = Object.entries(feedState).filter(([, value]) => !recordOf(value).failed);
  return keyValueStore.setItem(KEY, JSON.stringify({ savedAt: now, feedState: Object.fromEntries(loaded) }));
}
