/*
 * Checks what a load, a reload and a restore leave in the feed store's state, against the test
 * cloud and the key-value store. Where age matters, a store gets a clock that returns a chosen
 * time. A load also writes the stored copy, so a second store can then restore it, as a fresh
 * start of the app would.
 */
import { setUpCloud } from "@testing/cloud";
import { waitFor } from "@testing-library/react-native";
import { keyValueStore } from "@/platform/keyValueStore";
import { createFeedStore } from "./feedStore";

/**
 * Must equal the key in storedFeed.ts, or the clean-up before each test would miss the stored
 * copy.
 */
const KEY = "@ozmi/home-feed-cache:v1";
const SIX_HOURS = 21_600_000;
const REFUSED = { status: 400 };

const cloud = setUpCloud();
beforeEach(() => keyValueStore.removeItem(KEY));

async function loadedAt(time: number) {
  const store = createFeedStore(() => time);
  await store.fetchFeedData();
  return store;
}

test("the catalog shows while the playlists are still on their way, and two loads share one", async () => {
  const held = await cloud.hold("playlistByStatus");
  // A failed page becomes null inside the load, so the talks end empty and no longer loading while
  // the rest of the catalog still arrives.
  await cloud.fail("talksByStatus", REFUSED);
  const store = createFeedStore();
  const loads = [store.fetchFeedData(), store.fetchFeedData()];

  await waitFor(() => expect(store.get().surgeries.total).toBe(20));
  expect(store.get()).toMatchObject({ talks: { data: [], loading: false }, podcasts: { loading: true } });
  await held.lift();
  await Promise.all(loads);

  const dates = store.get().podcasts.data.map((episode) => episode.release_date);
  expect(dates).toHaveLength(30);
  expect(dates).toEqual([...dates].sort().reverse());
  expect(await cloud.requests("surgeriesByStatus")).toHaveLength(1);
});

test("the stored copy serves until it is six hours old", async () => {
  const { get } = await loadedAt(1000);
  const restoredAt = async (time: number) => {
    const store = createFeedStore(() => time);
    await store.restore();
    return store.get().playlists;
  };
  // An age of 21,599,999 ms is below the limit and restores. At 21,600,000 the copy is refused,
  // and the playlists stay in their starting state, still loading.
  expect(await restoredAt(1000 + SIX_HOURS - 1)).toEqual(get().playlists);
  expect((await restoredAt(1000 + SIX_HOURS)).loading).toBe(true);
});

test("a reload without a backend keeps every collection and does not renew the stored copy", async () => {
  let time = 1000;
  const store = createFeedStore(() => time);
  await store.fetchFeedData();
  const before = store.get();

  time = 2000;
  await cloud.fail("*", REFUSED);
  await store.fetchFeedData();
  // The fetch time moves on even when nothing could be reached, but the copy keeps its old time,
  // so it still expires.
  expect(store.get()).toEqual({ ...before, lastFetchedAt: 2000 });
  expect(await keyValueStore.getItem(KEY)).toContain('"savedAt":1000');
});

test("a late restore leaves alone what a load has already given", async () => {
  await loadedAt(1000);
  const store = createFeedStore(() => 2000);
  await store.fetchQxFeedData();
  const fresh = store.get().surgeries;
  await store.restore();
  // Restore skips a collection that is no longer the starting object itself, hence the check by
  // identity. The courses, which no load has touched, come from the copy.
  expect(store.get().surgeries).toBe(fresh);
  expect(store.get().courses.loading).toBe(false);
});
